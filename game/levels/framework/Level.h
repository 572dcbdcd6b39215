#pragma once
// What a level's script needs.
#include "game/levels/framework/LevelBase.h"

#define LEVEL(Class) SCRIPT(Class)
