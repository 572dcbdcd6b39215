/*
 * Lets the propeller be pinched large and put on the man in either order, and wins once both are
 * done. Each half leaves a flag behind: Grow sets large, Squint sets worn. Whichever gesture comes
 * second finds the other's flag set and passes TakeOff to Win.
 */
#include "game/levels/framework/Pinch.h"
#include "game/levels/framework/Level.h"

// A toy propeller looks just like a bow tie, once it's large enough.
class Level489 : public LevelBase {
    PIECE(Node, propeller, collar);
    PIECE(Person, man, steward);
    bool large = false, worn = false;

    void Start() override {
        WhenPinched(propeller, 1.1f, [this] { Play("slide"); });
        WhenPinched(propeller, 2.8f, [this] { Grow(); });
        WhenBrought(propeller, Pieces{collar, man}, [this] {
            // Once it's worn and still small, bringing it again does nothing; it takes the pinch
            // to go on.
            if (large) Win(TakeOff());
            else if (!worn) Squint();
        });
    }

    void Grow() {
        large = true;
        // Pinching stops first, so the fingers can't change the scale that's now fixed at 3.
        propeller->Get<Pinch>()->SetOn(false);
        propeller->scale = {3, 3};
        Play("pop");
        propeller->Punch(0.2f);
        if (worn) Win(TakeOff());
    }

    // It stays where it belongs, and can be pulled larger there.
    Routine Squint() {
        // Set before the first co_await, so bringing it again can't start a second Squint.
        worn = true;
        Lock lock(propeller, man);
        propeller->LetGo();
        steward->SetFace("face-with-monocle", 2.5f);
        steward->SetPose("hug");
        Say(steward, propeller->scale.x > 1 ? "Is that a butterfly?" : "Is that a fly, sir? A tie is THIS big!");
        co_await man->GoHome();
        co_await propeller->MoveTo(collar, 0.2f);
        propeller->SetParent(man);
        // Read after the change of parent, so that home is now the spot on the man and no longer
        // where it lay at first.
        propeller->SetHome(propeller->position);
        Teach(man, "tap", "Lovely! If only it were bigger.");
        co_await propeller->Punch(0.5f, 1);
        steward->SetPose("wave");
    }

    Routine TakeOff() {
        Play("snap");
        co_await propeller->SeatOn(collar);
        propeller->SetParent(man);
        steward->SetFace("smiling-face-with-smiling-eyes");
        Say(steward, "What a beautiful tie, sir!");
        co_await Wait(1.8f);
        Loop("plane");
        propeller->StartPlaying("spin", 1, 0.25f);
        man->SetFace("astonished-face");
        man->SetPose("hug");
        steward->SetFace("face-with-open-mouth");
        co_await man->MoveBy({0, 190}, 0.9f, Ease::InOutQuad);
        co_await man->MoveBy({1000, 60}, 2, Ease::InQuad);
    }
};
LEVEL(Level489);
