/*
 * The stones must go into the wolf before he sits on the plank. Fill counts them, and bringing the
 * wolf to the plank asks for all three: then Fly wins, and before that he only gets a Hop out of
 * the frog. A stone laid on the plank by itself rolls off and goes home, and the count stays as it
 * was.
 */
#include "game/levels/framework/Level.h"

// At the end of his own story the wolf is always full of stones, and then he's heavy enough.
class Level656 : public LevelBase {
    PIECES(Node, stones, 3);
    PIECE(Node, wolf, tummy, plank, seat, frog, top, foot, arms);
    PIECE(Person, princess);
    static constexpr float tipped = 14;
    int count = 0;

    void Start() override {
        WhenBrought(stones, wolf, [this](Node& stone) { Fill(stone); });
        WhenBrought(stones, plank, [this](Node& stone) { RollOff(stone); });
        WhenBrought(wolf, plank, [this] { count == stones.size() ? Win(Fly()) : Res(Hop()); });
    }

    void Fill(Node& stone) {
        Play("zip");
        stone.Hide();
        count++;
        // The size comes from the count and not from the present size: 1.35, 1.7 and then 2.05. A
        // stone that arrives while the tummy is still growing can't spoil it.
        tummy->ScaleTo(1 + 0.35f * float(count), 0.3f);
        if (count < stones.size()) return Say(wolf, "More!");
        Say(wolf, "Full. At last.");
        Teach(wolf, "tap", "I could do with a sit-down.");
    }

    Routine RollOff(Node& stone) {
        // Keeps the stone out of play until it is home, so it can't be fed to the wolf while it
        // rolls.
        Lock lock(stone);
        co_await stone.MoveTo(top, 0.2f);
        Play("roll");
        // Not awaited, so that it spins during the roll below, which takes just as long.
        stone.TurnBy(360, 0.6f, Ease::InQuad);
        co_await stone.MoveTo(foot, 0.6f, Ease::InQuad);
        Play("ouch");
        Say(frog, "Ouch! Could somebody hold on to these?");
        frog->Nudge({-20, 60});
        co_await stone.GoHome();
    }

    Routine Hop() {
        wolf->SeatOn(seat, 0.2f);
        Play("plop");
        co_await frog->JumpTo(frog->Home() + Vec2{60, 160}, 120, 0.6f);
        Say(frog, "A cookery book! Frogs' legs, page twelve!");
    }

    Routine Fly() {
        wolf->SeatOn(seat, 0.3f);
        co_await Wait(0.3f);
        Play("boom");
        plank->TurnTo(-tipped, 0.15f);
        // He sinks in the same 0.15 seconds as the plank tips, so he stays on his seat.
        wolf->MoveBy({0, -60}, 0.15f);
        Play("fly");
        co_await frog->JumpTo(arms->Place(), 160, 1.3f);
        Play("kiss");
        princess->SetFace("smiling-face-with-hearts");
        frog->SetMood("in love");
        co_await Wait(0.5f);
    }
};
LEVEL(Level656);
