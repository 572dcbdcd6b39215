#include "game/screens/Popup.h"
#include "game/services/InternetGate.h"

// Nothing goes on until there is a connection again.
class InternetCheckPopup : public Popup {
public:
    bool Back() override { return true; }

private:
    PIECE(Node, refresh, spinner);

    void Start() override {
        Popup::Start();
        spinner->Hide();
        WhenTapped(refresh, [this] { Refresh(); });
        Listen(GetApp().internetGate.opened, [this] { Close(); });
    }

    // Busy for a moment at least, so that the player sees that something was done.
    Routine Refresh() {
        refresh->Hide();
        spinner->Show();
        GetApp().internetGate.ForceCheck();
        co_await Wait(0.6f);
        while (GetApp().internetGate.IsChecking()) co_await Wait(0.1f);
        spinner->Hide();
        refresh->Show();
    }
};
SCRIPT(InternetCheckPopup);
