#include "game/screens/Screen.h"

// An advertisement opens, or its network needs a while to say that it doesn't.
class AdComing : public Screen {
    bool Back() override { return true; }
};
SCRIPT(AdComing);
