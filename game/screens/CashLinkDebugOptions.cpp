/*
 * Adds one category to the debug page: a field for a configuration, and actions that apply it, log
 * the state, check the link and show the invitation. All of them work directly on the app's
 * CashLinkManager.
 */
#include "game/screens/DebugPage.h"
#include "game/services/CashLinkManager.h"

// A look at the cash rewards, with a configuration of the tester's own if she has typed one.
class CashLinkDebugOptions : public DebugPage {
    const std::string category = "Cash Link";

    void Start() override {
        DebugPage::Start();
        CashLinkManager& cashLink = GetApp().cashLink;
        AddValue(category, "Config", "");
        AddAction(category, "Use Config", [this, &cashLink] {
            cashLink.SetConfigJsonOverride(Typed("Config"));
            // What the manager holds afterwards decides the message, not what was typed.
            Say(cashLink.qa.config ? "Cash link config replaced." : "Cash link config is the operator's.");
        });
        AddAction(category, "Log Cash Link", [this, &cashLink] {
            // The entry's value is the index, so the names must keep the order of its enum.
            static constexpr const char* entries[] = {"Hidden", "Link", "RewardProgression"};
            Say(fmt::format("Cash Link\nEntry: {}\nGranted: {}\n{}", entries[int(cashLink.EvaluateEntry())], cashLink.qa.grantedTotal,
                            fmt::join(cashLink.qa.lastEvents, "\n")));
        });
        AddAction(category, "Check Link", [&cashLink] { cashLink.CheckCompleted(); });
        AddAction(category, "Show Invitation", [this, &cashLink] { Close([&cashLink] { cashLink.TryShowPopup(); }); });
    }
};
SCRIPT(CashLinkDebugOptions);
