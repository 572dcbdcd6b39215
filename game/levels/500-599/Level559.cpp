/*
 * Asks for the right stamp from an inspector who must first be brought to lean. isConvinced links
 * the two halves: a watcher sets it as soon as LooksStraight holds, and a tap on the first stamp
 * reads it to choose between Approve and Object. The other two stamps end in Weep or Wreck
 * whatever he thinks.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// The architect leans, and so he sees a straight tower. Whoever stands like him sees the same.
class Level559 : public LevelBase {
    PIECE(Node, tower, bag, brick, hand, underFoot, crane);
    PIECE(Person, inspector, architect);
    PIECES(Node, stamps, 3);                     // straight, leaning, a heap of stones
    static constexpr float lean = 6, held = 12;
    int given = 0;
    bool isConvinced = false;

    void Start() override {
        WhenBrought(bag, inspector, [this] { Give(bag, hand); });
        WhenBrought(brick, inspector, [this] { Give(brick, underFoot); });
        WhenTapped(stamps[0], [this] {
            // The flag is read at the tap, so the stamp may come long after the phone was tilted.
            if (isConvinced) Win(Approve());
            else Res(Object());
        });
        WhenTapped(stamps[1], [this] { Res(Weep()); });
        WhenTapped(stamps[2], [this] { Res(Wreck()); });
        When([this] { return LooksStraight(); }, [this] {
            isConvinced = true;                   // for good, though the phone be held upright again
            Say(inspector, "Well, well. Straight as a die!");
        });
    }

    bool LooksStraight() const {
        // Two ways to see it straight: both things given, or the phone tilted by more than 12 to
        // either side while in portrait. Two gifts make him lean by 2 * 6 = 12, the same figure.
        return given == 2 || (std::abs(Phone().Tilt()) > held && Phone().GetPose() == Device::Pose::Portrait);
    }

    void Give(Node& thing, Node& place) {
        Play("snap");
        thing.SeatOn(place);
        // The count goes up inside the call, so the first gift turns him to -6 and the second to
        // -12. The line below already sees the new count.
        inspector->TurnTo(-lean * float(++given), 0.4f);
        if (given == 1) Say(inspector, "Hm! Better already.");
    }

    Routine Approve() {
        Play("hit");
        Say(inspector, "Perfectly straight!");
        architect->SetFace("relieved-face");
        co_await architect->TurnTo(0, 0.8f);
        architect->SetFace("astonished-face");
        Say(architect, "Oh.");
    }

    Routine Object() {
        Play("no");
        // Any gift so far earns the kinder answer.
        Say(inspector, given ? "Nearly! Only the top's leaning now." : "That? Straight? Never!");
        co_await Wait(0.6f);
    }

    Routine Weep() {
        Play("cry");
        architect->SetFace("loudly-crying-face", 2);
        Say(architect, "Leaning? My tower?");
        co_await Wait(0.6f);
    }

    Routine Wreck() {
        Play("engine");
        // The crane has to get there before the tower topples.
        co_await crane->MoveBy({-460, 0}, 0.8f);
        Play("boom");
        co_await tower->TurnBy(-70, 0.6f, Ease::InQuad);
    }
};
LEVEL(Level559);
