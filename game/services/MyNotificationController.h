#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Signal.h"

#include <string>
#include <vector>

class GameManager;
struct GameValues;
class Gifts;
class LevelChallenge;
class Notifications;
class Preferences;
class Random;
class Strings;
class Weekly;

// Reminds the player of the game while she is away from it. What of is planned anew whenever she leaves.
class MyNotificationController {
public:
    MyNotificationController(const Clock&, Preferences&, Random&, const Strings&, const GameValues&, GameManager&, Gifts&, const Weekly&,
                             const LevelChallenge&, Notifications&);

    struct Reminder {
        const char* channel;
        std::string title, text;
        WallTime due;
    };
    static constexpr const char* daily = "channel_id_zn_003";    // a new level of the day
    const std::vector<Reminder>& Pending() const { return pending; }

    void SetAllNotifications();
    void RequestPermission();
    bool IsPermissionRequested() const;
    Signal<> permitted;
    void Step();                                 // while she is away

private:
    bool IsOver(const Reminder&) const;
    void Add(const char* channel, std::string text, WallTime due, std::string title = "Zindle");
    void AddBulbGift();
    void AddDaily();
    void AddChallenge();
    std::string OneOf(const char* key);

    const Clock& clock;
    Preferences& preferences;
    Random& random;
    const Strings& strings;
    const GameValues& values;
    GameManager& game;
    Gifts& gifts;
    const Weekly& weekly;
    const LevelChallenge& challenge;
    Notifications& notifications;
    std::vector<Reminder> pending;
};
