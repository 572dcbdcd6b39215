/*
 * Wins when the sun is free of clouds and the hat is off, in whichever order that happens. Both
 * the parting of the clouds and the removal of the hat call Look(), which checks the two
 * conditions together. hatIsOff remembers the one half, while the clouds are tested afresh each
 * time.
 */
#include "game/levels/framework/Level.h"

// The clown's round face is the clock, and his long nose throws the hand as soon as the sun is out.
class Level264 : public LevelBase {
    PIECE(Node, sun, hat, nose, hatOnGround, shadow, entrance);
    PIECES(Node, clouds, 3);
    PIECE(Person, girl);
    bool hatIsOff = false;

    void Start() override {
        WhenSwiped(Pieces{hat, nose}, [this] { TakeOff(); });
        WhenTapped(hat, [this] { Peep(); });
        WhenApart(clouds, sun, [this] { Look(); });
    }

    void Peep() {
        if (hatIsOff) return void(Say(girl, "Leave it off! I need his face."));
        Play("snore");
        hat->Nudge({0, 110}, 1);
        Say(girl, "Was that a six?");
    }

    void TakeOff() {
        if (hatIsOff) return;
        Play("swish");
        // Has to be set before Look() is called below, which wins at once if the sun is already
        // out.
        hatIsOff = true;
        hat->SeatOn(hatOnGround, 1);
        hat->ScaleTo(0.6f, 1);
        Say(girl, "There's the face! Where are the hands?");
        Look();
    }

    void Look() {
        // TakeOff() comes here with the clouds anywhere, so they are checked again. A single one
        // touching the sun is enough to stop.
        for (Node& cloud : clouds)
            if (cloud.Meets(sun)) return;
        Play("magic");
        if (hatIsOff) Win(Strike());
        else Say(girl, "Now the hat's got a shadow.");
    }

    Routine Strike() {
        shadow->Show();
        // The hand starts at a tenth of its width and grows to full length from there.
        shadow->scale = {0.1f, 1};
        co_await shadow->ScaleTo(Vec2{1, 1}, 0.7f);
        Play("tada");
        girl->SetFace("star-struck");
        girl->SetPose("run");
        Say(girl, "Three o'clock!");
        co_await Wait(0.8f);
        // Not awaited: she shrinks during the same second in which she walks to the entrance.
        girl->ScaleTo(0.5f, 1);
        co_await girl->MoveTo(entrance, 1);
        girl->Hide();
        Say(nose, "Three? But I'm in that show!");
    }
};
LEVEL(Level264);
