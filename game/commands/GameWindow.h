#pragma once
#include "engine/draw/Window.h"
#include "game/App.h"

// The game in its window, with the player's mouse, fingers and keys.
class GameWindow {
public:
    GameWindow(const App::Options&, const Clock&, bool seen = true);
    bool Frame();                    // waits until it is due, or something happens; false when the window is closed

    App app;
    Window window;

private:
    void KeepSize();                 // for the next start

    double last, next;               // when the last frame was, and when the next one is due
};
