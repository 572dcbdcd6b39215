/*
 * Brings fish to the penguin by two roads that both end in Eat: a tap on the bucket throws one
 * onto the ice, to be dragged or tapped, and bringing bucket and penguin together feeds him
 * directly. Eat counts in eaten, and each second fish calls GrowFat, which widens the body and
 * opens a crack. The third crack starts Sink, which wins and then shows the plunge. Step deals on
 * its own with floes stretched by fingers.
 */
#include "game/levels/framework/Level.h"

// Six fish make the penguin too heavy for the ice, and below the ice swims the big one.
class Level1009 : public LevelBase {
    PIECE(Node, bucket, snacks, fish, bigFish, rod);
    PIECE(Node, penguin, body, head, mouth);
    PIECE(Person, angler);
    PIECES(Node, floes, 2);
    PIECES(Node, cracks, 3);
    PIECES(Node, spots, 6);
    PICTURE(beakShut, beakOpen);
    static constexpr int beakful = 2;
    int thrown = 0, eaten = 0;

    void Start() override {
        WhenTapped(bucket, [this] { ThrowFish(fish->Copy("snack")); });
        WhenBrought(bucket, Pieces{mouth, body}, [this] { Feed(); });
        WhenBrought(penguin, bucket, [this] { Feed(); });
        WhenTaken(rod, [this] { angler->SetFace("pouting-face"); });
        WhenHome(rod, [this] { angler->SetFace("smiling-face"); });
    }

    void ThrowFish(Node& snack) {
        Play("swish");
        bucket->Punch(0.08f);
        // Counts on round the six spots, so the seventh fish lands on the first spot again.
        const Node& spot = spots[thrown++ % spots.size()];
        // The landing spot becomes its home, since the copy starts out with the place of the
        // original.
        snack.SetHome(spot.position);
        snack.Show();
        snack.TurnTo(spot.angle, 0.55f);
        snack.JumpTo(spot.position, 160, 0.55f);
        WhenTaken(snack, [&snack] { snack.KillTweens(); });          // also out of the air
        WhenBrought(snack, mouth, [this, &snack] { Eat(snack); });
        WhenBrought(penguin, snack, [this, &snack] { Eat(snack); });
        WhenTapped(snack, [this, &snack] { Eat(snack); });
    }

    // He takes a beakful, and comes back for more.
    Routine Feed() {
        Lock lock(bucket);
        SendHome(bucket);
        // Eat counts before its first wait, so this test already sees the last fish. With five
        // eaten, only one more comes out.
        for (int fishes = 0; fishes < beakful && eaten < spots.size(); fishes++) {
            Node& snack = fish->Copy("snack");
            snack.Show();
            Eat(snack);
            // Longer than the 0.22 seconds of a bite, so one fish is swallowed before the next
            // appears.
            co_await Wait(0.4f);
        }
    }

    // Two fingers can't break the ice, either.
    void Step() override {
        for (Node& floe : floes) {
            if (floe.scale.x == 1) continue;
            // Let go before the size is reset, or the fingers would go on stretching it. At size 1
            // the next step passes it over, so the line is said once.
            floe.LetGo();
            floe.scale = {1, 1};
            Play("crack");
            Say(penguin, "Too thick for fingers! It needs some weight.");
        }
    }

    Routine Eat(Node& snack) {
        Play("snap");
        // The fish 2, 4 and 6 give the stages 1, 2 and 3.
        if (++eaten % 2 == 0) GrowFat(eaten / 2);
        head->SetPicture(beakOpen);
        snack.SeatOn(mouth, 0.22f);
        co_await snack.ScaleTo(0.1f, 0.22f, Ease::InQuad);
        snack.Destroy();
        head->SetPicture(beakShut);
    }

    void GrowFat(int stage) {
        Play("crack");
        // Reckoned from the original width, not the present one: 1.22, 1.44, 1.66.
        body->ScaleTo({1 + 0.22f * float(stage), 1}, 0.25f);
        penguin->Punch(0.06f);
        cracks[stage - 1].FadeIn(0.1f);
        if (stage == cracks.size()) Sink();
    }

    Routine Sink() {
        Win(2.6f);                           // what follows only shows it
        snacks->FadeOut(0.4f);
        co_await Wait(0.45f);
        Play("splash");
        for (Node& crack : cracks) crack.Hide();
        floes[0].MoveBy({-130, -10}, 0.6f);
        penguin->SetIndex(bigFish->Index());
        co_await penguin->MoveBy({20, -380}, 1.1f, Ease::InQuad);
        Play("snap");
        head->SetPicture(beakOpen);
        // The mouth sinks with the penguin, so the big fish sets out after the dive has been
        // awaited.
        bigFish->MoveTo(mouth, 0.25f);
        co_await bigFish->Vanish(0.25f);
        head->SetPicture(beakShut);
        head->Punch(0.1f);
    }
};
LEVEL(Level1009);
