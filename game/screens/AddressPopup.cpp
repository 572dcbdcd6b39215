#include "game/core/Outside.h"
#include "game/screens/Popup.h"

// Nothing here opens links, so the player gets the address.
class AddressPopup : public Popup {
    PIECE(Label, address);
    PIECE(Node, copy, copied);

    void Start() override {
        Popup::Start();
        Outside& outside = GetApp().outside;
        address->SetText(outside.Address());
        WhenTapped(copy, [this, &outside] {
            outside.CopyAddress();
            copied->PopIn();
        });
    }
};
SCRIPT(AddressPopup);
