// The motions of a piece.
#include "engine/scene/Scene.h"
#include "engine/tween/Plays.h"

#include <numbers>

using Value = TweenState::Value;

// Every motion here passes through this on its way to the scene's tweens. Only those that change
// the piece's own values count in sent; offsets such as Punch leave these values alone.
Tween Node::Tweened(TweenState tween) {
    tween.node = this;
    if (!tween.isOffset) sent++;
    return scene.tweens.Add(std::move(tween));
}

static TweenState Towards(std::array<Value, 4> values, float seconds, Ease ease) {
    TweenState tween;
    tween.values = values;
    tween.seconds = seconds;
    tween.ease = ease;
    return tween;
}

// The seconds stay at 0 here, and the speed is handed over in their place.
static TweenState Towards(std::array<Value, 4> values, Speed speed) {
    TweenState tween = Towards(values, 0, Ease::Linear);
    tween.speed = speed;
    return tween;
}

static TweenState Stepped(float seconds, Ease ease, std::function<void(float)> step) {
    TweenState tween = Towards({}, seconds, ease);
    tween.step = std::move(step);
    return tween;
}

// Who is sent elsewhere on his way home doesn't go there afterwards.
Tween Node::MoveTo(Vec2 place, float seconds, Ease ease) {
    goingHome.Kill();
    return Tweened(Towards({Value{&position.x, place.x}, Value{&position.y, place.y}}, seconds, ease));
}

Tween Node::MoveTo(const Node& other, float seconds, Ease ease) {
    // A position is counted from the parent, so the other piece's place is converted first. It is
    // taken once, at the call: if the other piece moves later, the target stays where it was.
    return MoveTo(other.PlaceIn(*parent), seconds, ease);
}

Tween Node::MoveTo(Vec2 place, Speed speed) {
    goingHome.Kill();
    return Tweened(Towards({Value{&position.x, place.x}, Value{&position.y, place.y}}, speed));
}

Tween Node::MoveTo(const Node& other, Speed speed) {
    return MoveTo(other.PlaceIn(*parent), speed);
}

Tween Node::MoveBy(Vec2 way, float seconds, Ease ease) {
    // The way is marked as By, since it is a distance and not a place to arrive at.
    return Tweened(Towards({Value{&position.x, way.x, Value::By}, Value{&position.y, way.y, Value::By}}, seconds, ease));
}

Tween Node::MoveXTo(float x, float seconds, Ease ease) {
    return Tweened(Towards({Value{&position.x, x}}, seconds, ease));
}

Tween Node::MoveYTo(float y, float seconds, Ease ease) {
    return Tweened(Towards({Value{&position.y, y}}, seconds, ease));
}

// A smooth curve from where the piece is, at even speed.
Tween Node::MoveAlong(std::vector<Vec2> points, float seconds, Ease ease) {
    goingHome.Kill();
    constexpr int parts = 10;
    struct Curve {
        std::vector<Vec2> line;
        std::vector<float> ways;
    };
    // Shared, because prepare fills it and the step reads it, and each holds a copy of its own
    // captures.
    auto curve = std::make_shared<Curve>();
    // This waits for the first step, so the curve begins where the piece is by then, not where it
    // was at the call.
    auto prepare = [this, points = std::move(points), curve]() mutable {
        points.insert(points.begin(), position);
        // Indexes beyond the ends give the first or last point, as the curve asks for a neighbour
        // on either side.
        auto at = [&](int i) { return points[size_t(std::clamp(i, 0, int(points.size()) - 1))]; };
        curve->line = {position};
        curve->ways = {0};
        // Each span is cut into 10 straight pieces, and ways holds the length up to each point of
        // line. Three given points and the start make 3 spans, so 31 entries in both lists.
        for (int i = 0; i + 1 < int(points.size()); i++)
            for (int part = 1; part <= parts; part++) {
                Vec2 next = OnCurve(at(i - 1), at(i), at(i + 1), at(i + 2), float(part) / parts);
                curve->ways.push_back(curve->ways.back() + Distance(curve->line.back(), next));
                curve->line.push_back(next);
            }
    };
    return Tweened(Stepped(seconds, ease, [this, prepare, curve](float share) mutable {
        if (curve->line.empty()) prepare();
        // Going by length instead of by point keeps the speed even. On a curve 200 long, a share
        // of 0.25 is a way of 50; the search finds the piece that contains it, and part tells how
        // far along that piece it lies.
        float way = share * curve->ways.back();
        size_t end = 1;
        while (end + 1 < curve->ways.size() && curve->ways[end] < way) end++;
        float length = curve->ways[end] - curve->ways[end - 1];
        // Points that coincide make a piece without length, which must not be divided by.
        float part = length > 0 ? (way - curve->ways[end - 1]) / length : 1;
        position = share == 1 ? curve->line.back() : curve->line[end - 1] + (curve->line[end] - curve->line[end - 1]) * part;
    }));
}

