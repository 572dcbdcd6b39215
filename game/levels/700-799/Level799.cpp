/*
 * Each eater wants the plate of his own number, and there are two ways to get it to him. Serve
 * takes the plates one by one and wins at the third. Turn wins at once if the untouched table is
 * turned by a third. Both finish with Eat.
 */
#include "game/levels/framework/Level.h"

// It always tastes better on somebody else's plate: each of them looks at the one that he wants.
class Level799 : public LevelBase {
    PIECES(Node, eaters, 3);             // each at the same number as the plate he's looking at
    PIECES(Node, plates, 3);
    PIECES(Node, places, 3);
    PIECES(Node, eyes, 3);
    PIECE(Node, table, cook);
    static constexpr float third = 120, near = 20;
    int served = 0;

    void Start() override {
        WhenBrought(plates, eaters, [this](int plate, int eater) { Serve(plate, eater); });
        WhenBrought(plates, places, [this](int plate, int place) { Serve(plate, place); });
        WhenReleased(table, [this] { Turn(); });
    }

    void Serve(int plate, int eater) {
        // Hidden eyes mark a plate as served.
        if (!eyes[plate].IsShown()) return;      // that one has been served
        // Picks the remark only: plate 0 belongs to eater 2, plate 1 to eater 0 and plate 2 to
        // eater 1.
        bool isHis = eater == (plate + 2) % 3;
        if (eater != plate) return Res(Ignore(eaters[eater], isHis ? "Hm. That's just my own." : "That one? Look where I'm looking!"));
        Play("snap");
        plates[plate].SetParent(GetNode());
        plates[plate].SeatOn(places[eater]);
        eyes[eater].Hide();
        eaters[eater].SetMood("happy", 1);
        if (++served == 3) Win(Eat());
    }

    Routine Ignore(Node& eater, std::string why) {
        Play("no");
        eater.Shake(8);
        Say(eater, why);
        co_await Wait(0.6f);
    }

    void Turn() {
        // remainder brings the difference into -180 to 180, so whole turns don't matter: 470
        // against 120 gives 350, which becomes -10 and is within near.
        auto isAt = [this](float angle) { return std::abs(std::remainder(table->angle - angle, 360.f)) < near; };
        // After a first serving the turn would no longer suit everybody, so the table just swings
        // back.
        if (served == 0 && isAt(third)) return Win(Share());
        if (served == 0 && isAt(-third)) return Res(Ignore(eaters[2], "Sigh. The other way ..."));
        Say(cook, "It turns quite easily.");
        table->TurnTo(0, 0.5f);
    }

    Routine Share() {
        // Let go anywhere within 20 degrees, the table first settles at exactly 120.
        co_await table->TurnTo(third, 0.5f);
        for (Node& pair : eyes) pair.Hide();
        co_await Eat();
    }

    Routine Eat() {
        for (Node& eater : eaters) {
            Play("eat");
            eater.SetMood("happy");
            eater.StartPlaying("bob", 8, 0.3f);
            co_await Wait(0.6f);
        }
        Say(eaters[2], "Munch, munch, munch!");
    }
};
LEVEL(Level799);
