/*
 * Puts a house to sleep once it has had four things: two blinds and two helpings of supper, in any
 * order. Shut and Feed share one count, and whichever brings it to four starts Sleep. Until then
 * they give hints that depend on what is still lacking. Metal brought to a roof ends the try
 * through RunAway instead.
 */
#include "game/levels/framework/Level.h"

#include <set>

// Only the mice don't see that it's a cat. It wants its supper before it shuts its eyes.
class Level555 : public LevelBase {
    PIECE(Node, house, door);
    PIECES(Node, windows, 2);
    PIECES(Node, roofs, 2);
    PIECES(Node, blinds, 2);
    PIECES(Node, supper, 2);                     // fish and milk
    PIECES(Node, metal, 2);                      // aerial and weathercock
    PIECES(Node, mice, 3);
    PIECES(Node, slits, 2);
    std::set<Node*> dark;
    int count = 0;

    void Start() override {
        WhenBrought(blinds, windows, [this](Node& blind, Node& window) { Shut(blind, window); });
        WhenBrought(supper, door, [this](Node& food) { Feed(food); });
        WhenBrought(metal, roofs, [this](Node& thing) { Res(RunAway(thing)); });
    }

    void Shut(Node& blind, Node& window) {
        // The set remembers windows by address, and insert reports false for one that is already
        // in it. A second blind on the same window is therefore refused before it can raise the
        // count.
        if (!dark.insert(&window).second) return Refuse(blind, mice[1], "One for each window!");
        blind.SeatOn(window);
        Play("slide");
        // Counted before the test: after two helpings and one blind the count is 3, and this blind
        // makes it 4.
        if (++count == 4) return Win(Sleep());
        // With both helpings gone only light can be the trouble, otherwise the hint points to
        // hunger.
        if (!supper[0].IsShown() && !supper[1].IsShown()) return Say(mice[1], "Now it's only half as bright!");
        Say(house, "Rumble ...");
        Say(mice[1], "The cellar sounds hungry.");
    }

    void Feed(Node& food) {
        Play("eat");
        food.Vanish();
        house->Punch(0.03f);
        if (++count == 4) return void(Win(Sleep()));
        Say(house, "Mrrrm.");
        if (!supper[0].IsShown() && !supper[1].IsShown()) Teach(house, "tap", "Purrr! But it's so bright.");
    }

    Routine Sleep() {
        co_await Wait(0.5f);
        Play("purr");
        for (Node& slit : slits) slit.Hide();
        house->StartPlaying("pulse", 0.02f, 2);
        Say(house, "Purrrrrrr.");
        int seat = 0;
        // The seats lie at -130, 0 and 130 from the middle of the house. Waiting inside the loop
        // makes the mice hop up one after another.
        for (Node& mouse : mice) co_await mouse.JumpTo(house->position + Vec2{-130.f + 130 * float(seat++), 120}, 80, 0.5f);
        for (Node& mouse : mice) mouse.SetMood("asleep");
    }

    Routine RunAway(Node& thing) {
        thing.Vanish();
        Play("cat");
        Say(house, "MIAOW!");
        // The target is its own position, so it jumps on the spot before it bolts.
        co_await house->JumpTo(house->position, 80, 0.4f);
        for (Node& mouse : mice) mouse.SetMood("surprised");
        co_await house->MoveBy({1100, 0}, 0.9f, Ease::InQuad);
    }
};
LEVEL(Level555);
