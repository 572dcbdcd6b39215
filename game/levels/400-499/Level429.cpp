/*
 * The cow gives milk until she has been in the cold room, and snow from then on. Snow wins when it
 * reaches the cone or the girl, and milk can be turned into it by bringing it to the cold room. A
 * cone brought to a cold cow does both steps in one.
 */
#include "game/levels/framework/Level.h"

// Milk from a cow in the cold room is ice cream.
class Level429 : public LevelBase {
    PIECE(Node, cow, coldRoom, milk, snow, cone);
    PIECE(Person, girl);
    bool isCold = false;

    void Start() override {
        Play("cry");
        WhenTapped(cow, [this] { GiveMilk(); });
        WhenBrought(cone, cow, [this] { GiveMilk(); if (isCold) Lick(); });
        WhenBrought(cow, coldRoom, [this] { Shiver(); });
        WhenBrought(milk, girl, [this] { Refuse(milk, girl, "That's milk! Waaah!"); });
        WhenBrought(milk, coldRoom, [this] { Freeze(); });
        WhenBrought(snow, cone, [this] { Lick(); });
        WhenBrought(snow, girl, [this] { Lick(); });
    }

    void Shiver() {
        isCold = true;
        Play("cow");
        cow->Shake(8, 1);
        Say(cow, "M-m-m-moo!");
    }

    void GiveMilk() {
        Node& given = isCold ? snow.Get() : milk.Get();
        cow->Nudge({0, 20});
        // While the last helping is still about, she gives no second one and just moos.
        if (given.IsShown()) return void(Play("cow"));
        Play(&given == &snow.Get() ? "sparkle" : "squirt");
        given.SetPlace(cow->Place() + Vec2{-40, -150});
        // The new spot becomes its home as well, so that a later trip home ends beside the cow and
        // not where it lay at the start.
        given.SetHome(given.position);
        given.PopIn();
    }

    void Freeze() {
        Play("sparkle");
        snow->SetPlace(milk->Place());
        milk->ReplaceWith(snow);
    }

    void Lick() {
        Win();
        Play("wow");
        cow->GoHome();
        // The cone may be away from its place just now, so the snow goes to the cone's home.
        snow->MoveTo(cone->Home() + Vec2{0, 62}, 0.3f);
        girl->SetFace("face-savoring-food");
    }
};
LEVEL(Level429);
