/*
 * Fills three men's cups, in halves of coffee or milk, with what their lips show they drank. Serve
 * checks a jug against what the man still lacks: a wrong one goes to Spit and Res, a right one to
 * Pour. When the third cup is full, Pour wins with Drink.
 */
#include "game/levels/framework/Level.h"

// What they drank is still on their lips: dark, light brown, white.
class Level1030 : public LevelBase {
    PIECE(Node, coffee, milk);
    PIECES(Node, places, 3);             // a man and his cup
    PIECES(Person, men, 3);
    PIECES(Node, lips, 3);
    PIECES(Node, lower, 3);
    PIECES(Node, upper, 3);
    // By man: the first takes two halves of coffee, the second one of each, the third two of milk.
    static constexpr int wanted[] = {0, 1, 2};           // halves of milk
    int halves[3] = {}, milky[3] = {};
    int full = 0;

    void Start() override {
        for (int i = 0; i < places.size(); i++) {
            WhenBrought(coffee, places[i], [this, i] { Serve(coffee, i, false); });
            WhenBrought(milk, places[i], [this, i] { Serve(milk, i, true); });
        }
    }

    Routine Serve(Node& jug, int who, bool white) {
        if (halves[who] == 2) co_return Say(men[who], "It's full, thank you.");
        // Has he had his share of this drink? Coffee so far is halves less milky, and its share is
        // 2 less wanted. The second man, after one coffee, has 1 of 1 and spits out another; the
        // first has 0 of 0 milk and refuses it at once.
        if (white ? milky[who] == wanted[who] : halves[who] - milky[who] == 2 - wanted[who]) co_return Spit(who, white);
        Pour(who, white);
        co_await Wait(0.8f);
        // Holding the jug there fills an unmixed cup without a second visit. The mixed one needs
        // the other jug, so it's left out.
        if (wanted[who] != 1 && halves[who] == 1 && jug.IsHeld() && jug.Meets(places[who])) Pour(who, white);
        else if (halves[who] == 1) Say(men[who], "Mmm! Where's the other half?");
    }

    void Pour(int who, bool white) {
        Play("pour");
        // Tests the count from before this pour: 0 gives the lower half, 1 the upper.
        Node& half = halves[who]++ ? upper[who] : lower[who];
        milky[who] += white;
        half.SetColour(white ? "#ffffff" : "#5f3a24");
        half.FadeIn(0.5f);
        if (halves[who] < 2) return;
        // Only a full mixed cup blends; until then its half keeps the colour of what was poured.
        if (wanted[who] == 1) for (Node* part : {&lower[who], &upper[who]}) part->ColourTo("#c9986a", 0.6f);
        men[who].SetFace("smiling-face");
        // Serve turns away full cups, so a man gets here once and full counts men.
        if (++full == men.size()) Win(Drink());
    }

    void Spit(int who, bool white) {
        men[who].SetFace("confounded-face");
        if (wanted[who] == 1) Say(men[who], white ? "It was darker than that!" : "It was lighter than that!");
        else Say(men[who], white ? "And who's this for, the cat?" : "Crikey! My beard's standing on end!");
        Res();
    }

    Routine Drink() {
        co_await Wait(1);
        for (int i = 0; i < men.size(); i++) {
            Play("drink");
            men[i].SetFace("face-savoring-food");
            upper[i].FadeOut(0.3f);
            // Takes twice as long as the upper half, so the cup empties from the top.
            lower[i].FadeOut(0.6f);
            lips[i].FadeOut(0.6f);
            co_await Wait(0.5f);
        }
        Say(men[1], "Aaah! Same again, please!");
    }
};
LEVEL(Level1030);
