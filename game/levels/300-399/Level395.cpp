#include "game/levels/framework/Level.h"

// He's too short by a hair, so the hair has to be longer.
class Level395 : public LevelBase {
    PIECE(Node, hair, strand, longHair, bar);
    PIECE(Person, boy, man);
    static constexpr float longEnough = 1.4f;
    bool isByTheHair = false;            // the finger has him, and not by the rest of him

    void Start() override {
        When([this] { return hair->scale.y > longEnough; }, [this] { Win(Reach()); });
        WhenTapped(hair, [this] { StandOnTiptoe(); });
        WhenPressed(hair, [this] { isByTheHair = strand->Holds(hair->Finger(), 40); });
        WhenSwiped(hair, "up", [this] { if (isByTheHair) Win(Reach()); else StandOnTiptoe(); });
    }

    void Step() override { hair->scale.x = 1; }

    void StandOnTiptoe() {
        Play("hmm");
        boy->Nudge({0, 14}, 0.8f);
        hair->Nudge({0, 14}, 0.8f);
    }

    Routine Reach() {
        Play("slide");
        hair->ReplaceWith(longHair);
        co_await longHair->ScaleTo(Vec2{1, 1}, 0.5f);
        Play("bell");
        bar->Shake(6);
        boy->SetFace("star-struck");
        man->SetFace("face-with-rolling-eyes");
        Say(man, "All right. Up you go.");
        co_await man->MoveBy({-70, 0}, 0.6f);
    }
};
LEVEL(Level395);
