/*
 * Shows the offer of a challenge, or the progress if one is already active. Accepting turns the
 * first into the second within the same popup, and leaving by Back refuses an offer that is still
 * open.
 */
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/LevelChallenge.h"
#include "game/core/Strings.h"
#include "game/modes/ChallengePopup.h"

// Offers the challenge. While one runs, it shows how the player is doing.
class LevelChallengeStart : public ChallengePopup {
    PIECE(Node, offer, progress, accept, noThanks);
    PIECE(Label, title, words, timer, level);

    void Start() override {
        Popup::Start();
        App& app = GetApp();
        title->SetText(app.strings.Text("level_challenge_start_title", app.values.levelChallengeLevelCnt));
        words->SetText(Words("level_challenge_start_text"));
        WhenTapped(accept, [this] { ButtonAccept(); });
        WhenTapped(noThanks, [this] { Back(); });
        WhenTapped(level, [this] { LoadNextLevel(); });
        // This comes after the texts and taps are set, as it swaps the offer for the progress.
        if (app.challenge.State() == LevelChallengeState::Active) ShowProgress();
    }

    void ButtonAccept() {
        GetApp().challenge.AcceptChallenge();
        Play("tada");
        ShowProgress();
    }

    void ShowProgress() {
        App& app = GetApp();
        offer->ReplaceWith(progress);
        level->SetText(app.strings.Text("level_title", app.game.LastUnlockedLevel()));
        // The popup closes itself when the time is up. This goes through Close, not through Back
        // with its refusal.
        CountDown(timer, 1, app.challenge.GetRemainingTime(), [this] { Close(); });
    }

    // Whoever leaves the offer without taking it has refused.
    bool Back() override {
        LevelChallenge& challenge = GetApp().challenge;
        // Only in the state Ready is there something to refuse, so going back from a running
        // challenge leaves it as it is.
        if (challenge.State() == LevelChallengeState::Ready) challenge.RejectChallenge();
        return Popup::Back();
    }
};
SCRIPT(LevelChallengeStart);
