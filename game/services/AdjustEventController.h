#pragma once

class App;

// Tells the attribution service of players who come far and stay long enough to mean it.
class AdjustEventController {
public:
    explicit AdjustEventController(App& app);
    int SecondsPast() const;                     // played since the game was installed

private:
    void CheckAndSentReachLevelEvent();
    void KeepTime();

    App& app;
    const int playedBefore;                      // seconds, until this start
};
