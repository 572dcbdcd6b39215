#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/LevelChallenge.h"
#include "game/core/Placements.h"
#include "game/screens/Popup.h"

// The reward for a challenge, twice as much for an advertisement.
class LevelChallengeSuccess : public Popup {
    PIECE(Node, claim, doubleIt);
    PIECES(Label, amount, 2);                    // on these buttons

    void Start() override {
        Popup::Start();
        int bulbs = GetApp().values.levelChallengeReward;
        for (int i : {0, 1}) amount[i].SetText(fmt::format("x{}", (i + 1) * bulbs));
        WhenTapped(claim, [this, bulbs] { ButtonClaim(bulbs); });
        ShowWithAds(doubleIt);
        WhenTapped(doubleIt, [this, bulbs] { ButtonDoubleIt(bulbs); });
    }

    void ButtonClaim(int bulbs) {
        App& app = GetApp();
        if (app.challenge.SetRewardClaimed()) app.game.AddCoins(bulbs);
        Close();
    }

    // The claim waits for the answer. Whoever closes this meanwhile still gets what was promised, and no more.
    void ButtonDoubleIt(int bulbs) {
        App& app = GetApp();
        claim->Need<Button>().interactable = false;
        auto pay = [&app, bulbs] { app.game.AddCoins(app.challenge.SetRewardClaimed() ? 2 * bulbs : bulbs); };
        WatchAd(doubleIt, Placements::LevelChallenge, pay, [this](bool earned) {
            claim->Need<Button>().interactable = true;
            if (earned) Close();
        });
    }
};
SCRIPT(LevelChallengeSuccess);
