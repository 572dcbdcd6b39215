#include "game/levels/framework/Level.h"

// The camera has never seen itself from so close.
class Level856 : public LevelBase {
    PIECE(Node, camera, lens, mirror, between, puff, nose);
    PIECE(Person, actress);
    static constexpr float strikePoseHold = 0.2f, retryPunchDelay = 8;
    bool shooting = false, aside = false;

    void Start() override {
        WhenSwiped(actress, [this] { LeanAside(); });
        WhenBrought(mirror, between, [this] {
            Play("sparkle");
            Shoot();
        });
        WhenBrought(camera, mirror, [this] { if (!mirror->Meets(between)) Introduce(); });
        WhenBrought(puff, actress, [this] { Powder(); });
        After(reading, [this] { Film(); });
    }

    Routine Introduce() {
        Play("swish");
        SendHome(camera);
        co_await mirror->MoveTo(between, 0.5f);
        Shoot();
    }

    Routine Film() {
        while (!IsOver()) {
            Shoot();
            co_await Wait(retryPunchDelay);
        }
    }

    void LeanAside() {
        aside = true;
        actress->TurnTo(-16, 0.25f);
    }

    // Once she's quick enough herself.
    void Duck() {
        LeanAside();
        Say(actress, "Phew! Next time it'll get me!");
    }

    void Powder() {
        nose->SetColour("#fff4f4");
        Say(actress, "Now it's a fat white nose!");
    }

    Routine Shoot() {
        if (shooting || IsOver()) co_return;
        shooting = true;
        Play("bounce");
        bool seesItself = mirror->Meets(between);
        if (!seesItself && IsFirstSlip()) Duck();
        float reach = seesItself ? mirror->position.x - lens->Place().x - 40 : 415;
        co_await lens->ScaleTo({std::max(1.0f, reach / lens->size.x), 1}, strikePoseHold);
        if (seesItself) Win(Faint());
        else if (aside) co_await Miss();
        else Res(Hit());
        shooting = false;
    }

    Routine Miss() {
        Play("camera");
        Say(camera, "Click! Lovely wallpaper.");
        co_await lens->ScaleTo({1, 1}, 0.6f);
        aside = false;
        co_await actress->TurnTo(0, 0.4f);
    }

    Routine Hit() {
        Play("punch");
        nose->ScaleTo(1.5f, 0.2f);
        actress->SetFace("knocked-out-face");
        Say(actress, "Ow! That was a nostril.");
        co_return;
    }

    Routine Faint() {
        Play("glass");
        mirror->Punch(0.2f);
        co_await Wait(0.7f);
        Say(camera, "Is that ... me?");
        co_await lens->ScaleTo({1, 1}, 0.8f);
        co_await Wait(0.8f);
        Play("fall");
        actress->SetFace("grinning-face");
        co_await camera->TurnTo(-80, 0.7f, Ease::InQuad);
        camera->SetMood("dizzy");
    }
};
LEVEL(Level856);
