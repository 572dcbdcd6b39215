/*
 * Lets the player hatch the ice in three steps: ice to the rope, goose onto either of them, then a
 * tap. liesStill is set once the ice hangs in the rope and decides whether the goose hatches,
 * rolls off or only complains. shakes is set at the end of Hatch and turns a tap on the ice from a
 * mumble into the win.
 */
#include "game/levels/framework/Level.h"

// A goose sits on anything that lies still, and hatches it.
class Level630 : public LevelBase {
    PIECE(Node, ice, front, goose, rope, ropeFront, drops);
    PIECE(Person, captain);
    static constexpr float incubation = 2;
    bool liesStill = false, shakes = false;

    void Start() override {
        WhenBrought(ice, rope, [this] { Settle(); });
        WhenBrought(goose, rope, [this] { if (liesStill) Hatch(); else Try(); });
        WhenBrought(goose, ice, [this] { if (liesStill) Hatch(); else Roll(); });
        WhenTapped(ice, [this] { if (shakes) Win(Emerge()); else Say(ice, "Mmpf!"); });
    }

    void Settle() {
        liesStill = true;
        Play("plop");
        SetDraggable(rope, false);
        SetDraggable(ice, false);
        ice->SetParent(rope);
        // Keeps the front of the rope above the ice, which has just become a child of the rope.
        ropeFront->ToFront();
        ice->MoveTo({0, 118}, 0.25f);
    }

    void Try() {
        Say(goose, "Nice nest. But where's the egg?");
        SendHome(goose);
    }

    Vec2 Top() { return ice->Place() + Vec2{0, 175}; }

    Routine Roll() {
        Lock lock(goose, ice);
        Play("roll");
        co_await goose->MoveTo(Top(), 0.2f);
        ice->TurnBy(360, 1);
        // Not awaited, so the ice rolls off and finds its own way home while the goose is still
        // falling.
        ice->MoveBy({-140, 0}, 0.5f).Then([this] { ice->GoHome(); });
        Say(goose, "Honk!");
        co_await goose->MoveBy({0, -250}, 0.4f, Ease::InQuad);
        co_await goose->GoHome();
    }

    Routine Hatch() {
        Lock lock(goose, ice);
        Play("duck");
        co_await goose->MoveTo(Top(), 0.25f);
        goose->SetMood("asleep", incubation);
        drops->Show();
        front->FadeTo(0.5f, incubation);
        // The goose's sleep and the fading of the front last the same two seconds, so all three
        // end together.
        co_await Wait(incubation);
        co_await goose->GoHome();
        shakes = true;
        Repeat("crack", 1);
        ice->StartPlaying("shake", 14, 0.28f);
    }

    Routine Emerge() {
        StopSounds();
        Play("glass");
        captain->SetParent(rope);
        ropeFront->ToFront();
        ice->Hide();
        co_await captain->MoveBy({0, 30}, 0.4f);
        captain->SetFace("pleading-face");
        captain->SetPose("reach");
        co_await goose->JumpTo(rope->Place() + Vec2{130, 90}, 100, 0.6f);
        Say(captain, "Mummy?");
        goose->SetMood("in love");
    }
};
LEVEL(Level630);
