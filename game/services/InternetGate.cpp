#include "game/services/InternetGate.h"

#include "game/core/App.h"

InternetGate::InternetGate(App& app) : app(app) {
    app.sdk.remote.fetched.Add([this](bool) { Reevaluate(); });
    app.game.levelUnlocked.Add([this] { Reevaluate(); });
    app.outside.cameBack.Add([this] { if (armed) ForceCheck(); });
}

void InternetGate::Reevaluate() {
    const InternetCheckConfig& config = app.values.internetCheck;
    bool wasArmed = std::exchange(armed, config.enabled && (armed || app.game.LastUnlockedLevel() > config.offlineLevelLimit));
    if (armed == wasArmed) return;
    app.waits.End(this);
    if (armed) app.waits.Add(this, config.checkIntervalSeconds, [this] { Tick(); });
    else opened();
}

void InternetGate::ForceCheck() {
    lastProbe = -1e9;
    app.waits.End(this);
    Tick();
}

void InternetGate::Tick() {
    const InternetCheckConfig& config = app.values.internetCheck;
    app.waits.Add(this, config.checkIntervalSeconds, [this] { Tick(); });
    bool reachable = app.outside.isOnline();
    if (!reachable || !config.verifyWithUrl) {
        probing = false;
        failures = 0;
        Complete(reachable);
    } else if (!probing && app.clock.Seconds() - lastProbe >= GetMinimumProbeSpacing()) {
        Probe();
    }
}

void InternetGate::Probe() {
    const InternetCheckConfig& config = app.values.internetCheck;
    probing = true;
    app.http.Send({.address = config.verificationUrl, .method = "HEAD", .seconds = config.requestTimeoutSeconds},
                  [this, now = ++probe](const Http::Answer& answer) {
        if (!probing || now != probe) return;
        probing = false;
        lastProbe = app.clock.Seconds();
        bool well = answer.status / 100 == 2;
        failures = well ? 0 : failures + 1;
        Complete(well);
    });
}

// The longer a page doesn't answer, the more seldom it is asked.
double InternetGate::GetMinimumProbeSpacing() const {
    const InternetCheckConfig& config = app.values.internetCheck;
    if (connected) return config.urlVerifyIntervalSeconds;
    if (failures < 2) return 0;
    float pause = config.checkIntervalSeconds * float(1 << std::min(failures - 1, 4));
    return std::min(pause, std::max(config.checkIntervalSeconds, 30.f));
}

void InternetGate::Complete(bool nowConnected) {
    connected = nowConnected;
    if (!armed) return;
    if (connected) opened();
    else app.OpenPopup("InternetCheckPopup");
}
