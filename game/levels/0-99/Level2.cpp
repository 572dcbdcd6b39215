/*
 * Sorts the uses of fire into harmless ones and the one that wins. The torch lights the driftwood
 * or the lantern without ending anything. Every way of bringing fire and oven or fire and pizza
 * together ends in Bake().
 */
#include "game/levels/framework/Level.h"

// Nobody stops for a fire, but everybody stops for pizza.
class Level2 : public LevelBase {
    PIECE(Node, torch, driftwood, bonfire, lantern, candlelight, oven, ovenFire, pizza, ship);
    PIECE(Person, man);
    PIECES(Person, sailors, 3);
    PIECES(Node, fish, 3);

    void Start() override {
        WhenTaken(torch, [this] { man->SetPose("stand"); });
        WhenHome(torch, [this] { man->SetPose("wave"); });
        // The sailors only wave back for two seconds, so this never wins.
        WhenMeet(torch, driftwood, [this] { Light(bonfire); WaveBack(); });
        WhenMeet(torch, lantern, [this] { Light(candlelight); });
        WhenMeet(torch, oven, [this] { Win(Bake()); });
        WhenBrought(Pieces{man, torch}, oven, [this] { Win(Bake()); });
        WhenBrought(pizza, Pieces{torch, bonfire}, [this] { Win(Bake()); });
    }

    void Light(Node& flames) {
        Play("fire");
        flames.PopIn(0.5f);
    }

    Routine WaveBack() {
        for (Person& sailor : sailors) sailor.SetPose("wave");
        co_await Wait(2);
        for (Person& sailor : sailors) sailor.SetPose("stand");
    }

    Routine Bake() {
        // The pizza may have been dragged to the flames, and it has to be back before the oven
        // lights.
        SendHome(pizza);
        Light(ovenFire);
        man->SetFace("star-struck");
        man->SetPose("wave");
        for (Person& sailor : sailors) sailor.SetFace("drooling-face");
        co_await Wait(0.8f);
        Play("splash");
        // The capture refers to the fish in the list, not to the loop variable, so it still holds
        // when the jump ends.
        for (Node& one : fish) one.JumpTo(one.position + Vec2{0, -150}, 120, 0.8f).Then([&one] { one.Hide(); });
        co_await Wait(0.6f);
        Play("horn");
        ship->TurnTo(14, 0.5f);
        // A negative x scale mirrors the ship, so it comes about; the tilt of 14 is taken back
        // afterwards.
        co_await ship->ScaleTo(Vec2{-1, 1}, 0.5f);
        ship->TurnTo(0, 0.8f);
        ship->MoveBy({60, -50}, 0.8f);
    }
};
LEVEL(Level2);
