#pragma once
#include "engine/base/Signal.h"

class App;

// Past some level the game is played only with a connection, if the operator wants it so.
class InternetGate {
public:
    explicit InternetGate(App& app);

    void ForceCheck();                           // now, without waiting for the next one
    bool IsChecking() const { return probing; }
    Signal<> opened;                             // the game goes on

private:
    void Reevaluate();
    void Tick();
    void Probe();
    void Complete(bool connected);
    double GetMinimumProbeSpacing() const;

    App& app;
    bool armed = false, connected = false, probing = false;
    int failures = 0;                            // of the page, one after the other
    double lastProbe = -1e9;
    long probe = 0;                              // the answer to an older one says nothing any more
};
