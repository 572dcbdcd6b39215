/*
 * Turns one mouse into several pointers: finger n in the list is the pointer whose id is that of
 * the mouse minus n. Press picks the finger that follows, Move drags it, and Release keeps or
 * lifts it. While the mouse is lent, Move only records the way and Release lifts nothing, until
 * Keep, Return or LetGo ends the loan.
 */
#include "game/pc/Mouse.h"

#include "engine/scene/Scene.h"

#include <algorithm>

static constexpr float jitter = 12;      // a hand that rests moves this far
static constexpr float reach = 60;       // from a kept finger to the press that takes it again

static int IdOf(size_t finger) {
    return Pointers::mouse - int(finger);
}

void Mouse::Press(Vec2 at) {
    place = pressed = at;
    down = true;
    moved = false;
    inLevel = level && pointers.Reaches(*level, at);
    auto near = std::ranges::min_element(fingers, {}, [&](Vec2 finger) { return Distance(finger, at); });
    bool again = inLevel && near != fingers.end() && Distance(*near, at) < reach;
    taken = again ? size_t(near - fingers.begin()) : fingers.size();
    if (!again) Touch(at);
    // A kept finger taken 20 beside its middle stays 20 beside the mouse; for a new one this is
    // zero.
    grip = fingers[taken] - at;
}

void Mouse::Move(Vec2 at) {
    place = at;
    // Once set it stays until the next press, so coming back to the start doesn't make a click.
    moved = moved || Distance(at, pressed) > jitter;
    if (lent) way.push_back(at);
    else if (down && taken < fingers.size()) MoveFinger(taken, at + grip);
}

void Mouse::Release() {
    down = false;
    if (lent) return;
    if (taken < kept && !moved) LetGo();
    else if (kept > 0 && inLevel) kept = fingers.size();
    else Lift(kept);
}

void Mouse::Enter(Scene* opened) {
    LetGo();
    level = opened;
}

bool Mouse::Rests() const {
    return down && inLevel && !moved && !lent && kept == 0;
}

const Node* Mouse::Thing() const {
    for (auto& pointer : pointers.All())
        if (pointer->id == IdOf(taken)) return pointer->pressed;
    return nullptr;
}

void Mouse::Lend() {
    lent = true;
    way.clear();
}

void Mouse::Spread(float factor) {
    constexpr Vec2 side{5, 0};
    // The first call only adds the second finger, 10 apart; a factor of 8 later makes that 80.
    if (taken + 1 == fingers.size()) {
        MoveFinger(taken, pressed - side);
        return Touch(pressed + side);            // they part from the next frame on
    }
    MoveFinger(taken, pressed - side * factor);
    MoveFinger(taken + 1, pressed + side * factor);
}

void Mouse::Keep() {
    lent = false;
    Lift(taken + 1);
    kept = fingers.size();
}

void Mouse::Return() {
    lent = false;
    bool pinched = fingers.size() > taken + 1;
    if (inLevel && !pinched)
        for (Vec2 at : way) MoveFinger(taken, at);
    if (!down) Lift(kept);
}

// The last one first: what was clicked while others were held counts as such.
void Mouse::LetGo() {
    kept = 0;
    lent = false;
    Lift(0);
}

void Mouse::Touch(Vec2 at) {
    pointers.Press(IdOf(fingers.size()), at);
    fingers.push_back(at);
}

void Mouse::MoveFinger(size_t finger, Vec2 to) {
    fingers[finger] = to;
    pointers.Move(IdOf(finger), to);
}

void Mouse::Lift(size_t first) {
    while (fingers.size() > first) {
        // After the pop the size is the index of the finger that went, and so gives its id.
        fingers.pop_back();
        pointers.Release(IdOf(fingers.size()));
    }
}
