#pragma once
#include "engine/base/Signal.h"
#include "services/StandIns.h"
#include "services/TellTale.h"

class Preferences;

// Another firm's rewards for playing. It knows whether a player's account there is linked with this game, and shows the
// screens on which that is done.
class CashRewards {
public:
    enum class Status { Unknown, Eligible, Linked };

    virtual ~CashRewards() = default;
    virtual void Initialise(const std::string& deviceId, const std::string& accountId) = 0;     // again once more is known
    virtual Status GetStatus() const = 0;
    virtual bool CanShowRewardHub() const = 0;
    virtual void StartLinking() = 0;
    virtual void ShowRewardHub() = 0;
    virtual void SetPolling(bool on) = 0;        // for messages
    Signal<> changed;                            // the status, or whether there is a hub
    Signal<> hubShown;
    Signal<const std::string&> hubClosed;        // "completed", "cancelled" or "failed"
};

// Stands in for the firm with a page of its own. Whoever links there is linked at once, late, never, or twice.
class LocalCashRewards : public CashRewards {
public:
    LocalCashRewards(const StandIns& standIns, Preferences& preferences, TellTale& tellTale)
        : standIns(standIns), preferences(preferences), tellTale(tellTale) {}

    void Initialise(const std::string& deviceId, const std::string& accountId) override;
    Status GetStatus() const override { return status; }
    bool CanShowRewardHub() const override { return status == Status::Linked; }
    void StartLinking() override;
    void ShowRewardHub() override;
    void SetPolling(bool) override {}

    void Forget() { SetStatus(Status::Eligible); }               // the firm has lost its player
    std::function<void(std::function<void(bool agreed)>)> showPage;      // how the game shows it

private:
    void SetStatus(Status now);

    const StandIns& standIns;
    Preferences& preferences;
    TellTale& tellTale;
    Status status = Status::Unknown;
};
