/*
 * The balloon brought to the robber fills his cheeks, and whether the cheeks are shown decides
 * what happens when the safe is brought to him. Without them the safe goes home a little wider;
 * with them Puff wins, running Swell and then Burst. Pulling the safe larger by hand is just a
 * hint, undone by Shrink.
 */
#include "game/levels/framework/Level.h"

// Blowing a safe up needs no dynamite, only a lot of air.
class Level893 : public LevelBase {
    PIECE(Node, balloon, safe, ball, cheeks, ceiling);
    PIECE(Person, robber, lady);
    PIECES(Node, coins, 8);
    static constexpr float stretched = 1.2f;

    void Start() override {
        WhenBrought(balloon, robber, [this] { BreatheIn(); });
        WhenBrought(safe, robber, [this] { Blow(); });
        WhenTapped(robber, [this] { Say(robber, cheeks->IsShown() ? "Mmmpf! Mmmpf?" : "It's soaked! And the boss is waiting."); });
        // Blow leaves the safe at 1.15, under the limit of 1.2, so its own swelling doesn't count
        // as a pull. A safe pulled to 1.3 springs back to 1.
        WhenHandsOff([this] { if (safe->scale.x > stretched) Shrink(); });
    }

    // Two fingers have pulled it larger.
    void Shrink() {
        Play("slide");
        safe->ScaleTo(1, 0.5f);
        Say(robber, "It stretches! Now all it needs is air.");
    }

    void BreatheIn() {
        Play("swallow");
        balloon->Vanish();
        cheeks->PopIn();
        Say(robber, "Mmmpf!");
    }

    void Blow() {
        if (cheeks->IsShown()) return Win(Puff());
        Play("wind");
        SendHome(safe);
        safe->ScaleTo({1.15f, 1}, 0.4f);
        Say(robber, "Pfff! It's growing! But I need more air!");
    }

    Routine Puff() {
        Say(robber, "PFFFFF!");
        robber->GoHome();
        // Reckoned from his home and not from where he stands, because GoHome isn't awaited and he
        // may still be on his way.
        co_await Swell(robber->Home() + Vec2{190, 70});
        cheeks->Vanish();
        co_await Burst();
    }

    Routine Swell(Vec2 place) {
        Play("wind");
        ball->position = place;
        safe->ReplaceWith(ball);
        co_await ball->ScaleTo(1.5f, 1.4f);
    }

    Routine Burst() {
        co_await ball->MoveTo(ceiling, 1, Ease::InOutSine);
        Play("pop");
        ball->Vanish(0.1f);
        for (Node& coin : coins) {
            coin.PopIn(0.1f);
            coin.MoveBy({0, -720}, 0.9f, Ease::InQuad);
        }
        // Shorter than the coins' 0.9 s fall, so the faces change while they are still dropping.
        co_await Wait(0.7f);
        Play("coin");
        Play("kiss");
        lady->SetFace("face-blowing-a-kiss");
        robber->SetFace("smiling-face-with-heart-eyes");
    }
};
LEVEL(Level893);
