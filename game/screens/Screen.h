#pragma once
#include "engine/scene/Script.h"
#include "game/core/App.h"

// The script of a screen, a bar or a popup: unlike a level's it knows the game.
class Screen : public Script {
public:
    virtual bool Back() { return false; }        // the back key; false passes it on

protected:
    App& GetApp() const { return static_cast<App&>(GetScene().engine); }
    void WhenTapped(Node& button, Action);       // a click with its sound
};