Tween Node::JumpTo(Vec2 place, float height, float seconds) {
    goingHome.Kill();
    return Tweened(Stepped(seconds, Ease::Linear, [this, place, height, from = std::optional<Vec2>()](float share) mutable {
        // The start is taken at the first step and kept for the rest of the jump, since position
        // itself changes with each step.
        if (!from) from = position;
        // A parabola with its top halfway: a height of 100 gives 75 at a quarter of the time and
        // 100 at half. The last step sets 0 and the exact place, and OnKill clears lift when the
        // jump is cut short.
        lift = share == 1 ? 0 : 4 * height * share * (1 - share);
        position = share == 1 ? place : *from + (place - *from) * share + Vec2{0, lift};
    })).OnKill([this] { lift = 0; });
}

Tween Node::TurnTo(float degrees, float seconds, Ease ease) {
    return Tweened(Towards({Value{&angle, degrees, Value::ShorterTurn}}, seconds, ease));
}

Tween Node::TurnBy(float degrees, float seconds, Ease ease) {
    return Tweened(Towards({Value{&angle, degrees, Value::By}}, seconds, ease));
}

Tween Node::ScaleTo(Vec2 target, float seconds, Ease ease) {
    return Tweened(Towards({Value{&scale.x, target.x}, Value{&scale.y, target.y}}, seconds, ease));
}

Tween Node::ScaleTo(float target, float seconds, Ease ease) {
    // A mirrored piece stays mirrored: at a scale of -1, a target of 2 becomes -2. At 0 there is
    // no side to keep, so restScale decides.
    auto mirrored = [target](float now, float rest) { return std::signbit(now == 0 ? rest : now) ? -target : target; };
    return ScaleTo(Vec2{mirrored(scale.x, restScale.x), mirrored(scale.y, restScale.y)}, seconds, ease);
}

Tween Node::FadeTo(float target, float seconds, Ease ease) {
    return Tweened(Towards({Value{&opacity, target}}, seconds, ease));
}

Tween Node::ColourTo(std::string_view text, float seconds) {
    Colour to = ParseColour(text);
    return Tweened(Towards({Value{&colour.r, to.r}, Value{&colour.g, to.g}, Value{&colour.b, to.b}, Value{&colour.a, to.a}},
                           seconds, Ease::OutQuad));
}

Tween Node::FadeIn(float seconds) {
    // Asked before the Kill, which would change the answer. A piece that is still leaving turns
    // back from the opacity or size it has reached, a hidden one starts from 0, and one that is
    // simply shown goes on from what it has.
    bool comesBack = leaving.IsLive();
    if (comesBack) leaving.Kill();
    else if (!shown) opacity = 0;
    Show();
    return FadeTo(restOpacity, seconds);
}

Tween Node::FadeOut(float seconds) {
    leaving.Kill();
    // Kept in leaving so that FadeIn can call it off. Once the piece is hidden, its opacity is put
    // back, or a later Show would bring up something invisible.
    leaving = FadeTo(0, seconds).Then([this] {
        Hide();
        opacity = restOpacity;
    });
    return leaving;
}

