#pragma once
#include "engine/base/Routine.h"
#include "engine/base/Signal.h"
#include "engine/tween/Ease.h"

#include <array>

class Node;
struct Speed { float unitsPerSecond; };      // seconds are a plain float

// A value on its way. Start values are read in the first frame in which it runs.
struct TweenState {
    struct Value {
        float* field = nullptr;
        float to = 0;
        enum Way { To, By, ShorterTurn } way = To;
        float from = 0;
    };
    enum class Repeat { Never, ToAndFro, Again };
    Node* node = nullptr;
    std::array<Value, 4> values;             // those without a field are not used
    std::function<void(float)> step;         // for what isn't a plain value: gets the eased share, first 0
    float seconds = 0;
    Speed speed{0};                          // where set, it gives the seconds once the way is known
    Ease ease = Ease::OutQuad;
    Repeat repeat = Repeat::Never;
    bool isOffset = false;                   // adds to the piece's offset, which is made anew in each frame

    bool started = false, live = true, paused = false;
    float delay = 0, passed = 0;
    std::vector<Action> onEnd, onKill;
    std::vector<Sleeper> sleepers;
};

// Holds on to a tween. It may be dropped: the tween goes on.
class Tween {
public:
    Tween() = default;
    explicit Tween(std::shared_ptr<TweenState> state) : state(std::move(state)) {}

    Tween& Then(Action);                     // at its end; not when it is killed
    Tween& OnKill(Action);
    Tween& After(float seconds);             // starts later
    Tween& Loop();                           // to and fro, for good
    void Kill();                             // the value stays where it is
    void Complete();                         // sets the end values and runs what follows, now
    void Pause(bool paused = true);
    bool IsLive() const { return state && state->live; }

    // A routine goes on when the tween has ended, was killed or lost its piece.
    bool await_ready() const { return !IsLive(); }
    template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const { state->sleepers.emplace_back(handle); }
    void await_resume() const {}

private:
    std::shared_ptr<TweenState> state;
};

// The tweens of a scene, stepped in the order in which they were made.
class Tweens {
public:
    Tween Add(TweenState);
    void Step(float seconds);
    void ForEach(const Node&, const std::function<void(Tween)>&);      // the live ones of that piece

private:
    std::vector<std::shared_ptr<TweenState>> tweens;
};
