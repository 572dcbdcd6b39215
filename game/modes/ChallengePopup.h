#pragma once
#include "game/screens/Popup.h"

// What the popups of the level challenge share.
class ChallengePopup : public Popup {
protected:
    std::string Words(const std::string& key) const;       // a text that names the levels and the time
    void LoadNextLevel();                                  // on with the game, from wherever the popup is open
};
