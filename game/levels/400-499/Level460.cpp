/*
 * A baited hook goes down and up until one of two soldiers is caught on it. Fish drives its
 * height, dragging the pot moves it sideways, and LateStep fits the line to both. Letting go of a
 * soldier or of the hook leads through Catch to Rise, which wins. Swiping the line hides it for a
 * moment and changes nothing else.
 */
#include "game/levels/framework/Level.h"

#include <cmath>

// They fish the besiegers' sausages out of the pot, and pull up whatever hangs on the hook.
class Level460 : public LevelBase {
    PIECE(Node, pot, hook, line, sausage, top, inside, gate);
    PIECES(Person, soldiers, 2);
    PIECES(Person, guards, 3);
    static constexpr float furthest = 50, overPot = -270;

    void Start() override {
        WhenSwiped(line, [this] { Cut(); });
        WhenDropped(soldiers, [this](Person& soldier) { if (soldier.position.y > overPot) Catch(soldier); });
        WhenDropped(hook, [this] { for (Person& soldier : soldiers) Catch(soldier); });
        Fish();
    }

    // The pot gets stuck in the mud, and the hook comes after it.
    void Step() override {
        float way = pot->position.x - pot->Home().x;
        // Past 50 to either side the pot is set back to the limit and its drag goes off, which
        // also keeps the sound and the words from coming again. At 63 left of home it lands 50
        // left, as copysign keeps the side.
        if (std::abs(way) <= furthest || !pot->Get<Drag>()->IsOn()) return;
        pot->position.x = pot->Home().x + std::copysign(furthest, way);
        SetDraggable(pot, false);
        Play("plop");
        Say(soldiers[0], "It's stuck!");
    }

    void LateStep() override {
        if (IsOver()) return;
        if (pot->IsHeld()) hook->position.x = pot->position.x;
        line->position.x = hook->position.x;
        // The line reaches from its own height down to the hook, so it is measured anew after the
        // hook has moved.
        line->size.y = line->position.y - hook->position.y;
    }

    // Wherever the hook is on its way, it comes to whoever is below it.
    void Catch(Person& soldier) {
        constexpr float reach = 50;
        if (std::abs(soldier.position.x - hook->position.x) < reach) Win(Rise(soldier));
    }

    Routine Fish() {
        while (!IsOver()) {
            co_await hook->MoveYTo(hook->Home().y, 1.2f, Ease::InOutSine);
            sausage->Show();
            co_await Wait(1);
            co_await hook->MoveYTo(top->position.y, 1.2f, Ease::InOutSine);
            sausage->Hide();
            Play("eat");
        }
    }

    Routine Cut() {
        Play("scissors");
        line->Hide();
        Say(guards[1], "We've got plenty more.");
        co_await Wait(1);
        line->FadeIn(0.3f);
    }

    Routine Rise(Person& soldier) {
        // Fish may still be moving the hook, and the soldier is about to hang on it.
        hook->KillTweens();
        soldier.SetPose("hang");
        soldier.SeatOn(hook);
        Play("spin");
        co_await Wait(0.3f);
        line->Hide();
        hook->Hide();
        co_await soldier.MoveTo(top, 1);
        soldier.Hide();
        Play("glass");
        for (Person& guard : guards) guard.SetFace("astonished-face");
        co_await Wait(1);
        Play("door");
        gate->Hide();
        soldier.SetPose("wave");
        soldier.SetFace("face-savoring-food");
        soldier.SetPlace(inside->Place());
        soldier.Show();
        Say(soldier, "Dinner!");
    }
};
LEVEL(Level460);
