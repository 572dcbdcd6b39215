#pragma once
#include "game/App.h"
#include "game/commands/StepPlayer.h"
#include "game/levels/framework/LevelBase.h"

// A level that has just been opened, and somebody who plays it, perhaps with the mouse alone or in a hurry: with the same
// chances each time, whatever has been played in that app before.
class FreshLevel {
public:
    FreshLevel(App&, const std::string& name, bool mouse = false, bool hurry = false);
    ~FreshLevel();
    void Frame();

    App& app;
    Scene& scene;
    LevelBase& level;

private:
    const std::unique_ptr<StepPlayer> hands;

public:
    StepPlayer& player = *hands;
};
