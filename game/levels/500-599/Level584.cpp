/*
 * Runs on one flag, ready. Until the crime has been put in the cell, taking the thief to the crime
 * sets off an ambush that ends with everybody sent home, and the cell turns him down. PutInCell
 * sets the flag once, and from then on bringing him to either, or tapping him, ends in
 * Win(Catch()).
 */
#include "game/levels/framework/Level.h"

// He always comes back to the scene of the crime, so it has to be where he is wanted: in the cell.
class Level584 : public LevelBase {
    PIECE(Node, crime, cell, place, door, stars);
    PIECE(Person, thief);
    PIECES(Person, police, 2);
    bool ready = false;

    void Start() override {
        WhenBrought(crime, cell, [this] { PutInCell(); });
        WhenBrought(thief, crime, [this] { Return(); });
        WhenBrought(thief, cell, [this] {
            ready ? Return() : Refuse(thief, thief, "What am I supposed to do in here?");
        });
        WhenTapped(thief, [this] { if (ready) Return(); });
    }

    Routine PutInCell() {
        if (ready) co_return;
        ready = true;
        Play("slide");
        crime->SetParent(cell);
        SetDraggable(crime, false);
        SetDraggable(cell, false);
        crime->SeatOn(place);
        door->ToFront();
        co_await Wait(reading);
        // The thief may have been caught during the wait, and then the hint would come too late.
        if (!IsOver()) Say(thief, "Psst! May I?");
    }

    void Return() {
        // Win gives void, so Pounce needs the cast for the two branches to agree.
        ready ? Win(Catch()) : void(Pounce());
    }

    Routine Pounce() {
        // Held in the coroutine's frame, so the lock lasts through the waits below, until everyone
        // has been sent back.
        Lock lock(thief, crime, cell, police[0], police[1]);
        SendHome(crime);
        // Home rather than the present position, since the crime may still be on its way back.
        Vec2 spot = crime->Home();
        thief->MoveTo(spot + Vec2{0, 130}, 0.3f);
        Say(police[0], "Got you!");
        for (Person& one : police) one.SetPose("run");
        police[0].MoveTo(spot + Vec2{-60, 70}, 0.5f, Ease::InQuad);
        co_await police[1].MoveTo(spot + Vec2{60, 70}, 0.5f, Ease::InQuad);
        Play("hit");
        stars->SetPlace(spot + Vec2{0, 190});
        stars->Appear(1);
        for (Person& one : police) one.SetFace("face-with-spiral-eyes", 2);
        thief->GoHome();
        co_await Wait(1);
        for (Person& one : police) {
            one.SetPose("stand");
            one.GoHome();
        }
        co_await Wait(0.5f);
    }

    Routine Catch() {
        thief->SetFace("face-savoring-food");
        thief->SetParent(cell);
        door->ToFront();
        Repeat("steps", 0.6f);
        thief->StartPlaying("bob", 12, 0.4f);
        co_await thief->MoveTo(place->position + Vec2{0, 120}, 1.6f, Ease::Linear);
        StopSounds();
        thief->StopPlaying();
        thief->SetPose("hold");
        Say(thief, "Mmm!");
        co_await Wait(0.8f);
        co_await door->ScaleTo(Vec2{1, 1}, 0.3f);
        Play("snap");
        thief->SetFace("astonished-face");
        for (Person& one : police) one.SetFace("grinning-face");
        co_await Wait(0.5f);
        Say(police[1], "What did we tell you?");
    }
};
LEVEL(Level584);
