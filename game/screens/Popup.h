#pragma once
#include "game/screens/Screen.h"

// A panel that slides in over everything else, from where its scene puts it, and out again. The back key closes it,
// and so does a button named "close", if the panel has one.
class Popup : public Screen {
public:
    bool Back() override { Close(); return true; }

protected:
    PIECE(Node, shade, panel);

    void Start() override;
    void Close(Action then = {});                // then: when the panel has gone

private:
    Vec2 outside;
    bool closing = false;
};
