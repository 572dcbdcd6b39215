#pragma once
#include "engine/input/Pointers.h"

#include <span>

// One mouse does the work of many fingers. Each is a pointer of its own, and those that it keeps stay down when the
// button is let go. Pressed again, a kept finger moves along; clicked, it ends the keeping.
class Mouse {
public:
    explicit Mouse(Pointers& pointers) : pointers(pointers) {}

    // What the player does with it.
    void Press(Vec2 canvasPoint);
    void Move(Vec2 canvasPoint);
    void Release();

    Vec2 Place() const { return place; }
    bool IsDown() const { return down; }

    void Enter(Scene* opened);                   // a level, or none: only there it can keep anything
    Scene* Level() const { return level; }
    bool Rests() const;                          // on something new in the level, where it was pressed
    const Node* Thing() const;                   // that it was pressed on, if any

    // A menu borrows the mouse: its finger stays where it is until the menu has decided.
    void Lend();
    bool IsLent() const { return lent; }
    bool IsBusy() const { return lent || kept > 0; }
    void Spread(float factor);                   // two fingers around that place, so much farther apart than at first
    void Keep();                                 // from now on every press keeps one more
    void Return();                               // the finger catches up with the mouse, and is lifted if that was let go

    std::span<const Vec2> Kept() const { return {fingers.data(), kept}; }
    void LetGo();                                // of everything

private:
    void Touch(Vec2);
    void MoveFinger(size_t finger, Vec2);
    void Lift(size_t first);                     // and all after it

    Pointers& pointers;
    Scene* level = nullptr;
    std::vector<Vec2> fingers;                   // that are down: the kept ones first
    std::vector<Vec2> way;                       // of the mouse while it is lent
    size_t kept = 0, taken = 0;                  // how many; which one follows the mouse
    Vec2 place, pressed, grip;                   // grip: from the mouse to that finger
    bool down = false, moved = false, inLevel = false, lent = false;
};
