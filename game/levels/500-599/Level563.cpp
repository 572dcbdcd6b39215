/*
 * Sends the sister round the tree until she is caught, and lets her power the blue robot. Dropped
 * on it while it is open she starts Drive and wins, and while it is shut she just drums on it.
 * Taking her stops her lap, and dropping her begins a new one.
 */
#include "game/levels/framework/Level.h"

// A robot without batteries, and a sister who never gets tired.
class Level563 : public LevelBase {
    PIECE(Node, blue, blueLid, blueOpen, greenLid, greenOpen, sister, inBlue, tree);
    PIECE(Person, boy, father);
    static constexpr float seconds = 2.6f;

    void Start() override {
        for (Node& part : Pieces{blueLid, blue}) {
            WhenTapped(part, [this] { Open(blueLid, blueOpen); });
            // Drum returns a routine and Win returns nothing, so the cast gives both branches the
            // same type.
            WhenBrought(sister, part, [this] { blueOpen->IsShown() ? Win(Drive()) : void(Drum()); });
        }
        WhenTapped(greenLid, [this] { Open(greenLid, greenOpen); });
        // Otherwise the lap would go on pulling her away from the finger.
        WhenTaken(sister, [this] { sister->KillTweens(); });
        WhenDropped(sister, [this] { Run(); });
        Run();
    }

    void Open(Node& lid, Node& open) {
        // A hidden lid means that the box is open already.
        if (!lid.IsShown()) return Say(boy, "It must take massive batteries.");
        Play("door");
        lid.ReplaceWith(open);
    }

    // Round and round the tree, unless somebody has caught her.
    Routine Run() {
        // The last point is her home, where the lap began, so the next one follows without a jump.
        const std::vector<Vec2> round = {sister->Home() + Vec2{150, 50}, sister->Home() + Vec2{180, -60}, sister->Home() + Vec2{90, -120}, sister->Home()};
        // The condition is looked at after a whole lap of 2.6 seconds, not on the way.
        do co_await sister->MoveAlong(round, seconds, Ease::Linear);
        while (!IsOver() && !sister->IsHeld());
    }

    Routine Drum() {
        Lock lock(sister);
        Play("drum");
        blue->Shake(12);
        co_await blueLid->Punch(0.25f);
        Say(blue, "Bzz ... in here ... bzz.");
    }

    Routine Drive() {
        sister->KillTweens();
        sister->Hide();
        blueOpen->Hide();
        blueLid->Show();
        inBlue->PopIn();
        Play("robot");
        blue->StartPlaying("shake", 10, 0.2f);
        Say(blue, "WHEEE!");
        boy->SetFace("star-struck");
        co_await blue->JumpTo(blue->position, 120, 0.6f);
        co_await blue->TurnBy(360, 0.7f);
        boy->SetPose("run");
        boy->MoveBy({900, 0}, 1.6f, Ease::InQuad);
        // The boy's run isn't waited for. The father is relieved as soon as the robot has gone,
        // 0.2 seconds before the boy's run ends.
        co_await blue->MoveBy({1000, 0}, 1.4f, Ease::InQuad);
        father->SetFace("relieved-face");
    }
};
LEVEL(Level563);
