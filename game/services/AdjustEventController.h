#pragma once

class Attribution;
class GameManager;
class Outside;
class Preferences;
class Waits;

// Tells the attribution service of players who come far and stay long enough to mean it.
class AdjustEventController {
public:
    AdjustEventController(Waits&, Preferences&, Attribution&, GameManager&, Outside&);
    int SecondsPast() const;                     // played since the game was installed

private:
    void CheckAndSentReachLevelEvent();
    void KeepTime();
    void KeepTimeOnAndOn();                      // a kill costs no more than the last seconds

    Waits& waits;
    Preferences& preferences;
    Attribution& attribution;
    GameManager& game;
    const int playedBefore;                      // seconds, until this start
};
