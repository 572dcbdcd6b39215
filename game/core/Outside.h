#pragma once
#include "engine/base/Signal.h"

#include <string>

// A mail to write, whatever characters are in it.
std::string MailLink(const std::string& address, const std::string& subject, const std::string& body);

// The world outside the game: what is opened there, and when the player goes and comes back. A game that merely lost
// the focus can still be seen, so that counts only after the player has followed a link.
class Outside {
public:
    void Open(const std::string& link);          // a web page or a mail; nothing else is opened
    bool IsAway() const { return away; }
    Signal<> left, cameBack;
    Signal<> linkFollowed;                       // the game itself sends the player away

    void SetHidden(bool);                        // the window was minimised, or is back
    void SetFocused(bool);

    std::function<void(const std::string& link)> launch;
    Action minimise = [] {};

    Outside();

private:
    void Update();

    bool hidden = false, focused = true, followedLink = false, away = false;
};
