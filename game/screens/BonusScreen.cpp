#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/Placements.h"
#include "game/screens/GiftBox.h"

// Three boxes: an advertisement opens the one that the player picks.
class BonusScreen : public Screen {
    PIECES(GiftBox, pack, 3);
    PIECE(Node, title, noThanks, collect, bulbs);
    PIECE(Label, reward);

    void Start() override {
        App& app = GetApp();
        int amount = app.economy.BonusReward(app.random);
        reward->SetText("x" + std::to_string(amount));
        for (GiftBox& one : pack) {
            one.GetNode().PopIn(0.4f).After(Random(0.f, 0.3f));
            WhenTapped(one.GetNode(), [this, &one, amount] { Pick(one, amount); });
        }
        WhenTapped(collect, [this] { Collect(); });
        WhenTapped(noThanks, [this] { GoOn(); });
        HoldBack(noThanks);
    }

    // The bulbs are the player's as soon as the advertisement is over; the rest is for show.
    void Pick(GiftBox& picked, int amount) {
        for (GiftBox& one : pack) SetUsable(one.GetNode(), false);
        WatchAd(picked.GetNode(), Placements::BonusScreen, amount, [this, &picked](bool earned) { if (earned) Reveal(picked); });
    }

    Routine Reveal(GiftBox& picked) {
        SetUsable(picked.GetNode(), false);
        noThanks->KillTweens();
        noThanks->Hide();
        title->Vanish();
        picked.GetNode().Find("clapper")->Hide();
        for (GiftBox& one : pack)
            if (&one != &picked) one.GetNode().Vanish(0.5f);
        co_await picked.GetNode().MoveTo(Vec2{}, 0.5f, Ease::InOutQuad);
        picked.Open();
        Play("dailyGift");
        reward->PopIn(0.5f);
        co_await Wait(1.2f);
        collect->PopIn(0.5f);
    }

    Routine Collect() {
        collect->Vanish();
        bulbs->FadeIn(0.3f);
        co_await Wait(2.2f);
        collect->PopIn();                        // for when the next level can't be had
        GoOn();
    }

    void GoOn() { GetApp().game.OpenLevel(GetApp().game.CurrentLevel() + 1); }
};
SCRIPT(BonusScreen);
