/*
 * Turns any request into a win: a wish or a person is laid on the blank plan, and Reckon answers
 * with a bill that grows digit by digit. The pieces differ only in the words the architect
 * repeats.
 */
#include "game/levels/framework/Level.h"

// A house costs what it costs, until somebody asks for one little change.
class Level556 : public LevelBase {
    PIECE(Node, blank, board);
    PIECE(Label, bill);
    PIECE(Person, architect, king, queen);
    PIECES(Person, neighbours, 2);
    PIECES(Node, wishes, 4);
    VALUE(std::vector<std::string>, wanted);
    VALUE(std::string, somebody);

    void Start() override {
        // Wish and words are paired by index, so wanted needs an entry for each wish, in the same
        // order.
        WhenBrought(wishes, Pieces{blank, board, architect}, [this](int i) { Win(Reckon(wishes[i], wanted[i])); });
        for (Node& person : Pieces{king, queen, neighbours[0], neighbours[1]})
            WhenBrought(person, blank, [&, this] { Win(Reckon(person, somebody)); });
    }

    // The words are taken by value, so the routine has its own copy to use across its waits.
    Routine Reckon(Node& wish, std::string asked) {
        wish.SeatOn(blank);
        architect->SetFace("thinking-face");
        Say(architect, asked);
        co_await Wait(1.6f);
        Say(architect, "That means moving the door. And the tower. And the river.");
        wish.Vanish();
        bill->Show();
        const std::string total = "86245379654";
        // Shows ever longer beginnings of the total: "8", "86", "862". Eleven digits at 0.3
        // seconds take 3.3 seconds.
        for (size_t digits = 1; digits <= total.size(); digits++) {
            Play("type");
            bill->SetText(total.substr(0, digits));
            // The neighbours gape at 8624 and feel sick at 86245379, while the owners are already
            // grinning at 862453.
            if (digits == 4) for (Person& neighbour : neighbours) neighbour.SetFace("astonished-face");
            if (digits == 8) for (Person& neighbour : neighbours) neighbour.SetFace("nauseated-face");
            if (digits == 6) for (Person& owner : People{king, queen}) owner.SetFace("grinning-face");
            co_await Wait(0.3f);
        }
        Play("tada");
        for (Person& owner : People{king, queen}) {
            owner.SetFace("star-struck");
            owner.SetPose("cheer");
        }
    }
};
LEVEL(Level556);
