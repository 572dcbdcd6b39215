#include "game/levels/framework/Level.h"

// Nobody can count while somebody keeps poking her.
class Level58 : public LevelBase {
    PIECE(Node, tractor, mum, trotter, otherTrotter, flowers, gate, aside, bathtub);
    PIECES(Node, piglets, 3);
    static constexpr int way = 6;        // seconds, too few to be interrupted only once
    int pokes = 0, counted = 0;
    bool warned = false;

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
        if (HasLostCount()) return Say(mum, "Home by six!");
        Interrupt(muddled[pokes]);
    }

    // She needs a second to collect herself, and begins again.
    void Interrupt(const char* answer) {
        Say(mum, answer);
        if (HasLostCount()) return;
        pokes++;
        counted = -1;
        mum->Shake(8);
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
        counted = 0;
        for (int second = 0; second < way && counted < 3 && !HasLostCount(); second++) {
            co_await Wait(1);
            if (!HasLostCount()) Count();
        }
        if (counted < 3) {
            Win(Leave(driving));
        } else {
            engine.Stop();
            tractor->KillTweens();
            pokes || !warned ? Warn() : Res(Bathe());
        }
    }

    void Count() {
        const char* const numbers[] = {"One ...", "Two ...", "THREE!"};
        if (++counted > 0) Say(mum, numbers[counted - 1]);
    }

    void Warn() {
        warned = true;
        Say(mum, "THREE! All right, I'll count again. But that's the last time!");
        tractor->GoHome();
        tractor->ScaleTo(1, 0.5f);
    }

    Routine Leave(Tween driving) {
        co_await Wait(1);
        Say(mum, "Home by six!");
        co_await driving;
        Play("horn");
        tractor->FadeOut(0.3f);
    }

    Routine Bathe() {
        co_await Wait(0.5f);
        for (int i = 0; i < piglets.size(); i++) {
            Play("pig");
            piglets[i].SetParent(GetNode());
            co_await piglets[i].JumpTo(bathtub->position + Vec2{float(i - 1) * 70, 40}, 200, 0.5f);
            Play("splash");
        }
    }
};
LEVEL(Level58);
