/*
 * Compares the angle of the table with the tilt of the phone and wins when they differ by more
 * than 30, whichever of them has turned. Slide then swaps what lies on the table from one side to
 * the other and lets the man question the judge. Giving him the hammer before that only brings a
 * refusal.
 */
#include "game/levels/framework/Level.h"

// No table turns by itself: turn it, and what lies in front of the judge lies in front of the man.
class Level482 : public LevelBase {
    PIECE(Node, table, hammer);
    PIECES(Node, things, 2);
    PIECE(Person, judge, man);
    static constexpr float turned = 30;

    void Start() override {
        When([this] { return std::abs(table->angle - Phone().Tilt()) > turned; }, [this] { Win(Slide()); });
        WhenReleased(table, [this] { Settle(); });
        WhenBrought(hammer, man, [this] { Ask(); });
    }

    void Settle() {
        Play("knock");
        hammer->Nudge({40, 0}, 0.6f);
    }

    void Ask() {
        Say(man, "And where were y...");
        After(0.8f, [this] { Refuse(hammer, judge, "Mine!"); });
    }

    Routine Slide() {
        Play("slide");
        table->TurnTo(table->angle > 0 ? 180 : 0, 0.8f);
        for (Node& thing : Pieces{things[0], things[1], hammer}) {
            // Mirrors left and right only: a home of (120, 30) becomes (-120, 30), counted from
            // the table's position.
            Vec2 place = thing.Home() * Vec2{-1, 1};
            thing.SetParent(GetNode());
            thing.TurnTo(0, 0.8f);
            thing.JumpTo(table->position + place, 60, 0.8f);
        }
        // Outlasts the jump of 0.8, so the hammer has landed before it knocks.
        co_await Wait(0.9f);
        for (int knock = 0; knock < 2; knock++) {
            Play("hammer");
            hammer->Nudge({0, 40}, 0.3f);
            co_await Wait(0.35f);
        }
        man->SetPose("point");
        man->SetFace("smirking-face");
        Say(man, "And where were YOU on Monday?");
        co_await Wait(1.2f);
        judge->SetFace("flushed-face");
        Say(judge, "In bed.");
    }
};
LEVEL(Level482);
