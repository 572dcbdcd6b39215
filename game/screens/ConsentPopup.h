#pragma once
#include "game/screens/Popup.h"
#include "game/screens/Switch.h"
#include "services/ConsentService.h"

// Asks the player what others may learn of her. As she leaves the switches, so it is, however she closes it.
class ConsentPopup : public Popup {
public:
    // As soon as a popup disturbs nobody. Unless the player has asked for it or begins to play, the screen settles first.
    static void Ask(App& app, LocalConsent::Choice now, std::function<void(LocalConsent::Choice)> answered, bool wanted);

    bool Back() override;

private:
    PIECE(Switch, play, ads);
    PIECE(Node, done);

    void Start() override;

    LocalConsent::Choice choice;
    std::function<void(LocalConsent::Choice)> answered = [](auto) {};
};
