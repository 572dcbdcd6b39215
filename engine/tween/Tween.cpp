/*
 * Carries floats and step functions from their start to their end over time. Tweens::Step first
 * drops what is dead or has lost its node, waking the routines that wait for it, and then advances
 * the rest: the delay, Start, and Apply in each frame until End. A Tween is only a handle on the
 * shared TweenState, so Kill and Complete take effect at once, but the entry leaves the list in
 * the next Step.
 */
#include "engine/tween/Tween.h"

#include "engine/scene/Node.h"

// A share of exactly 1 sets the end value itself, which the sum could miss by a rounding error.
static void Apply(TweenState& tween, float share) {
    for (auto& value : tween.values)
        if (value.field) *value.field = share == 1 ? value.to : value.from + (value.to - value.from) * share;
    if (tween.step) tween.step(share);
}

static void Start(TweenState& tween) {
    tween.started = true;
    float way = 0;
    for (auto& value : tween.values) {
        if (!value.field) continue;
        value.from = *value.field;
        // The end becomes absolute here: from 10, By 5 gives 15. Start must therefore run only
        // once, or it would add again.
        if (value.way == TweenState::Value::By) value.to += value.from;
        if (value.way == TweenState::Value::ShorterTurn) value.to = value.from + Signed(value.to - value.from);
        way = std::hypot(way, value.to - value.from);
    }
    // The way is a length over all fields: 3 in one and 4 in another make 5, which at 10 units per
    // second takes 0.5 seconds.
    if (tween.speed.unitsPerSecond > 0) tween.seconds = way / tween.speed.unitsPerSecond;
    if (tween.step) tween.step(0);
}

static void Wake(TweenState& tween) {
    // The list is moved out first, so nothing that a woken routine does can change it during the
    // loop.
    for (const Sleeper& sleeper : std::vector(std::move(tween.sleepers))) sleeper.Wake();
}

static void End(TweenState& tween) {
    tween.live = false;
    for (const Action& action : std::vector(std::move(tween.onEnd))) Guarded(action);
    Wake(tween);
}

static void Advance(TweenState& tween, float seconds) {
    if (tween.paused) return;
    if (tween.delay > 0) {
        // What the last frame has left over is not passed on, and Start then takes a frame of its
        // own.
        tween.delay -= seconds;
        return;
    }
    if (!tween.started) return Start(tween);
    constexpr float rounding = 1e-4f;
    tween.passed += seconds;
    float share = tween.seconds > 0 ? tween.passed / tween.seconds : 1;
    switch (tween.repeat) {
        case TweenState::Repeat::Never:
            // Summed frames may fall just short of the end; without the rounding that would cost
            // one more frame.
            if (tween.passed + rounding < tween.seconds) return Apply(tween, Eased(tween.ease, share));
            Apply(tween, 1);
            return End(tween);
        // Each way takes the full seconds: a share of 0.75 gives 0.75, and 1.25 gives 0.75 again
        // on the way back.
        case TweenState::Repeat::ToAndFro: return Apply(tween, Eased(tween.ease, 1 - std::abs(std::fmod(share, 2.f) - 1)));
        case TweenState::Repeat::Again: return Apply(tween, Eased(tween.ease, std::fmod(share, 1.f)));
    }
}

Tween& Tween::Then(Action action) {
    state->onEnd.push_back(std::move(action));
    return *this;
}

Tween& Tween::OnKill(Action action) {
    state->onKill.push_back(std::move(action));
    return *this;
}

Tween& Tween::After(float seconds) {
    state->delay = seconds;
    return *this;
}

Tween& Tween::Loop() {
    state->repeat = TweenState::Repeat::ToAndFro;
    return *this;
}

// Routines that await it are woken by the next step, so no script runs in the middle of another.
void Tween::Kill() {
    if (!IsLive()) return;
    state->live = false;
    for (const Action& action : std::vector(std::move(state->onKill))) Guarded(action);
}

void Tween::Complete() {
    if (!IsLive()) return;
    // Only Start reads the start values and works out the end of a By, so a tween still in its
    // delay needs it too.
    if (!state->started) Start(*state);
    Apply(*state, 1);
    End(*state);
}

void Tween::Pause(bool paused) {
    if (state) state->paused = paused;
}

Tween Tweens::Add(TweenState tween) {
    tweens.push_back(std::make_shared<TweenState>(std::move(tween)));
    return Tween(tweens.back());
}

void Tweens::Step(float seconds) {
    std::vector<std::shared_ptr<TweenState>> over;
    std::erase_if(tweens, [&](auto& tween) {
        // Cleared before the test for live ones, so a killed motion leaves nothing behind, and
        // before any tween advances, so that the motions of one piece add up.
        if (tween->isOffset) tween->node->offset = {};
        if (tween->node->IsDestroyed()) tween->live = false;
        if (tween->live) return false;
        if (!tween->sleepers.empty()) over.push_back(tween);
        return true;
    });
    // Only after the sweep, since a woken routine may add tweens to the list.
    for (auto& tween : over) Wake(*tween);
    // Tweens added by an action wait for the next step. The pointer is copied because adding can
    // move the list's elements.
    for (size_t i = 0, count = tweens.size(); i < count; i++) {
        auto tween = tweens[i];
        if (tween->live) Advance(*tween, seconds);
    }
}

void Tweens::ForEach(const Node& node, const std::function<void(Tween)>& action) {
    for (size_t i = 0; i < tweens.size(); i++)
        if (tweens[i]->node == &node && !tweens[i]->isOffset) action(Tween(tweens[i]));
}
