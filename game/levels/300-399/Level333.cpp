/*
 * Pigs are dragged into a tub, and the water rises with each until the third makes it overflow and
 * wins. Bathe does the counting: inWater picks the seat and the water level by order of arrival,
 * whichever pig it is.
 */
#include "game/levels/framework/Level.h"

// Three fat pigs have a bath, and the tub is full. Nobody can call that half empty.
class Level333 : public LevelBase {
    PIECES(Node, rocks, 3);              // the pigs
    PIECES(Node, places, 3);
    PIECES(Person, farmers, 2);
    PIECE(Node, tub, water, waterFall, duck);
    const float waterTargets[3] = {1.3f, 1.62f, 2};
    int inWater = 0;

    void Start() override {
        WhenBrought(rocks, tub, [this](Node& pig) { Bathe(pig); });
    }

    Routine Bathe(Node& pig) {
        pig.SeatOn(places[inWater], 0.35f);
        water->ScaleTo(Vec2{1, waterTargets[inWater]}, 0.5f, Ease::OutBack);
        // The duck rises by what the water gains: if that is 200 high, the second pig lifts the
        // duck 200 * 0.62 = 124 above its home.
        duck->MoveYTo(duck->Home().y + water->size.y * (waterTargets[inWater] - 1), 0.5f, Ease::OutBack);
        Play("splash");
        Play("pig");
        if (++inWater == rocks.size()) {
            Win(Overflow());
            co_return;
        }
        Say(farmers[0], "Nearly full!");
        co_await Wait(0.7f);
        // The last pig may have arrived during the wait, and then this remark no longer fits.
        if (!IsOver()) Say(farmers[1], "Still half empty!");
    }

    Routine Overflow() {
        Play("pour");
        waterFall->FadeIn(0.4f);
        for (Person& farmer : farmers) farmer.SetFace("astonished-face");
        co_await Wait(1.2f);
        for (Person& farmer : farmers) {
            Say(farmer, "Full.");
            farmer.SetPose("reach");
            farmer.SetFace("slightly-smiling-face");
        }
    }
};
LEVEL(Level333);
