#include "game/levels/framework/Level.h"

// The wind comes from the windmills, but the millers sleep on their sails.
class Level272 : public LevelBase {
    PIECES(Node, mills, 2);
    PIECES(Node, sails, 2);
    PIECES(Node, hammocks, 2);
    PIECES(Node, knots, 2);              // round the sails
    PIECE(Node, kite);
    PIECE(Person, girl);

    void Start() override {
        Repeat("snore", 2.5f);
        for (int i = 0; i < mills.size(); i++) {
            WhenTapped(mills[i], [this, i] { Tug(i); });
            WhenTapped(knots[i], [this, i] { Untie(i); });
            WhenApart(hammocks[i], mills[i], [this, i] { knots[i].Hide(); });
        }
    }

    // One sees what hangs on it.
    void Tug(int mill) {
        Play("wind");
        if (sails[mill].playing.IsLive()) return;
        sails[mill].Shake(14);
        hammocks[mill].Nudge({0, 30});
        Say(hammocks[mill], "Hey! My bed!");
    }

    void Untie(int hammock) {
        Play("fall");
        knots[hammock].Hide();
        hammocks[hammock].MoveBy({0, -200}, 0.6f, Ease::OutBounce);
        Say(hammocks[hammock], "Bump. Chrrr ...");
    }

    void Step() override {
        if (IsOver()) return;
        int turning = 0;
        for (int i = 0; i < mills.size(); i++) {
            bool free = !hammocks[0].Meets(mills[i]) && !hammocks[1].Meets(mills[i]);
            turning += free;
            if (free == sails[i].playing.IsLive()) continue;
            if (free) sails[i].StartPlaying("spin", -1, 0.5f);
            else sails[i].StopPlaying();
            kite->MoveYTo(kite->Home().y + (free ? 70 : 0), 0.6f);
        }
        if (turning == mills.size() && !hammocks[0].IsHeld() && !hammocks[1].IsHeld()) Win(Blow());
    }

    Routine Blow() {
        StopSounds();
        Play("wind");
        girl->SetPose("hang");
        girl->SetFace("star-struck");
        kite->MoveTo({60, 330}, 1.2f);
        co_await Wait(0.8f);
        girl->MoveBy({30, 330}, 1.5f);
    }
};
LEVEL(Level272);
