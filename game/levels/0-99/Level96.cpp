/*
 * Runs a puzzle in two stages: first both mirrors are pushed up to the hairdresser, then the
 * helpers who step out of them are dropped to serve the customers. PushUp starts StepOut once the
 * second mirror is in place. Each drop of a helper then runs Serve, which takes a customer off
 * waiting, and the fourth one served wins.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Between two mirrors there are hundreds of him.
class Level96 : public LevelBase {
    PIECES(Node, mirrors, 2);
    PIECES(Node, beside, 2);
    PIECES(Person, reflections, 2);
    PIECES(Node, rows, 2);
    PIECES(Person, helpers, 4);
    PIECES(Person, customers, 4);
    PIECE(Node, crowd);
    PIECE(Person, hairdresser);
    std::vector<Person*> waiting;
    int served = 0;

    void Start() override {
        WhenTapped(mirrors, [this](int side) { LeanOut(side); });
        WhenBrought(mirrors, hairdresser, [this](int side) { PushUp(side); });
        // Bringing the mirrors together counts for both sides; a side already pushed is passed
        // over by PushUp.
        WhenBrought(mirrors[0], mirrors[1], [this] { for (int side : {0, 1}) PushUp(side); });
        for (Person& one : customers) waiting.push_back(&one);
        WhenBrought(hairdresser, customers, [this](int i) { Say(customers[(i + 1) % 4], "Hey! I was here first!"); });
        WhenDropped(helpers, [this](Person& helper) { Serve(helper); });
    }

    // The marker beside him doubles as the state: PushUp hides it when the mirror takes its place.
    bool IsPushed(int side) { return !beside[side].IsShown(); }

    void LeanOut(int side) {
        Play("bounce");
        reflections[side].Nudge({side ? -60.f : 60.f, 0}, 1);
        if (!IsPushed(0) && !IsPushed(1)) Say(reflections[side], "I'd help, but there aren't enough of us yet.");
        else if (IsPushed(0) && IsPushed(1)) Say(reflections[side], "Hang on, which one of us is me?");
        else Say(reflections[side], "Where's the other mirror?");
    }

    void PushUp(int side) {
        if (IsPushed(side)) return;
        Play("slide");
        mirrors[side].SeatOn(beside[side], 0.4f);
        beside[side].Hide();
        // Reached with both sides pushed just once, as a pushed side returns at the top, so the
        // helpers come out a single time.
        if (IsPushed(1 - side)) return void(StepOut());
        Say(hairdresser, "Good morning!");
        reflections[side].SetPose("wave");
    }

    Routine StepOut() {
        Lock lock(hairdresser, crowd);
        co_await Wait(0.4f);
        Play("magic");
        for (Node& row : rows) row.PopIn(1);
        co_await Wait(1);
        for (int i = 0; i < helpers.size(); i++) {
            // Kept before SetPlace overwrites it, so that the helper can jump from the mirror to
            // his own spot. Helpers 0 and 1 come from the first mirror, 2 and 3 from the second.
            Vec2 place = helpers[i].position;
            helpers[i].SetPlace(mirrors[i / 2].Place());
            helpers[i].PopIn(0.5f);
            helpers[i].JumpTo(place, 60, 0.5f);
            Play("jump");
            co_await Wait(0.15f);
        }
        co_await Wait(0.4f);
        hairdresser->SetFace("grinning-face");
        Say(hairdresser, "Good morning! And good morning! And ...");
    }

    // He runs to the nearest one who still waits.
    Routine Serve(Person& helper) {
        // One helper serves one customer. With four of each, waiting can't be empty when the
        // nearest is looked for.
        helper.SetTouchable(false);
        auto nearest = std::ranges::min_element(waiting, {}, [&](Person* one) { return Distance(one->Place(), helper.Place()); });
        Person& customer = **nearest;
        // Taken off before the run begins, so a helper dropped meanwhile picks somebody else. The
        // customer is fetched first, as erasing invalidates the iterator.
        waiting.erase(nearest);
        Play("steps");
        helper.SetFace("grinning-face");
        // He stops on the side towards the middle: for a customer at x -200 that is -134, for one
        // at 200 it is 134.
        co_await helper.MoveTo(customer.position + Vec2{customer.position.x < 0 ? 66.f : -66.f, 60}, 0.4f);
        Play("scissors");
        helper.SetPose("carry");
        customer.SetFace("smiling-face-with-smiling-eyes");
        Say(customer, "Snip, snip!");
        if (++served == customers.size()) Win(2);
    }
};
LEVEL(Level96);
