/*
 * Gets the boy onto the bull and then sets it bucking. Bringing either child to the bull runs
 * Mount, which seats the boy and sets isRiding, and that flag decides what Pull does. With it set,
 * Pull wins through Ride; without it the bull hops alone and the routine goes to Res. Ride and
 * HopAlone both await Buck, so the hopping is over before either reaction shows.
 */
#include "game/levels/framework/Level.h"

// Nobody stays on that bull, and nobody gets rid of that boy.
class Level755 : public LevelBase {
    PIECE(Node, bull, saddle, box, lid, lever, cup, prize);
    PIECE(Person, girl, boy);
    bool isRiding = false;

    void Start() override {
        WhenBrought(boy, bull, [this] { Mount(); });
        WhenBrought(girl, bull, [this] {
            Mount();
            Say(girl, "Ouch! I'm off. He isn't.");
        });
        WhenTapped(girl, [this] { Say(girl, isRiding ? "I've got both legs back!" : "He's been there since breakfast!"); });
        WhenTapped(box, [this] { Open(); });
        WhenTapped(lever, [this] { Pull(); });
        WhenSwiped(lever, [this] { Pull(); });
        // A shake pulls the lever even if Open hasn't shown it yet, so the box needn't be opened
        // first.
        WhenShaken([this] { Pull(); });
    }

    void Mount() {
        if (isRiding) return;
        isRiding = true;
        Play("jump");
        boy->SetParent(saddle);
        boy->SeatOn(saddle);
        boy->SetPose("sit");
        SetDraggable(girl, false);
        girl->GoHome();
        Say(boy, "Giddy-up! Why won't he go?");
    }

    void Open() {
        if (lever->IsShown()) return;
        Play("door");
        lid->Vanish();
        lever->PopIn();
    }

    void Pull() {
        if (isRiding) Win(Ride());
        else Res(HopAlone());
    }

    Routine Buck() {
        Play("switch");
        lever->TurnTo(130, 0.2f);
        for (int hop = 0; hop < 4; hop++) {
            Play("bounce");
            // Hops 0 to 3 tilt to -16, 16, -16 and 16, so the bull ends askew and has to be turned
            // back to 0 after the loop.
            bull->TurnTo(hop % 2 ? 16 : -16, 0.3f);
            co_await bull->JumpTo(bull->Home(), 70, 0.4f);
        }
        bull->TurnTo(0, 0.3f);
    }

    Routine HopAlone() {
        co_await Buck();
        bull->SetMood("puzzled");
        bull->scale.x = -1;
        Say(bull, "And who am I supposed to throw off?");
    }

    Routine Ride() {
        boy->SetFace("grinning-face");
        co_await Buck();
        bull->SetMood("dizzy");
        boy->SetPose("cheer");
        Say(boy, "Again!");
        Play("tada");
        girl->SetFace("relieved-face");
        girl->SetPose("jump");
        co_await cup->MoveTo(prize, 0.6f);
    }
};
LEVEL(Level755);
