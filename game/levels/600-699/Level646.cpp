/*
 * A tap on the third sledge only makes the team pull up, while bringing it to the free spot draws
 * it level with the others and sets the flag that puts the dogs within reach. Pressing the first
 * four dogs then counts towards three cuddles, and rubbing one of them wins at once. Both ways end
 * in RollOver, which gets the index of the dog that was touched last.
 */
#include "game/levels/framework/Level.h"

// The others' dogs like a cuddle, too.
class Level646 : public LevelBase {
    PIECE(Node, snow, free);
    PIECES(Node, sledges, 3);            // grey, yellow, and hers
    PIECES(Node, dogs, 6);
    PIECES(Person, drivers, 3);
    static constexpr int enough = 3;
    bool beside = false;
    int cuddles = 0;

    void Start() override {
        WhenTapped(sledges[2], [this] { Stop(); });
        WhenBrought(sledges[2], free, [this] { Overtake(); });
        for (int i = 0; i < 4; i++) {
            WhenPressed(dogs[i], [this, i] { Cuddle(i); });
            WhenRubbed(dogs[i], 1, [this, i] { if (beside) Win(RollOver(i)); });
        }
        Scroll();
    }

    Routine Scroll() {
        constexpr float pattern = 400;
        Repeat("dog", 5);
        while (!IsOver()) {
            // Each round starts again from 0 and climbs to 400 at an even speed, so the jump back
            // stays unseen as long as the snow's picture repeats every 400 units.
            snow->position.y = 0;
            co_await snow->MoveYTo(pattern, 1, Ease::Linear);
        }
    }

    void Stop() {
        Play("dog");
        for (int i : {4, 5}) dogs[i].TurnTo(180, 0.3f).Then([this, i] { dogs[i].TurnTo(0, 0.3f); });
        for (int i : {0, 1}) sledges[i].Nudge({0, -60}, 1);
        Say(drivers[2], "Not now! Run!");
    }

    void Overtake() {
        Play("slide");
        beside = true;
        // Her x comes from the free spot but her y from the first sledge, so she ends up exactly
        // level with it wherever she was dropped.
        sledges[2].SetHome({free->position.x, sledges[0].position.y});
        sledges[2].GoHome();
        Say(drivers[2], "Oh, what lovely dogs!");
    }

    void Cuddle(int dog) {
        dogs[dog].Punch(0.15f);
        Play("touch");
        // Presses from behind leave the count at 0. Once she is beside them, the third press wins,
        // even if all three were on the same dog.
        if (!beside) Say(drivers[2], "I can't reach from back here!");
        else if (++cuddles == enough) Win(RollOver(dog));
        else dogs[dog].SetMood("in love", 1);
    }

    Routine RollOver(int first) {
        Play("dog");
        co_await dogs[first].TurnTo(180, 0.4f);
        for (int i = 0; i < 4; i++) dogs[i].TurnTo(i == first ? 180 : 150, 0.4f);
        for (int i : {0, 1}) drivers[i].SetFace("astonished-face");
        sledges[1].TurnTo(-20, 0.6f);
        sledges[1].MoveXTo(190, 0.6f);
        drivers[2].SetFace("grinning-face");
        Say(drivers[2], "Good boy! Good boys!");
        co_await Wait(1);
        co_await sledges[2].MoveYTo(-1000, 1.5f, Ease::InQuad);
    }
};
LEVEL(Level646);
