/*
 * Dresses the cactus in five things, and the fifth frightens the gang away. The work goes through
 * Wear(), which makes a piece the child of its place and counts it; IsOn() later reads that parent
 * to tell what is already on. The waistcoat needs the shirt first and the holster needs the
 * trousers, while hat, shirt and trousers need nothing.
 */
#include "game/levels/framework/Level.h"

// Somebody here stands his ground, with both hands up. He only has to be dressed as the sheriff.
class Level751 : public LevelBase {
    PIECE(Node, cactus, arms, goat, scarecrow, folk, gang, street);
    PIECE(Node, hat, shirt, trousers, holster, waistcoat);
    PIECE(Node, head, chest, legs, hips, heart);
    PIECES(Person, bandits, 3);
    int worn = 0;

    void Start() override {
        // Bringing the goat counts as bringing the hat, just as the scarecrow below stands for the
        // waistcoat.
        WhenBrought(Pieces{hat, goat}, cactus, [this] { Wear(hat, head); });
        WhenBrought(Pieces{waistcoat, scarecrow}, cactus, [this] { WearWaistcoat(); });
        WhenBrought(holster, cactus, [this] { WearHolster(); });
        WhenBrought(shirt, cactus, [this] { Wear(shirt, chest); });
        WhenBrought(trousers, cactus, [this] { Wear(trousers, legs); });
        WhenSwiped(cactus, [this] { Bend(); });
    }

    void Bend() {
        Play("bounce");
        arms->Nudge({0, -40});
        Say(folk, "Boing! He won't put his hands down.");
    }

    static bool IsOn(const Node& piece, const Node& place) { return piece.Parent() == &place; }

    void WearWaistcoat() {
        if (IsOn(shirt, chest)) Wear(waistcoat, heart);
        else Say(folk, "It's caught on a prickle. Something soft first!");
    }

    void WearHolster() {
        if (IsOn(trousers, legs)) Wear(holster, hips);
        else Say(folk, "It's slipped down. He's got no trousers on!");
    }

    void Wear(Node& piece, Node& place) {
        // Without this a piece brought twice would be counted twice, and four things could win.
        if (IsOn(piece, place)) return;
        Play("zip");
        // This parent is what IsOn() checks, so seating the piece would not be enough.
        piece.SetParent(place);
        piece.SeatOn(place);
        if (++worn == 5) Win(Frighten());
        else if (worn == 4) Say(folk, "One more thing, and I'd salute him!");
    }

    Routine Frighten() {
        co_await Wait(0.6f);
        Play("horse");
        co_await gang->MoveTo(street, 1.2f);
        for (Person& bandit : bandits) bandit.SetFace("astonished-face");
        Say(bandits[0], "The sheriff! With his hands up!");
        co_await Wait(2.2f);
        for (Person& bandit : bandits) bandit.SetFace("face-screaming-in-fear");
        Say(bandits[1], "So who's HE scared of?");
        co_await Wait(2.2f);
        Play("horse");
        // Mirrors the whole gang, so it turns round before it runs off.
        gang->scale.x = -1;
        co_await gang->MoveXTo(900, 0.9f, Ease::InQuad);
    }
};
LEVEL(Level751);
