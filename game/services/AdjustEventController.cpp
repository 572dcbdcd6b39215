/*
 * Sends an attribution event when a player has reached certain levels with enough time played.
 * Starting and completing levels, leaving the game and a repeating wait all store the time, and
 * completing a level also checks the milestones. The stored total is what the next start counts on
 * from.
 */
#include "game/services/AdjustEventController.h"

#include "engine/base/Preferences.h"
#include "engine/base/Waits.h"
#include "game/GameManager.h"
#include "game/core/Outside.h"
#include "services/Attribution.h"

#include <algorithm>

static constexpr const char* timeKey = "KorvoTimer.SecondsPast";

// The tokens belong to the game's account at the service.
struct Milestone {
    int reachedLevel, minutes;
    const char* token;
};
static constexpr Milestone milestones[] = {
    {10, 1, "zn1l10"}, {20, 2, "zn1l20"}, {35, 3, "zn1l35"}, {50, 5, "zn1l50"}, {75, 7, "zn1l75"},
    {100, 10, "zn1la0"}, {150, 15, "zn1la5"}, {200, 20, "zn1lb0"}, {250, 25, "zn1lb5"}, {350, 35, "zn1lc5"},
    {400, 40, "zn1ld0"}, {450, 45, "zn1ld5"}, {500, 50, "zn1le0"},
};

AdjustEventController::AdjustEventController(Waits& waits, Preferences& preferences, Attribution& attribution, GameManager& game,
                                             Outside& outside)
    : waits(waits), preferences(preferences), attribution(attribution), game(game), playedBefore(preferences.Int(timeKey)) {
    game.levelStarted.Add([this](int) { KeepTime(); });
    game.levelCompleted.Add([this](int) {
        KeepTime();
        CheckAndSentReachLevelEvent();
    });
    outside.left.Add([this] { KeepTime(); });
    KeepTimeOnAndOn();
}

// The stored time is read once, at the start, and this session's is added to it: 300 before and 45
// now give 345. KeepTime therefore stores a whole total and can run as often as it likes.
int AdjustEventController::SecondsPast() const {
    return playedBefore + int(game.played);
}

void AdjustEventController::KeepTime() {
    preferences.Set(timeKey, SecondsPast());
}

void AdjustEventController::KeepTimeOnAndOn() {
    KeepTime();
    waits.Add(this, 5, [this] { KeepTimeOnAndOn(); });
}

void AdjustEventController::CheckAndSentReachLevelEvent() {
    int reached = game.SafeReachedLevel();
    // Only a row for exactly this level counts. At level 20 it takes 120 seconds; with 100 nothing
    // is sent or marked, and once 21 is reached that row no longer matches.
    const Milestone* milestone = std::ranges::find(milestones, reached, &Milestone::reachedLevel);
    std::string sent = fmt::format("adjust_reach_level_{}", reached);
    // The test for the end of the table must stay first, because the last one reads the row.
    if (milestone == std::end(milestones) || preferences.Has(sent) || SecondsPast() < milestone->minutes * 60) return;
    preferences.Set(sent, 1);
    attribution.TrackEvent(milestone->token, {});
}
