/*
 * Turns the name of a motion into an endless tween that shifts, turns, scales or fades a piece
 * through its offset and leaves its own values alone. In each frame the function from the table
 * gets the share of the present round and adds to the offset or multiplies into it, so several
 * motions on one piece combine. This relies on Tweens::Step clearing the offset first.
 */
#include "engine/tween/Plays.h"

#include "engine/scene/Scene.h"

#include <map>
#include <numbers>

using Motion = void (*)(Node::Offset&, float amount, float share);

static float Wave(float share) {
    return std::sin(share * 2 * std::numbers::pi_v<float>);
}

// "blink" with amount 0.2 starts at opacity 0.6, is down to 0.2 after a quarter and back at 1
// after three quarters.
static const std::map<std::string, Motion> motions = {
    {"bob", [](Node::Offset& offset, float amount, float share) { offset.move.y += amount * Wave(share); }},
    {"shake", [](Node::Offset& offset, float amount, float share) { offset.move.x += amount * Wave(share); }},
    {"sway", [](Node::Offset& offset, float amount, float share) { offset.turn += amount * Wave(share); }},
    {"pulse", [](Node::Offset& offset, float amount, float share) { offset.scale = offset.scale * (1 + amount * Wave(share)); }},
    {"spin", [](Node::Offset& offset, float amount, float share) { offset.turn += amount * 360 * share; }},
    {"drift", [](Node::Offset& offset, float amount, float share) {
        offset.move.x += amount * share;
        // Nothing is seen at either end, which hides the jump back when the share wraps to 0.
        offset.opacity *= std::sin(share * std::numbers::pi_v<float>);
    }},
    {"blink", [](Node::Offset& offset, float amount, float share) { offset.opacity *= 1 - (1 - amount) * (1 + Wave(share)) / 2; }},
};

Tween PlayMotion(Node& node, const std::string& name, float amount, float seconds) {
    auto motion = motions.find(name);
    if (motion == motions.end()) throw std::runtime_error("there is no motion " + name);
    TweenState tween;
    tween.node = &node;
    tween.seconds = seconds;
    tween.ease = Ease::Linear;
    tween.repeat = TweenState::Repeat::Again;
    // Without this the offset would not be cleared, and the amounts would pile up from frame to
    // frame.
    tween.isOffset = true;
    tween.step = [&node, move = motion->second, amount](float share) { move(node.offset, amount, share); };
    return node.scene.tweens.Add(std::move(tween));
}
