#pragma once
#include "game/screens/Screen.h"

// Tells what its piece is for when the mouse rests on it, or at once when the player is to be shown it.
class Tip : public Screen {
public:
    bool insists = false;

protected:
    PIECE(Node, tip);
    void Step() override;

private:
    bool shown = false;
};
