/*
 * Five robots can be moved about, and the one that is human has to be brought to the toilet.
 * Charge and Enter let the others give themselves away by their answers, and his differs at the
 * plug.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// Robots never have to go. The one with its legs crossed does.
class Level351 : public LevelBase {
    PIECES(Node, items, 5);
    PIECE(Node, toilet, plug, tin);
    PIECE(Person, spy);
    static constexpr int human = 2;

    void Start() override {
        // The callback is empty because no order of the five is asked for.
        SwapPlaces("items", [] {}).whenLetGo = true;
        WhenBrought(items, plug, [this](int i) { Charge(i); });
        WhenBrought(items, toilet, [this](int i) { Enter(i); });
    }

    void Charge(int i) {
        Play("electric");
        items[i].Shake(8);
        Say(items[i], i == human ? "Ouch! I mean, lovely!" : "Bzzzz! Lovely!");
    }

    void Enter(int i) {
        if (i == human) return Win(Reveal());
        Play("robot");
        Say(items[i], "What is this room for?");
    }

    Routine Reveal() {
        Play("steps");
        // The robot disappears, and after the pause the spy and his tin are shown in its stead.
        items[human].Vanish(0.3f);
        co_await Wait(0.6f);
        Play("water");
        spy->Show();
        tin->Show();
        co_await Wait(0.5f);
        Say(spy, "Aaah!");
    }
};
LEVEL(Level351);
