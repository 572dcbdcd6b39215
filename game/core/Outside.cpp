/*
 * Hands links to a helper process of the system and works out from the window's state whether the
 * player is away. Open remembers the address, marks the link as followed and launches it; Step has
 * to be called repeatedly to collect the helper's exit status and report a failure. SetHidden and
 * SetFocused feed Update, which signals only changes. The shared followedLink decides whether a
 * lost focus counts as leaving.
 */
#include "game/core/Outside.h"

#include <cstring>
#include <fstream>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

static std::string Encoded(const std::string& text) {
    std::string encoded;
    // Unsigned, since isalnum must not get a negative value; a space becomes %20.
    for (unsigned char c : text) {
        bool plain = std::isalnum(c) || std::strchr("-._~", c);
        encoded += plain ? std::string(1, char(c)) : fmt::format("%{:02X}", c);
    }
    return encoded;
}

std::string MailLink(const std::string& address, const std::string& subject, const std::string& body) {
    return "mailto:" + address + "?subject=" + Encoded(subject) + "&body=" + Encoded(body);
}

// The link is one argument of a program, so nothing in it is taken for a command.
static pid_t OpenWithSystem(const std::string& link) {
    const char* words[] = {"setsid", "xdg-open", link.c_str(), nullptr};
    pid_t process;
    if (posix_spawnp(&process, words[0], nullptr, nullptr, const_cast<char**>(words), environ) != 0)
        throw std::runtime_error("no program can be started");
    return process;
}

// Whether the system knows where to send what is for nobody near.
static bool HasDefaultRoute() {
    static const std::string everywhere = "00000000", everywhere6(32, '0');
    std::ifstream routes("/proc/net/route"), routes6("/proc/net/ipv6_route");
    for (std::string line; std::getline(routes, line);)
        if (line.find('\t' + everywhere + '\t') != line.npos) return true;
    // An all-zero destination with prefix 00 can also be the unreachable route on lo, which leads
    // nowhere.
    for (std::string line; std::getline(routes6, line);)
        if (line.starts_with(everywhere6 + " 00 ") && !line.ends_with(" lo")) return true;
    return false;
}

Outside::Outside() : launch([this](const std::string& link) { opener = OpenWithSystem(link); }), isOnline(HasDefaultRoute) {}

void Outside::Open(const std::string& link, const std::string& shownAddress) {
    if (!link.starts_with("https://") && !link.starts_with("mailto:"))
        return LogWarning("a link that is neither a web page nor a mail isn't opened: {}", link);
    address = shownAddress.empty() ? link : shownAddress;
    followedLink = true;
    linkFollowed();
    launch(link);
}

// A browser can run on as the opener itself. How that ends, after the player has seen it, says nothing.
void Outside::Step() {
    int result;
    // WNOHANG keeps the game from waiting: 0 means that the opener still runs.
    if (!opener || waitpid(opener, &result, WNOHANG) == 0) return;
    opener = 0;
    // Update clears followedLink on the player's return, so a failure after that stays silent.
    // Taking it here keeps a later loss of focus from counting as a visit.
    if (result != 0 && std::exchange(followedLink, false)) notOpened();
}

void Outside::CopyAddress() {
    copy(address);
    visited();
}

void Outside::SetHidden(bool now) {
    hidden = now;
    Update();
}

void Outside::SetFocused(bool now) {
    focused = now;
    Update();
}

void Outside::Update() {
    bool now = hidden || (followedLink && !focused);
    if (now == away) return;
    away = now;
    if (away) return left();
    followedLink = false;
    cameBack();
    visited();
}
