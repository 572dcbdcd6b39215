#pragma once
#include "services/PushMessages.h"

class MyNotificationController;
class Preferences;
class Sdk;

// Whoever lets the game remind her hears the operator's messages, too.
class PushTopic {
public:
    PushTopic(Sdk&, MyNotificationController&, PushMessages&);

private:
    void Update();
    static void Log(const PushMessages::Message&);

    Sdk& sdk;
    const MyNotificationController& reminders;
    PushMessages& messages;
    std::optional<bool> isMember;                // as the service was told in this run
};
