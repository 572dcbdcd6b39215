#pragma once
#include "engine/draw/Renderer.h"

class App;

// What a level's picture doesn't show. A dot stands where a press gets to a piece, in a colour for each piece. Solid shapes have
// red edges, and others that notice what meets them blue ones. The arrow at the side points down, as the phone is held.
DrawItem Outlines(const App&);
