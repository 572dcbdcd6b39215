#pragma once
#include "engine/base/Clock.h"

#include <string>
#include <vector>

class App;

// Reminds the player of the game while she is away from it. What of is planned anew whenever she leaves.
class MyNotificationController {
public:
    explicit MyNotificationController(App& app);

    struct Reminder {
        const char* channel;
        std::string title, text;
        WallTime due;
    };
    const std::vector<Reminder>& Pending() const { return pending; }

    void RequestPermission();
    void Step();                                 // while she is away

private:
    void SetAllNotifications();
    void Add(const char* channel, std::string text, WallTime due, std::string title = "Zindle");
    void AddBulbGift();
    void AddDaily();
    void AddChallenge();
    std::string OneOf(const char* key);
    void Open(const std::string& channel);

    App& app;
    std::vector<Reminder> pending;
};
