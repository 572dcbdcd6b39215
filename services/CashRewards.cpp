/*
 * Keeps in the preferences whether the player is linked, and lets the game's page stand for the
 * firm's screens. Each change of status goes through SetStatus, which stores it before it signals.
 */
#include "services/CashRewards.h"

#include "engine/base/Preferences.h"

static constexpr const char* linkedKey = "stand-in.cashRewards.linked";

void LocalCashRewards::SetStatus(Status now) {
    status = now;
    preferences.Set(linkedKey, now == Status::Linked);
    changed();
}

void LocalCashRewards::Initialise(const std::string& deviceId, const std::string& accountId) {
    tellTale.Write(fmt::format("the cash rewards know the player as {} {}", deviceId, accountId));
    // Only the first call with a device id settles the status; later ones find it known and leave
    // it.
    if (!deviceId.empty() && status == Status::Unknown) SetStatus(preferences.Int(linkedKey) ? Status::Linked : Status::Eligible);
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
