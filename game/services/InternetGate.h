#pragma once
#include "engine/base/Signal.h"

class Clock;
class GameManager;
struct GameValues;
class Http;
class Outside;
class Waits;

// Past some level the game is played only with a connection, if the operator wants it so.
class InternetGate {
public:
    InternetGate(const Clock&, Waits&, Http&, Outside&, GameManager&, const GameValues&);

    void Reevaluate();                           // the operator may want it otherwise now
    void ForceCheck();                           // now, without waiting for the next one
    bool IsChecking() const { return probing; }
    Signal<> opened, closed;                     // the game goes on; it waits for a connection

private:
    void Tick();
    void Probe();
    void Complete(bool connected);
    double GetMinimumProbeSpacing() const;

    const Clock& clock;
    Waits& waits;
    Http& http;
    Outside& outside;
    GameManager& game;
    const GameValues& values;
    bool armed = false, connected = false, probing = false;
    int failures = 0;                            // of the page, one after the other
    double lastProbe = -1e9;
    long probe = 0;                              // the answer to an older one says nothing any more
};
