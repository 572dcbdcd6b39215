#include "game/core/LevelChallenge.h"
#include "game/modes/ChallengePopup.h"

// The time was up first. From now on a new challenge can begin.
class LevelChallengeFail : public ChallengePopup {
    PIECE(Node, goOn);
    PIECE(Label, words);

    void Start() override {
        Popup::Start();
        words->SetText(Words("level_challenge_fail_text"));
        WhenTapped(goOn, [this] { LoadNextLevel(); });
        GetApp().challenge.SetReadyAfterFail();
    }
};
SCRIPT(LevelChallengeFail);
