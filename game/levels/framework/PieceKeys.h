#pragma once
#include "engine/scene/SceneReader.h"

// What scenes can say of the pieces that a player drags, swipes, turns and pinches.
PieceKeys LevelPieceKeys();
