/*
 * Three interruptions, by poke or by flowers, make mum lose count and step aside. Drive can be
 * tried before that, but it looks at her count after three seconds: if she still has it, the
 * tractor stops and Bathe follows, otherwise Leave wins.
 */
#include "game/levels/framework/Level.h"

// Nobody can count while somebody keeps poking her.
class Level58 : public LevelBase {
    PIECE(Node, tractor, mum, trotter, otherTrotter, flowers, gate, aside, bathtub);
    PIECES(Node, piglets, 3);
    static constexpr float way = 4.5f;   // seconds
    int pokes = 0;

    void Start() override {
        WhenTapped(mum, [this] { Poke(); });
        WhenBrought(flowers, mum, [this] {
            SendHome(flowers);
            Interrupt("How lovely! Where was I?");
        });
        WhenTapped(tractor, [this] { Drive(); });
        WhenTapped(piglets, [this] { if (HasLostCount()) Drive(); });
    }

    void Poke() {
        const char* const muddled[] = {"... and a half. Yes, what is it?", "And three quarters!", "And ... now I've lost count!"};
        // This must come before muddled is used, which has no entry for a fourth poke.
        if (HasLostCount()) return Say(mum, "Home by six!");
        Interrupt(muddled[pokes]);
    }

    void Interrupt(const char* answer) {
        Say(mum, answer);
        if (HasLostCount()) return;
        pokes++;
        mum->Shake(8);
        // After one interruption the other trotter shows, after two this one, and after three
        // both.
        trotter->SetShown(pokes > 1);
        otherTrotter->SetShown(pokes != 2);
        if (!HasLostCount()) return;
        mum->MoveTo(aside, 0.8f);
        Say(piglets[1], "Now! Step on it!");
    }

    bool HasLostCount() const { return pokes == 3; }

    Routine Drive() {
        Lock lock(tractor);
        Sound engine = Loop("engine");
        Say(piglets[1], "Brrrm!");
        Tween driving = tractor->MoveTo(gate, way, Ease::Linear);
        tractor->ScaleTo(0.45f, way, Ease::Linear);
        for (const char* number : {"One ...", "Two ...", "THREE!"}) {
            co_await Wait(1);
            // Asked afresh for each number, so she falls silent if she loses count during the
            // drive, and that drive still wins.
            if (!HasLostCount()) Say(mum, number);
        }
        if (HasLostCount()) {
            Win(Leave(driving));
        } else {
            engine.Stop();
            tractor->KillTweens();
            Res(Bathe());
        }
    }

    Routine Leave(Tween driving) {
        Say(mum, "Home by six!");
        // The ride takes 4.5 seconds and the counting 3, so about 1.5 are left to wait for before
        // the horn.
        co_await driving;
        Play("horn");
        tractor->FadeOut(0.3f);
    }

    Routine Bathe() {
        co_await Wait(0.5f);
        for (int i = 0; i < piglets.size(); i++) {
            Play("pig");
            // They leave their old parent first, so that the jump is made in the level's own node.
            piglets[i].SetParent(GetNode());
            // The offsets are -70, 0 and 70, which puts them side by side in the tub.
            co_await piglets[i].JumpTo(bathtub->position + Vec2{float(i - 1) * 70, 40}, 200, 0.5f);
            Play("splash");
        }
    }
};
LEVEL(Level58);
