#pragma once
#include "services/GameServices.h"

// Tells the platform how the game is played. What happens before the player is signed in there waits, as far as it fits.
class PlayGamesStats {
public:
    explicit PlayGamesStats(GameServices& service) : service(service) {}

    void LevelStarted(int level, int bulbs, int lastUnlocked);
    void LevelCompleted(int level, double seconds, int bulbs);
    void HintUsed(int level);
    void ProgressUpdate(int lastUnlocked);
    void SignInFinished(bool well);              // not well: nobody wants to know

private:
    void Send(GameServices::Event event);

    GameServices& service;
    std::vector<GameServices::Event> pending;
    bool signInFinished = false;
    int levelStartBulbs = 0;
};
