#include "game/cashlink/CashLinkPopup.h"

// What the cash rewards are, in three steps.
class FreeCashInfoPopup : public CashLinkPopup {
    PIECE(Label, begin, earn);
    PIECE(Node, goOn);

    void Start() override {
        CashLinkPopup::Start();
        App& app = GetApp();
        begin->SetText(app.strings.Text("cash_link_info_step_register", "Zindle"));
        earn->SetText(app.strings.Text("cash_link_fc_info_step_2", app.values.cashLink->cashReward));
        WhenTapped(goOn, [this] { Back(); });
    }
};
SCRIPT(FreeCashInfoPopup);
