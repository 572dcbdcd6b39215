#pragma once
#include "game/screens/Popup.h"

// What a hand can do with a phone. The level waits meanwhile.
class PhoneMenu : public Popup {
public:
    Signal<const std::string&> picked;           // "TurnLeft" ...: the name of its piece
    Signal<> asked;                              // for the lesson about the mouse
    std::string guided;                          // the one that the player is to be shown, if any
    const Pointer* hand = nullptr;               // that stays on the phone

private:
    PIECE(Node, motions, ring, info);

    void Start() override;
    void OfferByHand(Node& motion);
    void Pick(const std::string& motion);
};
