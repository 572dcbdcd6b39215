/*
 * A press on the man swaps the bump for the heart, which jumps off to the tip. From there the
 * player brings it to the man, the woman or the bank, and Follow plays the win. Whether the bump
 * still shows is the only state, and it tells whether the heart is out already.
 */
#include "game/levels/framework/Level.h"

// Whoever knocks wants to be let out, and a man follows his heart.
class Level990 : public LevelBase {
    PIECE(Node, boat, bump, heart, tip, edge, below, sky, shore, bank, rope);
    PIECE(Person, man, woman);

    void Start() override {
        Repeat("knock", 2);
        WhenPressed(man, [this] { Open(); });
        WhenBrought(heart, Pieces{man, woman, bank}, [this] { Win(Follow()); });
        WhenBrought(rope, man, [this] { Refuse(rope, man, "It only reaches halfway!"); });
    }

    Routine Open() {
        if (!bump->IsShown()) co_return Say(man, "There it is! Bring it back!");
        StopSounds();
        Play("zip");
        bump->Hide();
        man->SetFace("astonished-face");
        heart->SetPlace(man->Place());
        heart->Show();
        Lock lock(heart, man);
        co_await heart->JumpTo(tip->PlaceIn(*heart->Parent()), 120, 0.5f);
        // Where it landed becomes its home, so that going home no longer leads to the old place.
        heart->SetHome(heart->position);
        Play("bird");
        Say(man, "My heart! It's got wings!");
    }

    Routine Follow() {
        Play("fly");
        heart->MoveTo(sky, 0.6f);
        man->SetParent(GetNode());
        man->SetPose("hang");
        co_await man->MoveBy({0, 40}, 0.6f);
        heart->SetParent(man);
        // Nobody waits for the boat: it drives for 1 second and sinks for 0.7 while the man
        // crosses in 1.6.
        boat->MoveTo(edge, 1, Ease::InQuad).Then([this] {
            Play("splash");
            boat->TurnTo(-80, 0.5f);
            boat->MoveTo(below, 0.7f, Ease::InQuad);
        });
        co_await man->MoveTo(shore, 1.6f, Ease::InOutSine);
        Play("kiss");
        man->SetPose("hug");
        woman->SetPose("hug");
        man->SetFace("smiling-face-with-heart-eyes");
        woman->SetFace("smiling-face-with-heart-eyes");
        co_await Wait(1);
    }
};
LEVEL(Level990);
