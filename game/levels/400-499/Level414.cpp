/*
 * Pad and physics drive two bodies: each step turns the pad's direction into his velocity and a
 * wandering direction into hers, until they touch and embrace. His first move also starts her
 * walk.
 */
#include "engine/physics/Body.h"
#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Level.h"

#include <utility>

// The arrows do work: he goes wherever they point, and so into her.
class Level414 : public LevelBase {
    PIECE(Node, heart);
    PIECE(Person, man, lady);
    PIECE(ArrowPad, pad);
    static constexpr float speed = 2.6f;         // metres a second
    Vec2 ladyDir;
    bool walks = false;

    void Start() override {
        LookAhead(man);
        LookAhead(lady);
        WhenMeet(man, lady, [this] { Embrace(); });
    }

    // She only goes for a walk when he does.
    Routine Wander() {
        while (!IsOver()) {
            ladyDir = Turned({1, 0}, 90.f * Random(4));
            co_await Wait(50 / 60.f);
        }
    }

    void Step() override {
        // exchange is reached only when an arrow is pressed and returns the old value, so the cry
        // and her walk start once.
        if (pad->way != Vec2{} && !std::exchange(walks, true)) {
            Say(man, "Help! My legs are off without me!");
            Wander();
        }
        man->Get<Body>()->velocity = pad->way * speed;
        // At 1.95 against his 2.6 he can catch up with her.
        lady->Get<Body>()->velocity = ladyDir * speed * 0.75f;
    }

    void Embrace() {
        Play("kiss");
        // Step goes on setting velocities after the win, so the bodies are switched off for the
        // embrace.
        man->Get<Body>()->SetOn(false);
        lady->Get<Body>()->SetOn(false);
        heart->SetPlace((man->Place() + lady->Place()) * 0.5f + Vec2{0, 150});
        heart->PopIn();
        for (Person& lover : People{man, lady}) lover.SetFace("smiling-face-with-hearts");
        Say(lady, "Mmm! Much better than the book!");
        Win(1);
    }
};
LEVEL(Level414);
