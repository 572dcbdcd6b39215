#include "services/CashRewards.h"

void LocalCashRewards::SetStatus(Status now) {
    status = now;
    changed();
}

void LocalCashRewards::Initialise(const std::string& deviceId, const std::string&) {
    if (!deviceId.empty() && status == Status::Unknown) SetStatus(Status::Eligible);
}

void LocalCashRewards::StartLinking() {
    showPage([this](bool agreed) {
        if (agreed) standIns.Answer("cash-rewards", [this](bool well) { if (well) SetStatus(Status::Linked); });
    });
}

void LocalCashRewards::ShowRewardHub() {
    hubShown();
    showPage([this](bool agreed) { hubClosed(agreed ? "completed" : "cancelled"); });
}
