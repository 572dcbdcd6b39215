/*
 * Counts sugar lumps brought to the cup or the referee until the third one wins. Sweeten() raises
 * the tea a step per lump and picks the reply from the new count. Shaking runs Spill(), which
 * leaves the count alone, so it neither helps nor harms.
 */
#include "game/levels/framework/Level.h"

// A cup can be filled with sugar, too, and the coach's whole defence is made of it.
class Level740 : public LevelBase {
    PIECE(Node, cup, tea);
    PIECE(Person, referee, coach);
    PIECES(Node, lumps, 3);
    static constexpr float rise = 0.34f;          // a share of half a cup
    bool dissolved[3] = {};
    int sugar = 0;

    void Start() override {
        // The flag lets a lump count once, even if it is brought again before it has vanished.
        WhenBrought(lumps, Pieces{cup, referee}, [this](int lump) { if (!std::exchange(dissolved[lump], true)) Sweeten(lumps[lump]); });
        WhenShaken([this] { Spill(); });
    }

    void Spill() {
        Play("splash");
        cup->Nudge({20, 10});
        Say(referee, "Now it's full on the left!");
    }

    void Sweeten(Node& lump) {
        Play("plop");
        lump.SetTouchable(false);
        lump.MoveTo(cup, 0.2f);
        lump.Vanish(0.4f);
        // The count goes up inside this call, so the tests below see the new value. The scale runs
        // 1.34, 1.68, 2.02.
        tea->ScaleTo({1, 1 + rise * float(++sugar)}, 0.5f);
        if (sugar == lumps.size()) Win(Whistle());
        else if (sugar == 1) Say(coach, "Oi! That was our left back!");
        else Say(referee, "It's rising!");
    }

    Routine Whistle() {
        referee->SetFace("star-struck");
        Say(referee, "Full!");
        co_await Wait(1.6f);
        Play("whistle");
        Say(referee, "Full time!");
        coach->SetFace("astonished-face");
        co_await Wait(1);
        coach->MoveXTo(700, 1.2f, Ease::InQuad);
    }
};
LEVEL(Level740);
