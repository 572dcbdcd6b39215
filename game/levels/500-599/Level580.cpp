/*
 * Paints five pigs until each has the colour of its feeling. A tap takes the next colour and a pot
 * brings its own, and both end in Paint, which stores the colour, lets the pig react and compares
 * the two lists.
 */
#include "game/levels/framework/Level.h"

// Each pig has the colour of how it feels: seasick, frozen, sunburnt, muddy, and ashamed.
class Level580 : public LevelBase {
    PIECES(Node, pigs, 5);
    PIECES(Node, pots, 4);
    PIECES(Node, visitors, 4);
    PIECE(Person, girl);
    VALUE(std::vector<std::string>, paints);
    VALUE(std::vector<std::string>, protests);
    static constexpr int red = 0, green = 1, blue = 2, brown = 3, unpainted = -1;
    const std::vector<int> feelings = {green, blue, red, brown, red};
    std::vector<int> colours = std::vector(5, unpainted);

    void Start() override {
        for (int pig = 0; pig < pigs.size(); pig++) {
            // An unpainted pig starts with red, as (-1 + 1) % 4 = 0; after brown, (3 + 1) % 4
            // leads back to red.
            WhenTapped(pigs[pig], [this, pig] { Paint(pig, (colours[pig] + 1) % pots.size()); });
            WhenBrought(pots, pigs[pig], [this, pig](int pot) {
                SendHome(pots[pot]);
                Paint(pig, pot);
            });
        }
    }

    void Paint(int pig, int colour) {
        Play("brush");
        colours[pig] = colour;
        pigs[pig].SetColour(paints[colour]);
        if (colour == feelings[pig]) {
            Play("pig");
            pigs[pig].Nudge({0, -14});
        } else {
            // The protest depends on the colour, not on the pig.
            Say(pigs[pig], protests[colour]);
        }
        // Vectors are equal when each element is. Unpainted is -1, which is no feeling, so a pig
        // without paint holds up the win.
        if (colours == feelings) Win(Exhibit());
    }

    Routine Exhibit() {
        co_await Wait(0.6f);
        girl->SetPose("cheer");
        for (Node& pot : pots) pot.Vanish();
        for (Node& visitor : visitors) {
            Play("pig");
            visitor.PopIn();
            co_await Wait(0.25f);
        }
        // The last visitor to appear speaks, when the loop is through.
        Say(visitors[3], "Is that me?");
    }
};
LEVEL(Level580);
