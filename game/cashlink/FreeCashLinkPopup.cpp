#include "game/cashlink/CashLinkPopup.h"

// The invitation to link the player's account with the cash rewards.
class FreeCashLinkPopup : public CashLinkPopup {
    PIECE(Label, description, reward, cash);
    PIECE(Node, link, info);

    void Start() override {
        CashLinkPopup::Start();
        App& app = GetApp();
        const CashLinkConfig& config = app.values.cashLink;
        description->SetText(app.strings.Text("cash_link_fc_description", "<b><color=#FDA700>Zindle</color></b>"));
        reward->SetText(app.strings.Text("cash_link_popup_reward_line_1", config.linkReward));
        cash->SetText(app.strings.Text("cash_link_popup_reward_line_3", config.cashReward));
        WhenTapped(link, [this, &app] { app.cashLink.OpenLink(placement); });
        WhenTapped(info, [this, &app] { Open(app, "FreeCashInfoPopup", placement, [] {}); });
    }
};
SCRIPT(FreeCashLinkPopup);
