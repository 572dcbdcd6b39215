#pragma once
#include "services/Notifications.h"

#include <map>

typedef struct _GDBusConnection GDBusConnection;
typedef struct _GVariant GVariant;

// The desktop's own notifications, over its message bus. Without a desktop nobody is asked.
class DesktopNotifications : public Notifications {
public:
    DesktopNotifications();
    ~DesktopNotifications() override;
    DesktopNotifications(const DesktopNotifications&) = delete;

    void RequestPermission(std::function<void(bool granted)> done) override { done(bus != nullptr); }
    void Show(const std::string& channel, const std::string& title, const std::string& text) override;
    void CancelAll() override;
    void Hear();                                 // what the desktop has said since

private:
    GVariant* Ask(const char* method, GVariant* words) const;

    GDBusConnection* bus;
    unsigned subscription = 0;
    std::map<unsigned, std::string> shown;       // channels by the numbers that the desktop gave
};
