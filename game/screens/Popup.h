#pragma once
#include "game/screens/Screen.h"

// A panel that slides in over everything else and out again. The back key closes it.
class Popup : public Screen {
public:
    bool Back() override { Close(); return true; }

protected:
    PIECE(Node, shade, panel);

    void Start() override;
    void Close();

private:
    Vec2 outside;                                // where its scene puts it
    bool closing = false;
};
