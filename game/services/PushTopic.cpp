/*
 * Keeps the "main" topic in step with the notifications_on setting and logs incoming messages. Two
 * signals lead to Update, in either order, and it does nothing until both of its conditions hold.
 * The outcome of a request comes back through a callback.
 */
#include "game/services/PushTopic.h"

#include "engine/base/Preferences.h"
#include "game/services/MyNotificationController.h"
#include "sdk/Sdk.h"

PushTopic::PushTopic(Sdk& sdk, MyNotificationController& reminders, PushMessages& messages)
    : sdk(sdk), reminders(reminders), messages(messages) {
    messages.received.Add(Log);
    sdk.WhenAnalyticsStarted([this] { Update(); });
    reminders.permitted.Add([this] { Update(); });
}

void PushTopic::Update() {
    if (!reminders.IsPermissionRequested() || !sdk.IsAnalyticsStarted()) return;
    bool wanted = sdk.preferences.Int("notifications_on", 1) == 1;
    // An empty isMember equals neither value, so the first pass asks even for false. It is stored
    // before the answer, so a second call meanwhile doesn't ask again.
    if (std::exchange(isMember, wanted) == wanted) return;
    messages.SetJoined("main", wanted, [this, wanted](bool well) {
        // If the wish has changed since, isMember belongs to the newer request and stays.
        if (!well && isMember == wanted) isMember.reset();       // the next occasion is another try
        if (well && wanted) LogInfo("---------------SUBSCRIBED TO main topic.");
    });
}

void PushTopic::Log(const PushMessages::Message& message) {
    std::string text = "Received a new message";
    for (auto& [name, value] : {std::pair("title", message.title), std::pair("body", message.body), std::pair("android channel_id", message.channel),
                                std::pair("from", message.from), std::pair("link", message.link)})
        if (!value.empty()) text += fmt::format("\n{}: {}", name, value);
    if (!message.data.empty()) text += "\ndata:";
    for (auto& [key, value] : message.data) text += fmt::format("\n  {}: {}", key, value);
    LogInfo("{}", text);
}
