/*
 * Breaks five vases by knocks or by a long hold, and wins with the last one. Dropping, bumping,
 * shaking and sneezing end in Tap(), which counts knocks per vase and hands over to Break() at the
 * third. A hold goes to Break() directly. Both ignore a vase that is no longer shown, so the
 * shared broken count rises once per vase.
 */
#include "game/levels/framework/Level.h"

// He's afraid as long as there's something left to break. So break it.
class Level1036 : public LevelBase {
    PIECES(Node, vases, 5);
    PIECES(Node, cracks, 5);
    PIECES(Node, shards, 5);
    PIECE(Node, elephant, sweat, duster);
    PIECE(Person, shopkeeper);
    static constexpr float near = 60;
    static constexpr int enough = 3;
    int taps[5] = {}, broken = 0;

    void Start() override {
        for (int vase = 0; vase < vases.size(); vase++) {
            WhenDropped(vases[vase], [this, vase] { Drop(vase); });
            // The knock counts for the vase that is bumped into, not for the one in the hand.
            for (int other = 0; other < vases.size(); other++)
                if (other != vase) WhenBrought(vases[vase], vases[other], [this, other] { Tap(other); });
            WhenHeld(vases[vase], 0.7f, [this, vase] { Break(vase); });
        }
        WhenShaken([this] { TapAll(); });
        WhenBrought(duster, elephant, [this] { Sneeze(); });
    }

    // It was carried to a safer place, or only tapped.
    void Drop(int vase) {
        Tap(vase);
        // Tap() may just have broken it, and then there is nothing left to talk about.
        if (vases[vase].IsShown() && vases[vase].FromHome() > near)
            Say(elephant, "It can still break over there!");
    }

    void TapAll() {
        for (int vase = 0; vase < vases.size(); vase++) Tap(vase);
    }

    void Sneeze() {
        Play("sneeze");
        SendHome(duster);
        elephant->Shake(20);
        Say(elephant, "Ah ... ah ... CHOO!");
        TapAll();
    }

    void Tap(int vase) {
        if (!vases[vase].IsShown()) return;
        // Knock 1 just shakes the vase, knock 2 shows the crack, and knock 3 leaves here for
        // Break().
        if (++taps[vase] == enough) return Break(vase);
        bool cracked = taps[vase] == enough - 1;
        Play(cracked ? "crack" : "knock");
        vases[vase].Shake(12);
        cracks[vase].SetShown(cracked);
        shopkeeper->SetFace("persevering-face", 0.8f);
    }

    void Break(int vase) {
        if (!vases[vase].IsShown()) return;
        Play("glass");
        // A long hold breaks the vase while it is still in the hand, so it is let go before the
        // shards take its place.
        vases[vase].LetGo();
        vases[vase].ReplaceWith(shards[vase]);
        shards[vase].Punch(0.2f);
        if (++broken == vases.size()) return Win(Dance());
        // The line and the tilt belong to the first break; Dance() sets him upright again.
        if (broken > 1) return;
        Say(elephant, "That wasn't me! But I feel better.");
        elephant->TurnTo(5, 0.3f);
    }

    Routine Dance() {
        shopkeeper->SetFace("face-without-mouth");
        co_await Wait(1);
        Play("elephant");
        sweat->Hide();
        co_await elephant->TurnTo(0, 0.4f);
        Say(elephant, "Pheeeeew!");
        co_await Wait(1);
        shopkeeper->SetFace("star-struck");
        shopkeeper->SetPose("cheer");
        Say(shopkeeper, "I'll never have to dust again!");
        Play("music");
        shopkeeper->StartPlaying("bob", 24, 0.5f);
        elephant->StartPlaying("sway", 8, 0.6f);
    }
};
LEVEL(Level1036);
