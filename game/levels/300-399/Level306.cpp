/*
 * A pinch of the note that reaches 1.5 wins, and the whole payment then plays as one timed
 * routine.
 */
#include "game/levels/framework/Level.h"

// Nobody has said what a large note must be worth: two fingers pull it large.
class Level306 : public LevelBase {
    PIECE(Node, note, change);
    PIECE(Person, keeper, girl);

    void Start() override {
        WhenPinched(note, 1.5f, [this] { Win(Pay()); });
    }

    Routine Pay() {
        Play("paper");
        note->ScaleTo(4, 0.6f, Ease::OutBack);
        note->MoveTo(note->Home() + Vec2{0, -60}, 0.6f);
        keeper->SetFace("grinning-face-with-sweat");
        Say(keeper, "Haven't you got anything smaller?");
        girl->SetPose("cheer");
        girl->SetFace("grinning-face-with-smiling-eyes");
        // The note's growing and moving aren't awaited. This pause outlasts their 0.6 seconds, so
        // the note is at rest before the keeper hands anything back.
        co_await Wait(2.2f);
        Say(keeper, "Mind your toes! Here's your change.");
        Play("roll");
        change->Show();
        change->ToFront();
        // Turn and roll share 1.2 seconds, which makes exactly one full turn on the way.
        change->TurnBy(360, 1.2f);
        co_await change->MoveXTo(150, 1.2f);
        girl->SetFace("astonished-face");
    }
};
LEVEL(Level306);
