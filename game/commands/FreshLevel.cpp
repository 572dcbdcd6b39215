/*
 * Opens a level in an app that may have played others, and when done lets go of pointers and mouse
 * and closes the layers below App::popupHeight.
 */
#include "game/commands/FreshLevel.h"

#include "game/commands/Levels.h"
#include "game/commands/MousePlayer.h"

FreshLevel::FreshLevel(App& app, const std::string& name, bool mouse, bool hurry)
    : app(app), scene(OpenAlone(app, name)), level(LevelIn(scene)), hands(MakePlayer(app, scene, mouse, hurry)) {
    if (mouse) app.OpenControls(scene);
    app.random = Random(1);
    app.device.Hold(Device::Pose::Portrait);
    // Seed and pose are set before this first step.
    app.layers.Step(StepPlayer::frame);
}

FreshLevel::~FreshLevel() {
    for (auto& pointer : app.pointers.All()) app.pointers.Release(pointer->id);
    app.mouse.Enter(nullptr);
    app.layers.CloseBelow(App::popupHeight);
    app.layers.Step(StepPlayer::frame);
}

void FreshLevel::Frame() {
    player.Frame();
    app.layers.Step(StepPlayer::frame);
}
