/*
 * A fan keeps walking up to the champion for a photo and going home again, until he is brought
 * together with the booth. Pose then hides him behind the curtain for four flashes, and in that
 * time the player has to drag the booth away. If that fails, ComeOut puts everything back and the
 * walk begins anew.
 */
#include "game/levels/framework/Level.h"

// He can't walk past a photo booth, and the booth stands on castors.
class Level334 : public LevelBase {
    PIECE(Person, fan, champion);
    PIECE(Node, booth, curtain, flash, strip, beside);
    static constexpr float boothMinDist = 50;
    static constexpr Speed walkSpeed{100};
    Vec2 entered;                                            // where the booth stood when he did

    void Start() override {
        WhenTaken(fan, [this] { fan->KillTweens(); });
        WhenDropped(fan, [this] { Walk(); });
        WhenDropped(booth, [this] {
            bool hasRolled = booth->FromHome() > boothMinDist;
            if (hasRolled && fan->IsShown()) Say(booth, "It's on wheels! But it's empty.");
        });
        WhenMeet(fan, booth, [this] { Pose(); });
        // Distance counts from where the booth stood when he went in, so rolling it beforehand
        // doesn't help.
        When([this] { return curtain->IsShown() && booth->IsHeld() && Distance(booth->position, entered) > boothMinDist; },
            [this] { RollAway(); });
        After(reading, [this] { if (fan->IsShown() && !fan->IsHeld()) SetOff(); });
    }

    void SetOff() {
        Play("steps");
        Walk();
    }

    void Walk() {
        fan->MoveTo(beside, walkSpeed).Then([this] {
            Play("camera");
            Say(fan, "I blinked. One more!");
            champion->SetFace("face-with-rolling-eyes", 2);
            Wrong(champion, [this] { fan->MoveTo(fan->Home(), walkSpeed).Then([this] { SetOff(); }); });
        });
    }

    Routine Pose() {
        entered = booth->position;
        // A booth that was dragged to him has to be taken hold of again before it can win.
        booth->LetGo();
        fan->KillTweens();
        fan->Hide();
        curtain->Show();
        champion->SetFace("relieved-face", 3);
        Say(champion, "Ah, peace! For four photos.");
        // Four photos of half a second give the player two seconds.
        for (int i = 0; i < 4; i++) {
            Play("camera");
            flash->Appear(0.2f);
            booth->Shake(5, 0.2f);
            co_await Wait(0.5f);
        }
        if (!IsOver()) ComeOut();
    }

    Routine ComeOut() {
        // The curtain goes first: with it hidden, the booth's way home can't meet the winning
        // condition.
        curtain->Hide();
        co_await booth->GoHome();
        fan->position = fan->Home();
        fan->Show();
        Say(fan, "And now one with you!");
        SetOff();
    }

    void RollAway() {
        Win(2.5f);
        Play("roll");
        // It rolls off to the side it has already been pulled to.
        booth->MoveBy({booth->position.x < entered.x ? -900.f : 900.f, 0}, 1.5f, Ease::InQuad);
        champion->SetFace("relieved-face");
        strip->PopIn();
    }
};
LEVEL(Level334);
