/*
 * The sack has to be opened before the car can be paid for. Dropping the sack low or shaking the
 * device undoes one tie at a time through Loosen, and the last tie makes Open bring out the coins.
 * Pay counts the coins, and the third wins with Ride. Pushing the car by hand rocks it once and
 * changes no count.
 */
#include "game/levels/framework/Level.h"

// The car stands on a spring in front of a shop: it drives for coins, and never away.
class Level896 : public LevelBase {
    PIECE(Node, sack, rag, slot, ride, car, glove);
    PIECE(Person, robber);
    PIECES(Node, coins, 3);
    PIECES(Node, ties, 3);
    PIECES(Person, policemen, 2);
    static constexpr float doorstep = -150;
    int loose = 0, paid = 0;

    void Start() override {
        WhenDropped(sack, [this] { sack->position.y > doorstep ? GiveBack() : Loosen(); });
        // Shaking still works when the sack is gone, so the count is checked first: with three
        // ties undone, ties[3] would lie past the end.
        WhenShaken([this] { if (loose < ties.size()) Loosen(); });
        WhenTapped(car, [this] { Push(); });
        WhenBrought(glove, car, [this] { Push(); });
        // Slot and car both accept a coin, so the player needn't hit the small slot exactly.
        WhenBrought(coins, Pieces{slot, car}, [this](Node& coin) { Pay(coin); });
    }

    void GiveBack() {
        Play("fall");
        sack->MoveTo({220, -370}, 0.5f, Ease::InQuad);
        Say(robber, "Give it back? I've only just got it!");
    }

    void Push() {
        Play("bounce");
        Rock(9);
        Say(robber, "Whee! ... And it's stopped again.");
    }

    Routine Rock(float angle) {
        Lock lock(car);
        // Rock(9) turns to 9, -9, 4.5 and 0 degrees, a quarter of a second each: one second in
        // all.
        for (float turn : {angle, -angle, angle / 2, 0.f}) co_await ride->TurnTo(turn, 0.25f, Ease::InOutSine);
    }

    void Loosen() {
        Play("coin");
        sack->Punch(0.08f);
        ties[loose].Vanish();
        // Before the increment loose is the index of the next tie, after it the number undone.
        if (++loose == ties.size()) Open();
    }

    void Open() {
        Play("fall");
        sack->Vanish();
        rag->PopIn();
        for (Node& coin : coins) coin.PopIn();
    }

    void Pay(Node& coin) {
        Play("coin");
        coin.MoveTo(slot, 0.15f);
        coin.Vanish(0.4f);
        if (++paid == coins.size()) Win(Ride());
        else Say(robber, paid == 1 ? "It hummed! More!" : "One more!");
    }

    Routine Ride() {
        Play("music");
        robber->SetFace("beaming-face-with-smiling-eyes");
        Say(robber, "Tra-la-la!");
        for (Person& policeman : policemen) {
            policeman.Show();
            policeman.MoveBy({-315, 0}, 1.6f);
        }
        co_await Rock(12);
        co_await Rock(12);
        // Two rocks take 2 s and their walk 1.6 s, so they have arrived before they stand still.
        for (Person& policeman : policemen) policeman.SetPose("stand");
        Say(policemen[0], "Is there a queue?");
        co_await Rock(12);
    }
};
LEVEL(Level896);
