/*
 * Turns moments of play into events for the platform's game service. Until the sign-in has
 * finished they wait in order, and SignInFinished then sends or drops them. LevelStarted has to
 * come before LevelCompleted, which works out the bulbs spent from the balance noted there.
 */
#include "game/services/PlayGamesStats.h"

void PlayGamesStats::LevelStarted(int level, int bulbs, int lastUnlocked) {
    levelStartBulbs = bulbs;
    Send({"level_started", {{"level_no", int64_t(level)}, {"bulb_balance", int64_t(bulbs)}}});
    ProgressUpdate(lastUnlocked);
}

void PlayGamesStats::LevelCompleted(int level, double seconds, int bulbs) {
    // Bulbs gained during the level can outweigh those spent: from 10 to 15 counts as 0, not -5.
    int64_t spent = std::max(levelStartBulbs - bulbs, 0);
    Send({"level_completed", {{"level_no", int64_t(level)}, {"duration", seconds}, {"bulb_spent", spent}}});
}

void PlayGamesStats::HintUsed(int level) {
    Send({"hint_used", {{"level_no", int64_t(level)}}});
}

void PlayGamesStats::ProgressUpdate(int lastUnlocked) {
    Send({"progressUpdate", {{"currentProgress", int64_t(lastUnlocked)}}});
}

void PlayGamesStats::Send(GameServices::Event event) {
    // When the list is full, the newest events are lost and the earliest kept.
    constexpr size_t most = 20;
    if (service.IsSignedIn()) service.Record(event);
    else if (!signInFinished && pending.size() < most) pending.push_back(std::move(event));
}

void PlayGamesStats::SignInFinished(bool well) {
    signInFinished = true;
    for (const GameServices::Event& event : std::exchange(pending, {}))
        if (well) service.Record(event);
}
