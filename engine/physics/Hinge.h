#pragma once
#include "engine/scene/Component.h"

// Pins the body below which its piece stands to the scene: on one hinge a body swings, two hold it still.
class Hinge : public Copyable<Hinge> {
public:
    float turn = 0;                  // as soon as nothing else pins the body, a motor turns it that far and holds it there
};
