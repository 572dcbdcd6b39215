#pragma once
#include "game/screens/Popup.h"

// What it says comes line by line, and it can be closed once all has been said.
class CashLinkPopup : public Popup {
public:
    static void Open(App& app, const std::string& sceneName, const std::string& placement, Action closed);
    bool Back() override;

protected:
    PIECE(Node, lines);

    void Start() override;
    static void Say(Node& line, const std::string& words);

    std::string placement;                       // from where it was opened

private:
    Routine Reveal();
    void Leave();

    Action closed;
    bool isRevealed = false;
};
