/*
 * Makes a straw of a cardboard tube and has an elephant drink up the water. Bringing the tube to
 * the water or to the elephant starts Drink, which plays everything through to the stranded fish;
 * the other touches just get a reaction.
 */
#include "game/levels/framework/Level.h"

// An elephant with a knot in his trunk drinks through a straw, and this one is a cardboard tube.
class Level773 : public LevelBase {
    PIECE(Node, tube, water, elephant, knot, mouth, letters, fish, leak);
    PIECE(Person, clerk);

    void Start() override {
        Loop("water");
        WhenTaken(tube, [this] { elephant->SetMood("surprised", 1); });
        WhenBrought(tube, Pieces{water, elephant}, [this] { Win(Drink()); });
        WhenSwiped(knot, [this] { Say(elephant, "Don't pull! I'll forget it for good."); });
    }

    Routine Drink() {
        StopSounds();
        tube->SetParent(elephant);
        co_await tube->SeatOn(mouth, 0.4f);
        Loop("drink");
        leak->Hide();
        // Not awaited, so the letters sink during the same three seconds as the water, though less
        // far.
        letters->MoveBy({0, -225}, 3, Ease::Linear);
        co_await water->MoveBy({0, -480}, 3, Ease::Linear);
        StopSounds();
        Play("burp");
        elephant->SetMood("happy");
        clerk->SetFace("star-struck");
        co_await fish->PopIn();
        fish->SetMood("surprised");
        Say(clerk, "All dry! Whose fish is that?");
    }
};
LEVEL(Level773);
