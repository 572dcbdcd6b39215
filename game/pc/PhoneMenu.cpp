#include "game/pc/PhoneMenu.h"

#include "game/pc/Tip.h"

void PhoneMenu::Start() {
    Popup::Start();
    WhenClicked(shade, [this] { Close(); });
    WhenTapped(info, [this] { Close([this] { asked(); }); });
    for (Node* motion : motions->Children()) {
        if (motion->name == "ByHand") OfferByHand(*motion);
        else WhenTapped(*motion, [this, motion] { Pick(motion->name); });
        if (motion->name != guided) continue;
        motion->Find("halo")->Show();
        motion->Get<Tip>()->insists = true;
    }
}

// The hand stays on the phone to turn it, so it begins with a hold. Who only clicks is told so.
void PhoneMenu::OfferByHand(Node& motion) {
    WhenPressed(motion, [this, &motion] {
        hand = motion.Get<Button>()->Held().back();
        ring->PopIn(1).Then([this] { Pick("ByHand"); });
    });
    WhenReleased(motion, [this, &motion] {
        ring->KillTweens();
        ring->Hide();
        motion.Get<Tip>()->insists = true;
    });
}

void PhoneMenu::Pick(const std::string& motion) {
    Close([this, motion] { picked(motion); });
}
SCRIPT(PhoneMenu);
