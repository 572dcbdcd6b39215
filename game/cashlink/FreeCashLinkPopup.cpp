/*
 * Fills in the invitation from the config and leads on to linking or to the explanation.
 */
#include "game/cashlink/CashLinkPopup.h"
#include "game/core/Strings.h"
#include "game/services/CashLinkManager.h"

// The invitation to link the player's account with the cash rewards.
class FreeCashLinkPopup : public CashLinkPopup {
    PIECE(Label, description);
    PIECE(Node, reward, cash, link, info);

    void Start() override {
        App& app = GetApp();
        const CashLinkConfig& config = app.cashLink.Config();
        std::string words = app.strings.Text("cash_link_fc_description", "<b><color=#FDA700>Zindle</color></b>");
        description->SetText("<color=#6b5a78>" + words + "</color>");
        Say(reward, app.strings.Text("cash_link_popup_reward_line_1", app.cashLink.LinkReward()));
        Say(cash, app.strings.Text("cash_link_popup_reward_line_3", config.cashReward));
        // Has to be settled before CashLinkPopup::Start, whose Reveal leaves out hidden lines and
        // closes the gap. A reward of 0 or an empty cash text hides its line.
        reward->SetShown(app.cashLink.LinkReward() > 0);
        cash->SetShown(!config.cashReward.empty());
        CashLinkPopup::Start();
        WhenTapped(link, [this, &app] { app.cashLink.OpenLink(placement); });
        // Opened with an empty action, so closing the explanation doesn't start another
        // invitation.
        WhenTapped(info, [this, &app] { Open(app, "FreeCashInfoPopup", placement, [] {}); });
    }
};
SCRIPT(FreeCashLinkPopup);
