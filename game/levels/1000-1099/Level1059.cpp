/*
 * A cactus or hook that passes the bubble bursts it, and where the tub stands at that moment
 * decides the level. Prick picks Splash or Faint by IsTubBelow, and both first await the fall that
 * Pop starts.
 */
#include "game/levels/framework/Level.h"

// The fish of his dreams needs water below it before anything sharp bursts the bubble.
class Level1059 : public LevelBase {
    PIECE(Node, gnome, bubble, fish, cactus, hook, tub, lawn);
    static constexpr float fall = 0.6f, rim = 95;

    void Start() override {
        WhenPasses(Pieces{cactus, hook}, bubble, [&, this](Node& spike) { Prick(spike); });
        WhenDropped(tub, [this] { if (IsTubBelow()) Say(fish, "Yes! Leave it there!"); });
    }

    // A tub 200 wide at x = 300 catches a fish between 200 and 400, the edges excluded.
    bool IsTubBelow() const { return std::abs(tub->Place().x - fish->Place().x) < tub->size.x / 2; }

    void Prick(Node& spike) {
        SendHome(spike);
        IsTubBelow() ? Win(Splash()) : Res(Faint());
    }

    Tween Pop() {
        Play("pop");
        fish->StopPlaying();
        // The fish leaves its parent before the bubble vanishes, so that it can fall by itself.
        fish->SetParent(GetNode());
        fish->SetIndex(tub->Index());
        bubble->Vanish(0.15f);
        // Over a tub at y = -300 the fall ends at -300 + 95 = -205, otherwise at the lawn. The
        // tween is returned so that the caller can await the landing.
        return fish->MoveYTo(IsTubBelow() ? tub->position.y + rim : lawn->position.y, fall, Ease::InQuad);
    }

    Routine Splash() {
        co_await Pop();
        Play("splash");
        tub->Punch(0.1f);
        fish->Nudge({0, 50});
        gnome->SetMood("surprised");
        Say(gnome, "A fish! A real one!");
        co_await Wait(1.5f);
        Play("fall");
        gnome->TurnTo(75, 0.5f);
        co_await gnome->MoveBy({-20, -70}, 0.5f, Ease::InQuad);
    }

    Routine Faint() {
        co_await Pop();
        Play("hit");
        fish->TurnTo(180, 0.3f);
        fish->SetMood("dizzy");
        Say(gnome, "Only a dream ...");
        co_await Wait(1);
    }
};
LEVEL(Level1059);
