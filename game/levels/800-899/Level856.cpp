/*
 * Film keeps the camera shooting out its lens at the actress until the level is over, and each
 * Shoot ends in Hit unless she has leant aside. A swipe on her sets that flag for one shot.
 * Bringing the mirror in between wins through Introduce, where the lens meets its own image and
 * the camera faints.
 */
#include "game/levels/framework/Level.h"

// The camera has never seen itself from so close.
class Level856 : public LevelBase {
    PIECE(Node, camera, lens, mirror, between, puff, nose);
    PIECE(Person, actress);
    static constexpr float firstPunchDelay = 4, strikePoseHold = 0.2f, retryPunchDelay = 3;
    bool aside = false;

    void Start() override {
        WhenSwiped(actress, [this] { LeanAside(); });
        WhenBrought(mirror, Pieces{between, camera}, [this] { Win(Introduce()); });
        WhenBrought(puff, actress, [this] { Powder(); });
        After(reading + firstPunchDelay, [this] { Film(); });
    }

    Routine Introduce() {
        Play("sparkle");
        co_await mirror->MoveTo(between, 0.5f);
        // The distance is worked out after the mirror has settled, and stops 40 short of it: a
        // mirror at 300 and a lens at -100 give 360.
        co_await Reach(mirror->position.x - lens->Place().x - 40);
        co_await Faint();
    }

    Routine Film() {
        while (!IsOver()) {
            // Not awaited, so shots start 3 seconds apart however long each one takes.
            Shoot();
            co_await Wait(retryPunchDelay);
        }
    }

    void LeanAside() {
        aside = true;
        actress->TurnTo(-16, 0.25f);
    }

    void Powder() {
        nose->SetColour("#fff4f4");
        Say(actress, "Now it's a fat white nose!");
    }

    Routine Shoot() {
        co_await Reach(415);
        if (IsOver()) co_return;
        // The flag is read when the lens is fully out, so leaning aside during the 0.2 seconds of
        // its flight still helps.
        if (!aside) co_return Res(Hit());
        Play("camera");
        Say(camera, "Click! Lovely wallpaper.");
        co_await lens->ScaleTo({1, 1}, 0.6f);
        aside = false;
        co_await actress->TurnTo(0, 0.4f);
    }

    Tween Reach(float far) {
        Play("bounce");
        // A distance turned into a scale: a lens 100 wide reaches 415 at 4.15.
        return lens->ScaleTo({far / lens->size.x, 1}, strikePoseHold);
    }

    Routine Hit() {
        Play("punch");
        nose->ScaleTo(1.4f, 0.2f);
        actress->SetFace("knocked-out-face");
        Say(actress, "Ow! That was my nostril.");
        co_await lens->ScaleTo({1, 1}, 0.6f);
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
