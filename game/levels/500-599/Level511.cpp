/*
 * He snores and she kicks in turns, which costs both of them their Zs, and the player has to bring
 * her one of his before that ends. Quarrel starts by itself and hands CountSheep to Res when its
 * turns are used up; a Z brought to the lady or the air hands FallAsleep to Win. Swiping the man
 * only turns him over and changes his words.
 */
#include "game/levels/framework/Level.h"

// He has sleep enough for two: one Z of his makes up for all that his snoring costs her.
class Level511 : public LevelBase {
    PIECES(Node, his, 3);
    PIECES(Node, hers, 3);
    PIECE(Node, upperBed, pillow, air, mouth, burst);
    PIECE(Person, man, lady);
    static constexpr float pause = 1.5f;

    void Start() override {
        WhenBrought(his, Pieces{lady, air}, [&, this](Node& z) { Win(FallAsleep(z)); });
        WhenSwiped(man, [this] { TurnOver(); });
        Quarrel();
    }

    Routine Quarrel() {
        co_await Wait(reading);
        // Turns 0, 2 and 4 burst hers[0], hers[1] and hers[2]; 1 and 3 are kicks and burst at most
        // two of his three.
        for (int turn = 0; turn < 5 && !IsOver(); turn++) {
            turn % 2 ? Kick() : Snore(hers[turn / 2]);
            co_await Wait(pause);
        }
        Res(CountSheep());
    }

    void Snore(Node& hersToBurst) {
        Play("snore");
        Say(man, man->scale.x > 0 ? "SNRRRK!" : "KRRRNS!");
        Burst(hersToBurst);
    }

    void Kick() {
        Play("hit");
        lady->Nudge({0, 20}, 0.3f);
        upperBed->Nudge({0, 24}, 0.3f);
        // A Z in the player's hand is spared, and the return ends the kick after one burst.
        for (Node& z : his)
            if (z.IsShown() && !z.IsHeld()) return Burst(z);
    }

    Routine CountSheep() {
        lady->SetFace("face-with-spiral-eyes");
        Say(lady, "998 sheep ... 999 sheep ...");
        co_await Wait(1);
    }

    void Burst(Node& z) {
        Play("pop");
        z.Hide();
        burst->SetPlace(z.Place());
        burst->Appear(0.5f);
    }

    void TurnOver() {
        man->ScaleTo(Vec2{-man->scale.x, 1}, 0.4f);
        Play("snore");
        // The other way round to Snore: turning from 1 to -1, he says what Snore says at -1.
        Say(man, man->scale.x > 0 ? "KRRRNS!" : "SNRRRK!");
    }

    Routine FallAsleep(Node& z) {
        // Her first Z must be gone before his takes its place.
        if (hers[0].IsShown()) {
            Snore(hers[0]);
            co_await Wait(0.8f);
        }
        co_await z.MoveTo(hers[0], 0.4f);
        z.ReplaceWith(hers[0]);
        lady->SetFace("smiling-face-with-smiling-eyes");
        Say(lady, "SNRRRRRK!");
        for (Node& one : his) {
            if (!one.IsShown()) continue;
            co_await Wait(0.8f);
            Play("snore");
            Burst(one);
        }
        mouth->Hide();
        man->SetFace("flushed-face");
        co_await Wait(1);
    }
};
LEVEL(Level511);
