/*
 * Nine people stroll about at random, each inside an area of their own, and the player taps five
 * of them. Taps are collected in order; the fifth one triggers the comparison with the wanted
 * order, and a mismatch clears the numbers and brings the photo back for another try.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

// Clothes change, people don't: look for what the children do, not for what they wear.
class Level406 : public LevelBase {
    PIECES(Person, people, 9);
    PIECES(Node, areas, 9);
    PIECES(Node, numbers, 5);
    PIECE(Node, photo, flash);
    PIECE(Person, photographer);
    const std::vector<int> order = {7, 3, 6, 0, 8};
    Numbering tapped{numbers};

    void Start() override {
        for (int i = 0; i < people.size(); i++) {
            WhenTapped(people[i], [this, i] { Call(i); });
            Wander(i);
        }
    }

    Routine Wander(int i) {
        while (!IsOver()) co_await people[i].MoveTo(RandomPoint(areas[i]), Random(5, 8));
    }

    void Call(int who) {
        // Blocks a sixth tap in the half second before the comparison, and after a mismatch until
        // the numbers are cleared.
        if (tapped.Order().size() == order.size()) return;
        Play("snap");
        if (!tapped.Add(who, areas[who])) return;
        photo->Hide();                       // from here on it's a matter of memory
        if (tapped.Order().size() == order.size()) After(0.5f, [this] { Compare(); });
    }

    void Compare() {
        Play("camera");
        flash->Appear(0.4f);
        // The sequence counts too: 7, 3, 6, 8, 0 has the right people and still fails.
        if (tapped.Order() == order) {
            Win(1.6f);
            photo->PopIn();
            return Say(photographer, "Same picture! Just more wrinkles.");
        }
        Say(photographer, "Who are these nice people?");
        Wrong([this] {
            tapped.Clear();
            photo->PopIn();
        });
    }
};
LEVEL(Level406);
