/*
 * Shows the time left while a challenge is active, and hides itself if none is at the start or
 * when the time runs out.
 */
#include "game/core/LevelChallenge.h"
#include "game/screens/Screen.h"

// The running challenge, in a corner of each level.
class LevelChallengeUI : public Screen {
    PIECE(Label, timer);

    void Start() override {
        LevelChallenge& challenge = GetApp().challenge;
        challenge.CheckState();
        if (challenge.State() != LevelChallengeState::Active) return GetNode().Hide();
        CountDown(timer, 1, challenge.GetRemainingTime(), [this] { GetNode().Hide(); });
    }
};
SCRIPT(LevelChallengeUI);
