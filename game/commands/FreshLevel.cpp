#include "game/commands/FreshLevel.h"

#include "game/commands/Levels.h"

FreshLevel::FreshLevel(App& app, const std::string& name)
    : app(app), scene(OpenAlone(app, name)), level(LevelIn(scene)), player(app.layers, scene, NamedValues(scene), false) {
    app.random = Random(1);
    app.device.Hold(Device::Pose::Portrait);
    app.layers.Step(StepPlayer::frame);
}

FreshLevel::~FreshLevel() {
    for (auto& pointer : app.pointers.All()) app.pointers.Release(pointer->id);
    app.layers.Close(scene);
    app.layers.Step(StepPlayer::frame);
}

void FreshLevel::Frame() {
    player.Frame();
    app.layers.Step(StepPlayer::frame);
}
