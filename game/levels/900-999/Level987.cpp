/*
 * Ties four strings to the bumper, and wins when the scissors reach the man, the knots or the
 * bumper. Tie sets the two ends of each string's Line. Cut then hides a single string and sends
 * the car off.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

// He would love to let go, but he's tied to the car. One of the presents is a pair of scissors.
class Level987 : public LevelBase {
    PIECE(Node, car, bumper, knots, belt, boot, scissors);
    PIECES(Node, strings, 4);
    PIECES(Node, tins, 2);
    PIECE(Person, man, bride);

    void Start() override {
        Tie(strings[0], tins[0]);
        Tie(strings[1], tins[1]);
        Tie(strings[2], boot);
        Tie(strings[3], belt);
        WhenBrought(scissors, Pieces{man, knots, bumper}, [this] { Win(Cut()); });
        WhenSwiped(knots, [this] { Pluck(); });
    }

    void Tie(Node& string, Node& end) {
        Line& line = string.Need<Line>();
        line.startTarget = &static_cast<Node&>(bumper);
        line.endTarget = &end;
    }

    void Pluck() {
        Play("guitar");
        Say(man, "You'll need something sharper!");
    }

    Routine Cut() {
        Play("scissors");
        man->GoHome();
        co_await scissors->MoveTo(knots, 0.3f);
        // The string that Start ties to the belt, so this index has to match the order there.
        strings[3].Hide();
        man->SetPose("wave");
        man->SetFace("relieved-face");
        Say(man, "Thanks! Have a lovely honeymoon!");
        Play("car");
        co_await car->MoveXTo(-1200, 1.4f, Ease::InQuad);
    }
};
LEVEL(Level987);
