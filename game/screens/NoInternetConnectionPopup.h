#pragma once
#include "game/core/RemoteLevels.h"
#include "game/screens/Popup.h"

// Brings a level, if it isn't packed with the game. There is a panel to be seen only if that fails.
class NoInternetConnectionPopup : public Popup {
public:
    static void Fetch(App&, const std::string& level, Action then);
    bool Back() override;

private:
    PIECE(Node, waiting, refresh);
    PIECE(Label, title, words);

    void Start() override;
    void Answered(RemoteLevels::Answer);

    std::string level;
    Action then;
    bool failed = false;
};
