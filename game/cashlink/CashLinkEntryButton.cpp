/*
 * Shows the button and its badge according to what CashLinkManager says the player can do now, and
 * asks again whenever that may have changed.
 */
#include "game/screens/Screen.h"
#include "game/services/CashLinkManager.h"

// The way to the cash rewards, while there is something for the player.
class CashLinkEntryButton : public Screen {
    PIECE(Node, button, newBadge);
    using Entry = CashLinkManager::Entry;

    void Start() override {
        CashLinkManager& cashLink = GetApp().cashLink;
        Refresh();
        Listen(cashLink.eligibilityMaybeChanged, [this] { Refresh(); });
        // The entry is evaluated anew at the tap, so the choice doesn't rest on what the last
        // Refresh saw.
        WhenTapped(button, [&cashLink] {
            if (cashLink.EvaluateEntry() == Entry::RewardProgression) cashLink.OpenRewardProgression("menu_button");
            else cashLink.ShowLinkPopup("menu_button");
        });
    }

    void Refresh() {
        Entry entry = GetApp().cashLink.EvaluateEntry();
        button->SetShown(entry != Entry::Hidden);
        newBadge->SetShown(entry == Entry::Link);
    }
};
SCRIPT(CashLinkEntryButton);
