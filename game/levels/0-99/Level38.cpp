/*
 * Each press on a shoe looks at the other one: if that is held, Dance wins, otherwise Stand
 * begins. Stand gives the second finger a quarter of a second before it counts the press as wrong.
 */
#include "game/levels/framework/Level.h"

// Two fingers make good legs.
class Level38 : public LevelBase {
    PIECES(Node, shoes, 2);
    PIECE(Node, crab);
    PIECE(Person, mermaid);
    static constexpr float together = 0.25f;     // seconds between two fingers

    void Start() override {
        WhenPressed(shoes, [this](int i) {
            // With two shoes, 1 - i is the other one: 0 gives 1, and 1 gives 0.
            if (shoes[1 - i].IsHeld()) Win(Dance());
            else Stand(shoes[i]);
        });
        WhenTapped(crab, [this] {
            Play("guitar");
            Say(crab, "Two of mine? They only walk sideways.");
            for (Node& shoe : shoes) shoe.Shake(14, 0.8f);
        });
    }

    Routine Stand(Node& shoe) {
        Play("knock");
        co_await Wait(together);
        // The second finger may have won during the wait, and then nothing is wrong.
        if (IsOver()) co_return;
        Wrong(shoe);
        Say(mermaid, "Oh, a leg! Where's the other one?");
        co_await shoe.TurnTo(-80, 0.3f);
        co_await Wait(0.6f);
        shoe.TurnTo(0, 0.3f);
    }

    Routine Dance() {
        Play("music");
        mermaid->SetFace("star-struck");
        mermaid->SetPose("cheer");
        for (int i = 0; i < 10; i++) {
            Play("knock");
            shoes[i % 2].Nudge({0, 50}, 0.25f);
            co_await Wait(0.25f);
        }
        crab->SetMood("dizzy");
    }
};
LEVEL(Level38);
