/*
 * Shows the button in the form that fits the challenge's state, and hides it in any state but
 * Ready, RewardEarned and Active. Init runs at the start and again at each of the three signals.
 */
#include "game/GameManager.h"
#include "game/core/LevelChallenge.h"
#include "game/screens/Screen.h"

// A new challenge, the time that is left in one, or a reward to claim.
class LevelChallengeButton : public Screen {
    PIECE(Node, isNew, claim);
    PIECE(Label, timer);

    void Start() override {
        App& app = GetApp();
        WhenTapped(GetNode(), [&app] { app.game.CheckProgressAndShowPopups(true); });
        for (Signal<>* changed : {&app.challenge.challengeStarted, &app.challenge.challengeRewarded, &app.challenge.challengeReadyAfterFail})
            Listen(*changed, [this] { Init(); });
        Init();
    }

    void Init() {
        using enum LevelChallengeState;
        App& app = GetApp();
        // The state is brought up to date before it is read.
        app.challenge.CheckState();
        LevelChallengeState state = app.challenge.State();
        isNew->SetShown(state == Ready);
        claim->SetShown(state == RewardEarned);
        timer->SetShown(state == Active);
        GetNode().SetShown(state == Ready || state == RewardEarned || state == Active);
        // When the time runs out, the game checks the progress by itself, without the flag that a
        // tap passes.
        if (state == Active) CountDown(timer, 1, app.challenge.GetRemainingTime(), [&app] { app.game.CheckProgressAndShowPopups(); });
    }
};
SCRIPT(LevelChallengeButton);
