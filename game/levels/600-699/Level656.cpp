#include "game/levels/framework/Level.h"

// At the end of his own story the wolf is always full of stones, and then he's heavy enough.
class Level656 : public LevelBase {
    PIECES(Node, stones, 3);
    PIECE(Node, wolf, tummy, plank, seat, frog, frogSeat, arms, book);
    PIECE(Person, princess);
    static constexpr float tipped = 14;
    int count = 0;

    void Start() override {
        for (Node& stone : stones) {
            WhenBrought(stone, wolf, [this, &stone] { Fill(stone); });
            WhenBrought(stone, plank, [this, &stone] { RollOff(stone); });
        }
        WhenBrought(wolf, plank, [this] { count == stones.size() ? void(Win(Fly())) : void(Hop()); });
    }

    void Fill(Node& stone) {
        Play("zip");
        stone.Vanish();
        count++;
        tummy->ScaleTo(1 + 0.35f * float(count), 0.3f);
        if (count < stones.size()) return Say(wolf, "More!");
        Say(wolf, "Full. At last.");
        Teach(wolf, "tap", "May I sit down somewhere?");
    }

    Routine RollOff(Node& stone) {
        SendHome(stone);
        Play("roll");
        Say(frog, "More!");
        co_await frog->JumpTo(frog->position, 60, 0.5f);
    }

    Routine Hop() {
        Lock lock(GetNode());
        Play("plop");
        wolf->MoveTo(seat, 0.2f);
        co_await frog->JumpTo(frog->Home() + Vec2{60, 160}, 120, 0.6f);
        Say(frog, "A cookery book! Frogs' legs, page twelve!");
        co_await Wait(1.2f);
        frog->GoHome();
        co_await wolf->GoHome();
    }

    Routine Fly() {
        wolf->SeatOn(seat, 0.3f);
        co_await Wait(0.3f);
        Play("boom");
        plank->TurnTo(-tipped, 0.15f);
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
