/*
 * Shows once, when it starts, how many of the challenge's levels are done, as a count and as a
 * bar.
 */
#include "game/core/GameValues.h"
#include "game/core/LevelChallenge.h"
#include "game/screens/Screen.h"

// A bar that fills with the levels that were passed.
class ChallengeProgress : public Screen {
    PIECE(Node, begin, fill);
    PIECE(Label, count);

    void Start() override {
        App& app = GetApp();
        int all = app.values.levelChallengeLevelCnt, done = std::min(app.challenge.GetFinishedLevelCount(), all);
        count->SetText(fmt::format("{}/{}", done, all));
        begin->SetShown(done > 0);
        // The target runs from -0.5 of the parent's width for none to 0.5 for all: 3 of 10 give
        // -0.2.
        fill->MoveXTo(fill->Parent()->size.x * (float(done) / float(all) - 0.5f), 0.8f, Ease::OutCubic).After(0.3f);
    }
};
SCRIPT(ChallengeProgress);
