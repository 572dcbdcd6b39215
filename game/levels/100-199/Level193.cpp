/*
 * The block has to be lifted and let go, and it breaks only if it meets the high mark at that
 * moment. Then the laptop is free, and it wins on the desk: at once if the block fell there, or
 * else when it is brought to the bear or the desk. A lower fall leaves just a crack.
 */
#include "game/levels/framework/Level.h"

// A frozen computer has to crash, from high up.
class Level193 : public LevelBase {
    PIECE(Node, block, laptop, crack, splinters, high, bear, paws, desk);

    void Start() override {
        WhenDropped(block, [this] { if (block->position.y > block->Home().y + 20) Drop(); });
        WhenBrought(laptop, bear, [this] { Work(); });
        WhenBrought(laptop, desk, [this] { Work(); });
        WhenRubbed(block, 1, [this] { Say(bear, "Don't melt it! The walls would go first."); });
        WhenShaken([this] { Slide(); });
    }

    void Slide() {
        Play("slide");
        block->Shake(40);
        Say(bear, "Mind my desk, please!");
    }

    Routine Drop() {
        // Both are settled before the fall, since the block's position changes on the way down.
        bool crashes = block->Meets(high), overDesk = std::abs(block->position.x - desk->position.x) < desk->size.x;
        if (!crashes && overDesk) co_return Refuse(block, bear, "My paws keep slipping off!");
        Lock lock(block);
        Play("fall");
        // Over the desk it lands 60 above the desk's position, elsewhere at the height where it
        // started.
        co_await block->MoveYTo(overDesk ? desk->position.y + 60 : block->Home().y, 0.7f, Ease::InCubic);
        Play(crashes ? "glass" : "crack");
        crack->Show();
        if (!crashes) co_return;
        // The laptop gets the place where the block ended up, before it takes over from it.
        laptop->SetPlace(block->Place());
        block->ReplaceWith(laptop);
        splinters->SetPlace(block->Place());
        splinters->Appear(0.6f);
        if (overDesk) Work();
    }

    void Work() {
        Win(2);
        Play("tada");
        laptop->SeatOn(desk);
        paws->playing = paws->Shake(6, 2);
        After(0.6f, [this] { Play("type"); });
    }
};
LEVEL(Level193);
