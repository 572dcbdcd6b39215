/*
 * Cutting the strings wins for one puppet, the one numbered boy, and makes any other fall down in
 * Collapse. Tapping is the way to find him: he nods half a second after the tap and apologises.
 * Once he is cut loose, Remember lets him collapse as well, but too late.
 */
#include "game/levels/framework/Level.h"

// One of them stands on his own feet: his strings hang loose.
class Level368 : public LevelBase {
    PIECES(Person, puppets, 4);
    PIECES(Node, strings, 4);
    PIECE(Node, scissors, sweets);
    PIECE(Person, maker);
    static constexpr int boy = 2;

    void Start() override {
        WhenBrought(scissors, strings, [this](int i) { Cut(i); });
        WhenTapped(puppets, [this](int i) { Nod(i); });
    }

    void Nod(int puppet) {
        // Nod has returned long before the half second is over, so the lambda keeps its own copy
        // of the number.
        After(puppet == boy ? 0.5f : 0, [this, puppet] {
            Play("knock");
            puppets[puppet].Nudge({0, -12});
            if (puppet == boy) Say(puppets[boy], "Clack! Sorry, late again.");
        });
    }

    void Cut(int puppet) {
        Play("scissors");
        strings[puppet].MoveBy({0, -175}, 1);
        strings[puppet].FadeOut(1);
        if (puppet == boy) Win(Remember());
        else Collapse(puppets[puppet]);
    }

    void Collapse(Person& puppet) {
        Play("fall");
        puppet.SetPose("lie");
        puppet.SetFace("knocked-out-face");
        puppet.MoveBy({0, -110}, 0.3f, Ease::InQuad);
        maker->SetFace("face-exhaling", 2);
    }

    // A puppet would have fallen over by now.
    Routine Remember() {
        puppets[boy].SetFace("flushed-face");
        maker->SetFace("astonished-face");
        co_await Wait(1.5f);
        Say(puppets[boy], "Oh! Er ... clack.");
        co_await Wait(0.7f);
        // He has stood without strings for 1.5 + 0.7 = 2.2 seconds by now, and falls in the same
        // way as the others, with the maker's sigh.
        Collapse(puppets[boy]);
        co_await Wait(0.4f);
        Play("plop");
        sweets->PopIn();
    }
};
LEVEL(Level368);
