#pragma once
#include "engine/scene/Scene.h"

// What was to be seen until now. It fades away over the next screen and keeps hasty fingers off it.
std::unique_ptr<Scene> MakeAfterimage(Engine&, std::vector<DrawItem>, std::function<void(Scene&)> gone);
