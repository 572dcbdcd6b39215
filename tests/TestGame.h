#pragma once
#include "game/App.h"
#include "services/Notifications.h"
#include "tests/FakeClock.h"

struct FakeDesktop : Notifications {
    void RequestPermission(std::function<void(bool granted)> done) override { done(true); }
    void Show(const std::string& channel, const std::string&, const std::string&) override { shown.insert(channel); }
    std::set<std::string> shown;
};

// The whole game on a fake clock, played by tapping on what is to be seen. Every level is the same easy one.
class TestGame {
public:
    // In the folder stand what the player keeps and levels that aren't packed.
    explicit TestGame(const std::string& services = "", const std::filesystem::path& home = {}, const std::string& backend = "");

    static constexpr float frame = 1 / 60.f;
    void Run(float seconds);
    bool Until(const std::function<bool()>& condition);          // for what comes over the network, in its own time
    void PassDays(int days);                     // their gifts were taken

    // A piece of that name that a finger would reach; with a text, one that shows it. None: a null.
    Node* Seen(const std::string& name, const std::string& text = "") const { return Find(name, text).first; }
    void Tap(const std::string& name, const std::string& text = "");
    void Swipe(Vec2 from, Vec2 to);
    void Back();                                 // the key

    Action afterFrame = [] {};
    FakeClock clock;
    FakeDesktop desktop;
    App app;

private:
    std::pair<Node*, Vec2> Find(const std::string& name, const std::string& text) const;
};
