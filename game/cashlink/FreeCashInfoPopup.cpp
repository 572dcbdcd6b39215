/*
 * Fills in the three steps, with a general sentence where the config names no cash reward, and
 * leaves the rest to CashLinkPopup.
 */
#include "game/cashlink/CashLinkPopup.h"
#include "game/core/Strings.h"
#include "game/services/CashLinkManager.h"

// What the cash rewards are, in three steps.
class FreeCashInfoPopup : public CashLinkPopup {
    PIECE(Node, begin, earn, goOn);

    void Start() override {
        App& app = GetApp();
        const std::string& cash = app.cashLink.Config().cashReward;
        Say(begin, app.strings.Text("cash_link_info_step_register", "Zindle"));
        Say(earn, cash.empty() ? app.strings.Text("cash_link_popup_reward_line_2") : app.strings.Text("cash_link_fc_info_step_2", cash));
        CashLinkPopup::Start();
        // Goes through Back, so the button does nothing until all lines are revealed.
        WhenTapped(goOn, [this] { Back(); });
    }
};
SCRIPT(FreeCashInfoPopup);
