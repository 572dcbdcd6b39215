/*
 * Tips a line that people stand on until they slide to the clerk. Letting go of it runs Test,
 * which picks by angle: Slide wins, Return sends them out and in again, Squeak levels it. The
 * hammer leads to Smash on a path of its own, and a tilted phone only makes them squeak.
 */
#include "game/levels/framework/Level.h"

// The line hasn't moved since nine. It's the one they're standing on, and it can be turned.
class Level774 : public LevelBase {
    PIECE(Node, line, hammer, glass, shards);
    PIECE(Person, clerk);
    PIECES(Person, people, 6);
    static constexpr float steep = 10, slope = 16, leaning = 0.45f;

    void Start() override {
        WhenReleased(line, [this] { Test(); });
        WhenBrought(hammer, glass, [this] { Res(Smash()); });
        WhenTapped(glass, [this] { Knock(); });
        When([this] { return std::abs(Phone().Gravity().x) > leaning; }, [this] { Squeak(); });
    }

    void Test() {
        // 12 degrees wins and is turned on to 16, -12 empties the queue the other way, 7 is
        // straightened.
        if (line->angle >= steep) Win(Slide());
        else if (line->angle <= -steep) Return();
        else Squeak();
    }

    void Squeak() {
        Play("scratch");
        Say(people[0], "Whoa! My shoes are slipping!");
        line->TurnTo(0, 0.4f);
    }

    void Knock() {
        Play("knock");
        glass->Punch(0.1f);
        Say(clerk, "One moment. Biscuit.");
    }

    // Out of the door, and in again.
    Routine Return() {
        Lock lock(line);
        Play("slide");
        for (Person& person : people) person.MoveXTo(person.Home().x + 800, 0.9f, Ease::InQuad);
        // Longer than the slide's 0.9 seconds, so they are all out before the line turns back.
        co_await Wait(1.2f);
        line->TurnTo(0, 0.3f);
        for (Person& person : people) person.GoHome();
        Say(people[5], "Who was last?");
        co_await Wait(0.4f);
    }

    Routine Slide() {
        co_await line->TurnTo(slope, 0.5f, Ease::InOutSine);
        Say(people[0], "Wheee!");
        for (Person& person : people) {
            person.SetPose("cheer");
            person.SetFace("grinning-face-with-big-eyes");
            person.MoveXTo(-800, 0.9f, Ease::InQuad);
            co_await Wait(0.35f);
            Play("knock");
            clerk->Nudge({0, -14}, 0.25f);
        }
        clerk->SetFace("astonished-face");
        // The last one left 0.35 seconds ago and needs 0.9, so this lets him arrive.
        co_await Wait(0.8f);
    }

    Routine Smash() {
        hammer->SetTouchable(false);
        co_await hammer->TurnTo(30, 0.2f);
        co_await hammer->TurnTo(-30, 0.2f);
        Play("glass");
        glass->ReplaceWith(shards);
        Say(clerk, "Closed!");
    }
};
LEVEL(Level774);
