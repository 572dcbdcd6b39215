/*
 * The toastie becomes a bridge when it is stretched to at least 1.4 in x and touches the gap, both
 * at once. Step watches the stretch and swaps the whole toastie for the strings and back, while
 * the condition given to When starts Meet.
 */
#include "game/levels/framework/Level.h"

// Pulled apart, a toastie with extra cheese is long enough for a bridge.
class Level289 : public LevelBase {
    PIECE(Node, toastie, whole, strings, gap, heart);
    PIECE(Person, boy, girl);
    static constexpr float longEnough = 1.4f;

    void Start() override {
        WhenBrought(toastie, gap, [this] { Say(boy, "Too short! But that cheese is stretchy ..."); });
        When([this] { return toastie->scale.x >= longEnough && toastie->Meets(gap); }, [this] { Win(Meet()); });
    }

    void Step() override {
        bool isLong = toastie->scale.x >= longEnough;
        // Has to come before SetShown below: the strings still show the state of the last step, so
        // he speaks only when the limit is crossed, not for as long as it stays long.
        if (isLong && !strings->IsShown()) Say(boy, "What a stretch! I could walk on that.");
        whole->SetShown(!isLong);
        strings->SetShown(isLong);
    }

    Routine Meet() {
        Play("snap");
        toastie->MoveTo(gap, 0.2f);
        Play("steps");
        boy->MoveTo(gap->position + Vec2{-60, 130}, 1);
        // Both walks take one second, so waiting for hers covers his too.
        co_await girl->MoveTo(gap->position + Vec2{60, 130}, 1);
        Play("eat");
        heart->PopIn();
        boy->SetFace("face-savoring-food");
        girl->SetFace("face-savoring-food");
    }
};
LEVEL(Level289);
