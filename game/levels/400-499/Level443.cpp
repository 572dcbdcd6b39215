/*
 * The arrow has to be put on the year, where it becomes the pointer, and the level is won when its
 * tip meets one of the suns. The clock leads nowhere: TurnClock goes through three hours and it
 * stays dark. Opening the door ends the attempt.
 */
#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// At the pole the sun rises once a year, so it's the year that has to be put forward.
class Level443 : public LevelBase {
    PIECES(Node, suns, 6);
    PIECE(Node, arrow, pointer, tip, year, clock, hours, sky, sun, moon, ray, fur, door, outside);
    PIECE(Person, man, woman);
    const std::vector<int> times = {8, 9, 12};
    size_t time = 0;

    void Start() override {
        Play("wolf");
        WhenTapped(clock, [this] { TurnClock(); });
        WhenReleased(pointer, [this] { Say(woman, "Still winter!"); });
        // Before the pointer is there, touching the year gets a question that hints at what is
        // missing.
        WhenReleased(year, [this] { Say(woman, pointer->IsShown() ? "Still winter!" : "So what month is it now?"); });
        WhenBrought(arrow, year, [this] { PutOn(); });
        WhenMeet(tip, suns, [this] { Win(Rise()); });
        WhenBrought(woman, door, [this] { Res(Open()); });
    }

    Routine TurnClock() {
        Lock lock(clock);
        // The remainder makes the hours go round: 8, 9, 12 and then 8 again.
        int hour = times[time++ % times.size()];
        Play("clock");
        if (hour == 12) Say(man, "Awoo! Awoo! Awoo! ... Twelve!");
        else Say(woman, fmt::format("{} o'clock. Still dark.", hour));
        // An hour is 30 degrees, so nine o'clock is -270 and twelve a full turn.
        co_await hours->TurnTo(-30.f * float(hour), 0.4f);
    }

    void PutOn() {
        Play("pop");
        arrow->ReplaceWith(pointer);
        pointer->Punch(0.15f);
        // If the tip is on a sun at once, that is the solution and not December, so she keeps
        // quiet.
        if (std::ranges::none_of(suns, [this](Node& one) { return tip->Meets(one); })) Say(woman, "December. Sounds about right.");
    }

    Routine Open() {
        Play("door");
        outside->Show();
        co_await Wait(0.5f);
        Play("wolf");
        Say(outside, "Awoooo!");
        woman->SetFace("face-screaming-in-fear");
    }

    Routine Rise() {
        Play("bell");
        moon->FadeOut(0.5f);
        sky->ColourTo("#a9dcf5", 1);
        sun->MoveYTo(60, 1);
        // The sun's climb takes the same second, so waiting for the ray waits for both.
        co_await ray->FadeIn(1);
        Play("slide");
        co_await fur->MoveBy({-40, -240}, 0.6f, Ease::InQuad);
        Say(man, "Is there any coffee?");
        man->SetPose("hug");
        woman->SetFace("smiling-face-with-hearts");
        Play("kiss");
        woman->ToFront();
        // He may have been moved by the fur or his pose, so she goes by where he is now.
        co_await woman->MoveTo(man->Place() + Vec2{75, -10}, 1);
    }
};
LEVEL(Level443);
