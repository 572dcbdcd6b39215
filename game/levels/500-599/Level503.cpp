/*
 * A sunburnt man gets into a tub by being dragged there or tapped twice, and his stay melts three
 * pieces of ice one after another. Soak seats him, the contact handlers show and hide the steam,
 * and Melt hands Bathe to Win with the last piece. The flashlight changes only the light and the
 * lady's words.
 */
#include "game/levels/framework/Level.h"

// The sunburnt man heats the ice water, if he is left in it.
class Level503 : public LevelBase {
    PIECE(Node, tub, seat, besideHim, flashlight, light, frozenDuck, bubbles, sunbather, steam);
    PIECE(Person, man, lady);
    PIECES(Node, ice, 3);
    static constexpr float heating = 3;
    bool hasSeenIt = false;       // the ice water

    void Start() override {
        man->SetColour("#ff8c78");
        WhenTapped(sunbather, [this] {
            Say(man, sunbather->Meets(tub) ? "Ahhh ..." : "Is that ... ice?");
            // The first tap finds the old value false, and he only flinches; the second finds
            // true, and he goes in.
            if (std::exchange(hasSeenIt, true)) Soak();
            else sunbather->Nudge({-50, 0});
        });
        WhenBrought(sunbather, tub, [this] { Soak(); });
        WhenMeet(sunbather, tub, [this] {
            Play("sizzle");
            steam->PopIn();
        });
        WhenApart(sunbather, tub, [this] { steam->Vanish(); });
        // The pieces go at 1, 2 and 3, as 3 * 2 / 3 is 2 for the middle one. Each handler copies
        // i, because the loop variable is gone when it runs.
        for (int i = 0; i < ice.size(); i++)
            WhenStays(sunbather, tub, heating * float(i + 1) / float(ice.size()), [=, this] { Melt(i); });
        WhenTapped(flashlight, [this] {
            Play("switch");
            light->SetShown(!light->IsShown());
            Say(lady, light->IsShown() ? "Thank you. Now I can see how cold it is." : "Now I can only feel it.");
        });
    }

    void Soak() {
        Play("splash");
        SendHome(tub);
        tub->ToFront();
        sunbather->MoveTo(seat, 0.4f);
    }

    void Melt(int piece) {
        ice[piece].Vanish();
        if (piece == ice.size() - 1) Win(Bathe());
    }

    Routine Bathe() {
        Soak();
        Loop("boil");
        man->SetFace("relieved-face");
        man->ColourTo("#ffd0c4", 1);
        Say(man, "Ahhhhh!");
        co_await Wait(1);
        frozenDuck->ReplaceWith(bubbles);
        Play("duck");
        lady->SetFace("grinning-face");
        co_await lady->JumpTo(besideHim->position, 160, 0.6f);
        Play("splash");
        Say(lady, "Same time tomorrow?");
    }
};
LEVEL(Level503);
