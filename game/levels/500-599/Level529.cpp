/*
 * Feeds the witch five fish until she's wide enough to stop the draught. Feed takes a fish by tap
 * or by hand, and each one makes her tummy bigger and the wind weaker; the fifth starts Plug. Fur,
 * stone and family can be tried outside as well, but they don't touch eaten.
 */
#include "game/levels/framework/Level.h"

// What fills a hole? A bear that is full.
class Level529 : public LevelBase {
    PIECES(Node, candies, 5);            // fat fish
    PIECES(Person, family, 3);
    PIECES(Node, locks, 3);
    PIECES(Node, icicle, 3);
    PIECE(Node, witch, tummy, open, outside, fur, stone, wind);
    int eaten = 0;

    void Start() override {
        Play("wind");
        for (Node& fish : candies) {
            WhenBrought(fish, witch, [&, this] { Feed(fish); });
            WhenTapped(fish, [&, this] { Feed(fish); });
        }
        WhenBrought(fur, outside, [this] { BlowBack(); });
        WhenBrought(stone, outside, [this] { Refuse(stone, family[0], "The wind just whistles round it."); });
        WhenBrought(family, outside, [this](int i) { Freeze(i); });
    }

    Routine Feed(Node& fish) {
        Play("swish");
        // Done before the flight, so that no second tap can feed the same fish again.
        fish.SetTouchable(false);
        co_await fish.SeatOn(open, 0.3f);
        fish.Hide();
        Play("eat");
        eaten++;
        // Width grows faster than height: at five fish the tummy is scaled to 4.6 by 2.3.
        tummy->ScaleTo(Vec2{1 + 0.72f * float(eaten), 1 + 0.26f * float(eaten)}, 0.5f, Ease::OutBack);
        // Without the casts a whole-number division would give 0 up to the fourth fish, and the
        // wind wouldn't drop.
        wind->FadeTo(1 - float(eaten) / float(candies.size()), 0.5f);
        if (eaten == candies.size()) Win(Plug());
    }

    Routine BlowBack() {
        Lock lock(fur);
        Play("wind");
        co_await fur->MoveTo(locks[0], 0.5f);
        Say(family[0], "Mmpf! Who turned the lights out?");
        co_await Wait(1.5f);
        fur->GoHome();
    }

    void Freeze(int who) {
        SendHome(family[who]);
        Play("wind");
        icicle[who].Appear(3);
        Say(family[who], "My n-n-nose!");
    }

    Routine Plug() {
        co_await Wait(0.6f);
        Play("plop");
        open->Hide();
        witch->ScaleTo(1.08f, 0.3f);
        co_await witch->MoveBy({0, 62}, 0.3f);
        for (Node& lock : locks) lock.Hide();
        for (Person& one : family) one.SetFace("relieved-face");
        witch->SetMood("asleep");
        Play("snore");
        Say(family[0], "The door's snoring!");
    }
};
LEVEL(Level529);
