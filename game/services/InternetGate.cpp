/*
 * Keeps checking the connection once the player is past the level limit, and tells its listeners
 * whether the game may go on. Tick plans its own successor, asks the platform and, if the operator
 * wants it, has Probe send a HEAD request to a page. Either way the result ends in Complete, which
 * signals it while the gate is armed.
 */
#include "game/services/InternetGate.h"

#include "engine/base/Clock.h"
#include "engine/base/Waits.h"
#include "engine/net/Http.h"
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Outside.h"

InternetGate::InternetGate(const Clock& clock, Waits& waits, Http& http, Outside& outside, GameManager& game, const GameValues& values)
    : clock(clock), waits(waits), http(http), outside(outside), game(game), values(values) {
    game.levelUnlocked.Add([this] { Reevaluate(); });
    outside.cameBack.Add([this] { if (armed) ForceCheck(); });
}

void InternetGate::Reevaluate() {
    const InternetCheckConfig& config = values.internetCheck;
    // Once armed it stays armed while the check is enabled, even if the limit is raised later.
    // Switching the check off disarms it and opens the game at once.
    bool wasArmed = std::exchange(armed, config.enabled && (armed || game.LastUnlockedLevel() > config.offlineLevelLimit));
    if (armed == wasArmed) return;
    waits.End(this);
    if (armed) waits.Add(this, config.checkIntervalSeconds, [this] { Tick(); });
    else opened();
}

void InternetGate::ForceCheck() {
    lastProbe = -1e9;
    waits.End(this);
    Tick();
}

void InternetGate::Tick() {
    const InternetCheckConfig& config = values.internetCheck;
    waits.Add(this, config.checkIntervalSeconds, [this] { Tick(); });
    bool reachable = outside.isOnline();
    if (!reachable || !config.verifyWithUrl) {
        probing = false;
        failures = 0;
        Complete(reachable);
    } else if (!probing && clock.Seconds() - lastProbe >= GetMinimumProbeSpacing()) {
        Probe();
    }
}

void InternetGate::Probe() {
    const InternetCheckConfig& config = values.internetCheck;
    probing = true;
    http.Send({.address = config.verificationUrl, .method = "HEAD", .seconds = config.requestTimeoutSeconds},
                  [this, now = ++probe](const Http::Answer& answer) {
        // Tick clears probing when it settles the matter without the page, and a newer probe has a
        // higher number. A late answer must not overturn either.
        if (!probing || now != probe) return;
        probing = false;
        lastProbe = clock.Seconds();
        bool well = answer.status / 100 == 2;
        failures = well ? 0 : failures + 1;
        Complete(well);
    });
}

// The longer a page doesn't answer, the more seldom it is asked.
double InternetGate::GetMinimumProbeSpacing() const {
    const InternetCheckConfig& config = values.internetCheck;
    if (connected) return config.urlVerifyIntervalSeconds;
    if (failures < 2) return 0;
    // With checks every 5 seconds the pause is 10 after two failures, 20 after three, and from
    // four on 30 instead of 40. An interval above 30 is its own upper limit.
    float pause = config.checkIntervalSeconds * float(1 << std::min(failures - 1, 4));
    return std::min(pause, std::max(config.checkIntervalSeconds, 30.f));
}

// The signals come with each result, not only with a change, so listeners have to bear repetition.
void InternetGate::Complete(bool nowConnected) {
    connected = nowConnected;
    if (!armed) return;
    connected ? opened() : closed();
}
