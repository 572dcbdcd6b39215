/*
 * The sphinx must be turned to show her back and then patted twice. Swiping the front or a cheek
 * turns her, and so does swiping the back sideways. Swiping it up or down, or tapping it, counts
 * as a pat.
 */
#include "game/levels/framework/Level.h"

// Whoever chokes is patted on the back, so first she has to be turned round.
class Level792 : public LevelBase {
    PIECE(Node, sphinx, front, back, hat);
    PIECES(Node, cheeks, 2);
    PIECE(Person, lost);
    PIECE(Label, riddle);
    int pats = 0;

    void Start() override {
        WhenSwiped(front, [this] { Turn(front, back); });
        WhenSwiped(cheeks, [this] { Turn(front, back); });
        for (const char* way : {"left", "right"}) WhenSwiped(back, way, [this] { Turn(back, front); });
        for (const char* way : {"up", "down"}) WhenSwiped(back, way, [this] { Pat(); });
        WhenTapped(back, [this] { Pat(); });
    }

    Routine Turn(Node& seen, Node& other) {
        Lock lock(sphinx);
        Play("slide");
        co_await sphinx->ScaleTo({0.05f, 1}, 0.2f, Ease::InQuad);
        // The sides change places at a twentieth of the width, so the squeeze and stretch look
        // like a turn.
        seen.ReplaceWith(other);
        co_await sphinx->ScaleTo({1, 1}, 0.2f);
    }

    void Pat() {
        Play("punch");
        back->Punch(0.06f);
        riddle->SetText("KHRRM!");
        // Turning her round between the two pats doesn't reset the count.
        if (++pats == 2) Win(Spit());
    }

    Routine Spit() {
        co_await Wait(0.4f);
        Play("pop");
        riddle->SetText("Ptooey!");
        lost->Show();
        lost->TurnBy(360, 0.9f);
        co_await lost->JumpTo(hat->position + Vec2{-10, 70}, 260, 0.9f);
        // After the full turn, 360 and 0 look alike, so the reset isn't visible.
        lost->angle = 0;
        Play("camera");
        // Placed from where he landed, 118 above him, so this has to follow the jump.
        hat->MoveTo(lost->position + Vec2{0, 118}, 0.4f);
        Say(lost, "It's very dark in there.");
    }
};
LEVEL(Level792);
