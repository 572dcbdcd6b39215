/*
 * Lets a boy run across the floor again and again, and wins when he gets onto the treadmill. Run
 * moves him and Place sets the treadmill down with its belt showing for a second. Meeting the
 * belt, or being carried to the stand, starts StepOn. The flag caught tells Run and Place to stop,
 * as both may be waiting at that moment.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// He may go on running, as long as the floor runs too.
class Level737 : public LevelBase {
    PIECE(Node, start, end, floor, treadmill, belt, stand);
    PIECE(Person, boy, mother);
    static constexpr Speed running{260};
    static constexpr float widest = 250;         // further out a column would hide it
    bool caught = false;
    Vec2 taken;                      // where the boy was

    void Start() override {
        Play("steps");
        Run();
        WhenDropped(treadmill, [this] { if (belt->Bounds().Meets(floor->Bounds())) Place(); });
        WhenTaken(boy, [this] {
            // The run must end here, or it would pull against the finger.
            boy->KillTweens();
            taken = boy->position;
        });
        WhenDropped(boy, [this] {
            // A mere tap on him near the stand doesn't win; he must have been moved by more than
            // 40.
            bool isCarried = Distance(boy->position, taken) > 40;
            Vec2 above = boy->Place() - stand->Place();
            if (isCarried && std::abs(above.x) < 100 && above.y < 40) Win(StepOn());
        });
        WhenMeet(belt, boy, [this] { Win(StepOn()); });
    }

    Routine Run() {
        while (true) {
            co_await boy->MoveTo(end, running);
            while (boy->IsHeld()) co_await Wait(0.1f);
            // StepOn may have started during the waits above, and another run would fight its
            // move.
            if (caught) co_return;
            bool isGone = boy->position.x <= end->position.x;
            // Only at the end is he put back to the start; dropped halfway, he runs on from there.
            if (isGone) boy->position = start->position;
            co_await Wait(0.15f);
        }
    }

    Routine Place() {
        treadmill->SetTouchable(false);
        // Dropped at x = 300 it settles at 250, level with the floor.
        co_await treadmill->MoveTo(Vec2{std::clamp(treadmill->position.x, -widest, widest), floor->position.y}, 0.25f);
        belt->Show();
        Play("spin");
        co_await Wait(1);
        // If he is on it, belt and treadmill stay where they are.
        if (caught) co_return;
        belt->Hide();
        Say(mother, "It only goes with somebody on it!");
        co_await treadmill->GoHome();
        treadmill->SetTouchable(true);
    }

    Routine StepOn() {
        // Set before the first wait, so the other routines find it when they wake.
        caught = true;
        boy->KillTweens();
        Play("spin");
        co_await boy->MoveTo(stand, running);
        mother->SetFace("smiling-face-with-smiling-eyes");
        Say(mother, "Dinner!");
        co_await Wait(1.2f);
        boy->SetFace("face-savoring-food");
        Play("eat");
        Say(boy, "Munch, puff, munch, puff.");
    }
};
LEVEL(Level737);
