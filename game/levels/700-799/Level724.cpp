/*
 * Holds the fist almost still until the programme is swiped away, then wins once the fist has been
 * turned far enough. The flag isFree links the two halves: Free sets it, Step stops resetting the
 * angle because of it, and the win condition waits for it.
 */
#include "game/levels/framework/Level.h"

// He'll believe his own thumb, so it only has to point up when he wakes.
class Level724 : public LevelBase {
    PIECE(Node, programme, fist, stars);
    PIECE(Person, critic, pianist);
    static constexpr float nearEnough = 110;
    bool isFree = false;

    void Start() override {
        Repeat("snore", 4);
        WhenSwiped(programme, [this] { Free(); });
        // The absolute angle lets him be turned either way: -115 wins as well as 115, but 110 is
        // not enough.
        When([this] { return isFree && std::abs(fist->angle) > nearEnough; }, [this] { Win(Wake()); });
        WhenTapped(pianist, [this] {
            Play("piano");
            fist->Nudge({0, -16});
        });
    }

    void Free() {
        // A second swipe finds the flag set and does nothing, so the programme flies off just
        // once.
        if (std::exchange(isFree, true)) return;
        Play("paper");
        Teach(fist, "tap", "Zzz ... thumbs down ... zzz.");
        programme->MoveBy({-90, -700}, 0.8f, Ease::InQuad);
        programme->TurnBy(70, 0.8f);
    }

    void Step() override {
        if (isFree) return;
        fist->angle = fist->IsHeld() ? std::clamp(fist->angle, -8.f, 8.f) : 0;       // the programme holds it tight
    }

    Routine Wake() {
        StopSounds();
        // The thumb snaps to exactly 180 before anything else happens, wherever past 110 the
        // finger left it.
        co_await fist->TurnTo(180, 0.2f);
        fist->MoveBy({0, 50}, 0.2f);
        Play("bounce");
        critic->SetFace("astonished-face");
        co_await Wait(1.2f);
        critic->SetFace("smiling-face-with-smiling-eyes");
        Say(critic, "Oh! So I liked it.");
        stars->PopIn();
        pianist->SetFace("face-holding-back-tears");
        Play("clap");
    }
};
LEVEL(Level724);
