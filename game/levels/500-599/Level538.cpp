/*
 * Covers two statues with a leaf each. A leaf may be brought singly or inside the sandwich, in
 * which case Slip picks one, and Dress does the rest for both ways. A statue's collider doubles as
 * the mark that it is still bare. The second one dressed wins with Leave.
 */
#include "game/levels/framework/Level.h"

// Statues wear a leaf. There are two in the guard's sandwich.
class Level538 : public LevelBase {
    PIECES(Node, statues, 2);
    PIECES(Node, blushes, 4);                    // two for each
    PIECES(Node, waists, 2);
    PIECES(Node, leaves, 2);
    PIECES(Person, ladies, 2);
    PIECE(Node, sandwich, cap);
    PIECE(Person, guard);
    int dressed = 0;

    void Start() override {
        for (int statue = 0; statue < statues.size(); statue++) {
            WhenBrought(leaves, statues[statue], [this, statue](Node& leaf) { Dress(leaf, statue); });
            WhenBrought(sandwich, statues[statue], [this, statue] { Slip(statue); });
            WhenBrought(cap, statues[statue], [this, statue] { Refuse(cap, statues[statue], "It's not my head I'm worried about."); });
        }
    }

    // The whole sandwich is brought, and a leaf stays.
    void Slip(int statue) {
        SendHome(sandwich);
        // A leaf in use no longer has the sandwich as its parent, so the search finds one that is
        // still inside. With none left, the sandwich has simply gone home.
        for (Node& leaf : leaves)
            if (leaf.Parent() == &sandwich.Get()) return Dress(leaf, statue);
    }

    void Dress(Node& leaf, int statue) {
        if (!statues[statue].Get<Collider>()->IsOn()) return SendHome(leaf);
        statues[statue].Get<Collider>()->SetOn(false);
        Play("pop");
        // Out of the sandwich first, or the leaf would travel along with it.
        leaf.SetParent(GetNode());
        leaf.SeatOn(waists[statue]);
        blushes[2 * statue].FadeOut(0.5f);
        blushes[2 * statue + 1].FadeOut(0.5f);
        if (++dressed == statues.size()) return Win(Leave());
        Say(ladies[statue], "Oh. Well, there's still the other one.");
        // 1 - statue is the other lady: lady 0 goes to 90 left of lady 1, lady 1 to 90 right of
        // lady 0.
        ladies[statue].MoveTo(ladies[1 - statue].position + Vec2{statue ? 90.f : -90.f, -40}, 1);
    }

    Routine Leave() {
        co_await Wait(0.5f);
        for (Person& lady : ladies) lady.SetFace("unamused-face");
        Say(ladies[0], "Salad.");
        co_await Wait(1.2f);
        Play("steps");
        for (Person& lady : ladies) lady.MoveBy({-900, 0}, 2.2f, Ease::InQuad);
        co_await Wait(1);
        Play("eat");
        Say(guard, "Hm. Something's missing.");
    }
};
LEVEL(Level538);
