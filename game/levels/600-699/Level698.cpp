/*
 * The squid has one shot, and Squirt fires it when the horse is dragged near or brought to her.
 * Fired while the sheet hangs, it wins; after a miss, either Hang or Deliver wins instead, and all
 * of them end in Sign. Ink that meets the horse while no sheet hangs goes to Res with Blacken.
 */
#include "game/levels/framework/Level.h"

// She has ink herself, and squirts it at whoever comes near. The sheet only has to be in the way.
class Level698 : public LevelBase {
    PIECE(Node, horse, parcel, sheet, squid, cheeks, spot, far, near, ink, blot, signature);
    PICTURE(black);
    bool hangs = false, aims = false, squirts = false, empty = false;

    void Start() override {
        WhenMeet(horse, far, [this] { if (!std::exchange(aims, true)) Say(squid, "Who's there? I'm armed!"); });
        WhenMeet(horse, near, [this] { if (horse->IsHeld()) Squirt(); });
        WhenTapped(squid, [this] {
            cheeks->Punch(0.4f);
            Say(squid, "Not today, thank you! I squirt!");
        });
        WhenBrought(sheet, Pieces{squid, near}, [this] { Hang(); });
        WhenBrought(horse, squid, [this] { Deliver(); });
        WhenMeet(ink, horse, [this] { if (!hangs) Res(Blacken()); });
    }

    Routine Hang() {
        // Set before the sheet has arrived, so from the moment it is brought the ink can't blacken
        // the horse.
        hangs = true;
        Play("paper");
        co_await sheet->SeatOn(spot);
        if (!empty) Say(squid, "What with?");
        else Win(Sign());
    }

    Routine Squirt() {
        if (std::exchange(squirts, true)) co_return;
        // The aim is taken before the cheeks fill, so a horse that moves off has 0.5 seconds of
        // puffing and 0.35 of flight to get clear.
        Vec2 aim = hangs ? spot->position : horse->position;
        co_await cheeks->ScaleTo(1.5f, 0.5f);
        Play("squirt");
        cheeks->ScaleTo(0.8f, 0.2f);
        ink->Show();
        co_await ink->MoveTo(aim, 0.35f, Ease::Linear);
        // Blacken may have ended the level during the flight.
        if (IsOver()) co_return;
        ink->Hide();
        Play("splash");
        empty = true;
        if (hangs) Win(Sign());
        else {
            blot->position = aim;
            blot->PopIn();
            Say(squid, "Missed! And now I'm empty.");
        }
    }

    void Deliver() {
        if (empty) Win(Sign());
        else {
            Say(horse, "Sign here, please!");
            Squirt();
        }
    }

    Routine Blacken() {
        Play("splash");
        ink->Hide();
        horse->LetGo();
        horse->SetPicture(black);
        parcel->Hide();
        Say(horse, "Return to sender.");
        co_await Wait(1);
    }

    Routine Sign() {
        // After a miss Deliver wins without the sheet, so it is hung up here before she signs.
        if (!hangs) co_await sheet->SeatOn(spot);
        signature->PopIn();
        Say(squid, "Oh! That's my signature!");
        co_await Wait(1.5f);
        parcel->SetParent(GetNode());
        horse->GoHome();
        co_await parcel->MoveTo(squid->position + Vec2{0, -100}, 0.5f);
        Play("tada");
        squid->SetMood("in love");
        Say(horse, "Thank you, madam! What a flourish!");
    }
};
LEVEL(Level698);
