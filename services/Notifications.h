#pragma once
#include "engine/base/Signal.h"

#include <string>

// Messages that the desktop shows beside all windows. This one has no desktop, so nobody sees any.
class Notifications {
public:
    virtual ~Notifications() = default;
    virtual void RequestPermission(std::function<void(bool granted)> done) { done(false); }
    virtual void Show(const std::string& /*channel*/, const std::string& /*title*/, const std::string& /*text*/) {}
    virtual void CancelAll() {}                  // those that are still to be seen
    Signal<const std::string&> opened;           // the player has tapped the one of that channel
};
