#include "game/levels/framework/Level.h"

// What has to be struck is the word "that".
class Level481 : public LevelBase {
    PIECE(Node, that, sling, parrot, sign);
    PIECE(Person, judge);
    PIECES(Node, hammers, 3);
    int misses = 0;

    void Start() override {
        for (Node& hammer : hammers) {
            WhenBrought(hammer, sling, [&, this] { Shoot(hammer); });
            WhenMeet(hammer, that, [&, this] {
                if (IsOver()) return;
                hammer.Vanish();
                Win(Strike());
            });
        }
        WhenDrawn(that, [this] { Win(Strike()); });
        WhenTapped(that, [this] { Win(Strike()); });
        Chatter();
    }

    Routine Chatter() {
        Repeat("bird", 4);
        for (float way = -1; !IsOver(); way = -way) co_await parrot->ScaleTo({way, 1}, 1.2f, Ease::InOutSine);
    }

    bool AimsAt(const Node& goal) {
        constexpr float reach = 12;
        return std::abs(Signed(AngleOf(goal.Place() - sling->Place()) - 90 - sling->angle)) < reach;
    }

    Routine Shoot(Node& hammer) {
        constexpr float seconds = 0.4f;
        Lock lock(hammer, sling);
        hammer.SetPlace(sling->Place());
        Play("shoot");
        hammer.TurnBy(360, seconds);
        if (AimsAt(that)) {
            co_await hammer.MoveTo(that, seconds);
        } else if (AimsAt(parrot) || AimsAt(judge)) {
            Node& catcher = AimsAt(judge) ? static_cast<Node&>(judge) : parrot;
            co_await hammer.MoveTo(catcher, seconds);
            Say(catcher, AimsAt(judge) ? "Not me! THAT!" : "Caught it! Here you are.");
            co_await hammer.GoHome();
        } else {
            co_await hammer.MoveBy(Turned({0, 1400}, sling->angle), seconds * 2);
            if (IsOver()) co_return;
            hammer.Hide();
            Say(judge, "No, not that! THAT!");
            if (++misses == hammers.size()) Res();
        }
    }

    Routine Strike() {
        StopSounds();
        Play("hammer");
        that->TurnBy(-50, 1);
        co_await that->MoveYTo(-900, 1, Ease::InQuad);
        sign->PopIn();
        judge->SetFace("astonished-face");
        parrot->SetMood("surprised");
        co_await Wait(1);
    }
};
LEVEL(Level481);