Tween Node::PopIn(float seconds) {
    Show();
    scale = {0, 0};
    // Given as a Vec2, so each axis goes to its own rest value with its own sign.
    return ScaleTo(restScale, seconds, Ease::OutBack);
}

Tween Node::Vanish(float seconds) {
    LetGo();
    leaving.Kill();
    // Uses the same handle as FadeOut, so a new departure replaces the one under way. The scale is
    // restored after hiding, ready for the next Show.
    leaving = ScaleTo(Vec2{}, seconds, Ease::InBack).Then([this] {
        Hide();
        scale = restScale;
    });
    return leaving;
}

void Node::Appear(float seconds) {
    PopIn();
    // This tween has no values and serves as a clock. It starts along with PopIn, so the time
    // spent growing is part of the seconds.
    visit = Tweened(Towards({}, seconds, Ease::Linear)).Then([this] { Vanish(); });
}

Tween Node::SeatOn(const Node& marker, float seconds) {
    // Input is switched off on a piece that takes its seat, and nothing here switches it on again.
    for (auto& component : components)
        if (component->GetOrder() == Component::Order::Input) component->SetOn(false);
    // The marker's angle in the world is converted to the parent's measure. The turn runs beside
    // the move, and the caller gets only the move.
    TurnTo(parent->World().AngleIn(marker.World().angle), seconds);
    return MoveTo(marker, seconds);
}

Tween Node::GoHome() {
    // MoveTo first kills the old way home, then the new one is stored, which lets a later MoveTo
    // call it off in turn.
    return goingHome = MoveTo(Home(), homeSeconds);
}

// Offsets

Tween Node::Punch(float strength, float seconds) {
    TweenState tween = Stepped(seconds, Ease::Linear, [this, strength](float share) {
        // Three half swings that die away: larger, smaller, larger. With a strength of 0.2 the
        // first peak, at a sixth of the time, is about 1.17.
        float swell = 1 + strength * std::sin(share * 3 * std::numbers::pi_v<float>) * (1 - share);
        // Multiplied into what is there, so that it adds to other offsets instead of replacing
        // them.
        offset.scale = offset.scale * swell;
    });
    tween.isOffset = true;
    return Tweened(std::move(tween));
}

Tween Node::Shake(float strength, float seconds) {
    TweenState tween = Stepped(seconds, Ease::Linear, [this, strength, seconds](float share) {
        // A whole number of half swings brings the sine back to 0 at the end; half a second gives
        // 6.
        float swings = std::round(seconds * 12);
        offset.move.x += strength * std::sin(share * swings * std::numbers::pi_v<float>) * (1 - share);
    });
    tween.isOffset = true;
    return Tweened(std::move(tween));
}

Tween Node::Nudge(Vec2 way, float seconds) {
    TweenState tween = Stepped(seconds, Ease::Linear, [this, way](float share) {
        // Half a sine wave: the full way at half the time, and back to nothing at the end.
        offset.move += way * std::sin(share * std::numbers::pi_v<float>);
    });
    tween.isOffset = true;
    return Tweened(std::move(tween));
}

void Node::KillTweens() {
    scene.tweens.ForEach(*this, [](Tween tween) { tween.Kill(); });
}

void Node::PauseTweens() {
    scene.tweens.ForEach(*this, [](Tween tween) { tween.Pause(); });
}

void Node::ResumeTweens() {
    scene.tweens.ForEach(*this, [](Tween tween) { tween.Pause(false); });
}

void Node::StartPlaying(const std::string& motion, float amount, float seconds) {
    // There is one handle for a motion, so the old one has to be stopped before it is overwritten.
    StopPlaying();
    playing = PlayMotion(*this, motion, amount, seconds);
}

void Node::StopPlaying() {
    playing.Kill();
}
