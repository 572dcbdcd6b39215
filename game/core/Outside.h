#pragma once
#include "engine/base/Signal.h"

#include <string>

// A mail to write, whatever characters are in it.
std::string MailLink(const std::string& address, const std::string& subject, const std::string& body);

// The world outside the game: what is opened there, and when the player goes and comes back. A game that merely lost
// the focus can still be seen, so that counts only after the player has followed a link.
class Outside {
public:
    // A web page or a mail; nothing else is opened. Where no program does that, the player is told the address.
    void Open(const std::string& link, const std::string& shownAddress = "");
    const std::string& Address() const { return address; }       // of the last link
    Signal<> notOpened;
    void CopyAddress();
    void AwaitVisit() { followedLink = true; }   // one more return counts, wherever the player goes
    Signal<> visited;                            // perhaps: the player has come back, or takes the address along
    void Step();

    bool IsAway() const { return away; }
    Signal<> left, cameBack;
    Signal<> linkFollowed;                       // the game itself sends the player away

    void SetHidden(bool);                        // the window was minimised, or is back
    void SetFocused(bool);

    std::function<void(const std::string& link)> launch;
    std::function<bool()> isOnline;              // there is a way to the internet
    std::function<void(const std::string& text)> copy = [](const std::string&) {};      // for pasting elsewhere
    Action leave = [] {}, restore = [] {};       // the game, and its window

    Outside();

private:
    void Update();

    std::string address;
    int opener = 0;                              // the program that is asked to open a link, while it runs
    bool hidden = false, focused = true, followedLink = false, away = false;
};
