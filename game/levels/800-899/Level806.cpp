/*
 * Step drives the runners round the dream on an ellipse until each has been given a thing to get
 * away with. Bringing a thing to the dream picks the nearest runner, and bringing a runner to a
 * thing picks that one; both end in Escape. Escape locks the pair, which takes the runner out of
 * Step, and the third escape wins with Sleep.
 */
#include "game/levels/framework/Level.h"

#include <cmath>

// He chases three in his dream, and barks until all of them have got away.
class Level806 : public LevelBase {
    PIECE(Node, dream, dog);
    PIECE(Person, boy);
    PIECES(Node, runners, 3);
    PIECES(Node, things, 3);                     // a bicycle, a ladder and a top hat
    static constexpr float round = 5;            // seconds
    static constexpr Vec2 waysOut[] = {{600, 0}, {0, 230}, {0, -40}};
    float way = 1, turn = 0;
    int away = 0;

    void Start() override {
        for (int i = 0; i < things.size(); i++) {
            WhenBrought(things[i], dream, [=, this] { Escape(Nearest(things[i]), i); });
            WhenBrought(runners, things[i], [=, this](Node& runner) { Escape(runner, i); });
        }
        WhenTapped(dog, [this] { TurnOver(); });
        WhenTapped(dream, [this] { DreamAgain(); });
        Repeat("dog", 3);
    }

    static bool Dreams(const Node& runner) { return runner.IsShown() && !runner.IsLocked(); }

    void Step() override {
        // Counted in whole rounds, so 5 seconds add 1, or take 1 away once way is negative.
        turn += way * FrameSeconds() / round;
        for (int i = 0; i < runners.size(); i++) {
            // Without this, Step would pull back a runner who is in the hand or already escaping.
            if (!Dreams(runners[i]) || runners[i].IsHeld()) continue;
            // A third of a round apart: with turn at 0 they stand at 0, 120 and 240 degrees.
            float angle = 6.2832f * (turn + i / 3.0f);
            runners[i].position = dream->position + Vec2{230 * std::cos(angle), 75 * std::sin(angle)};
            // On the upper half, going forwards, x is falling, so scale 1 belongs to running left.
            runners[i].scale.x = way * std::sin(angle) > 0 ? 1 : -1;
        }
    }

    void TurnOver() {
        way = -way;
        dog->scale.x = -dog->scale.x;
        Say(dog, "Woof! Other way round!");
    }

    void DreamAgain() {
        Play("pop");
        dream->PopIn();
        Say(boy, "That's a new dream. Same postman, though!");
    }

    // Needs at least one runner who is still dreaming.
    Node& Nearest(const Node& thing) {
        Node* nearest = nullptr;
        for (Node& runner : runners) {
            if (!Dreams(runner)) continue;
            if (!nearest || Length(runner.position - thing.position) < Length(nearest->position - thing.position)) nearest = &runner;
        }
        return *nearest;
    }

    Routine Escape(Node& runner, int which) {
        Node& thing = things[which];
        runner.LetGo();
        Lock lock(runner, thing);
        // Counted before anything moves. Sleep then waits 1.8 seconds, longer than the 0.3 and 1.2
        // the last escape takes.
        if (++away == runners.size()) Win(Sleep());
        thing.KillTweens();
        // A runner can be carried to a thing outside the dream; then the thing jumps to the
        // middle, so that the escape starts there.
        if (!dream->Holds(thing.Place())) thing.position = dream->position;
        co_await runner.MoveTo(thing.position + Vec2{0, 40}, 0.3f);
        Play(which == 0 ? "bell" : which == 1 ? "steps" : "magic");
        runner.MoveBy(waysOut[which], 1, Ease::InQuad);
        runner.FadeOut(1);
        if (which == 0) thing.MoveBy(waysOut[0], 1, Ease::InQuad);
        co_await thing.FadeOut(1.2f);
    }

    Routine Sleep() {
        StopSounds();
        co_await Wait(1.8f);
        dog->StopPlaying();
        boy->SetFace("sleeping-face");
        Play("snore");
        Say(dog, "Zzz ...");
    }
};
LEVEL(Level806);
