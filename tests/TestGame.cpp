/*
 * Plays the whole App without a window, on a clock that moves when told to. The constructor gives
 * one and the same easy level to the ids of both level lists, starts the services and opens the
 * first level. After that an action sends a pointer or key event and then calls Run, which steps
 * clock and app together, so that the effects are there when the call returns. Find probes the
 * screen through the app's own pointer search, so Tap presses what a finger would reach there.
 */
#include "tests/TestGame.h"

#include "game/GameManager.h"
#include "game/core/Gifts.h"
#include "game/core/LevelOrder.h"
#include "game/core/Weekly.h"
#include "game/levels/framework/Level.h"
#include "game/levels/framework/LevelBase.h"
#include "sdk/Sdk.h"
#include "sdk/ads/Ads.h"

#include <gtest/gtest.h>

// A click on answer wins at once. The other two both end in Res: mistake without a routine, slip
// with one that lasts until the piece has vanished.
class EasyLevel : public LevelBase {
    PIECE(Node, answer, mistake, slip);
    void Start() override {
        WhenClicked(answer, [this] { Win(); });
        WhenClicked(mistake, [this] { Res(); });
        WhenClicked(slip, [this] { Res(Fall()); });
    }
    Routine Fall() { co_await slip->Vanish(); }
};
LEVEL(EasyLevel);

static const char* const easyLevel = R"(easy level
{"question": "?", "endText": "!", "script": "EasyLevel", "pieces": {
    "answer": {"fill": "#43b581", "size": [200, 200]}, "mistake": {"like": "answer", "at": [0, -300]}, "slip": {"like": "answer", "at": [0, 300]}}})";

TestGame::TestGame(const std::string& services, const std::filesystem::path& home, const std::string& backend)
    : app({.packs = std::filesystem::canonical("/proc/self/exe").parent_path(), .home = home, .silent = true,
           .levels = home, .backend = backend, .services = services, .desktop = &desktop}, clock) {
    for (const std::vector<int>& levels : {app.order.Levels(), app.weekly.WeeklyPuzzles()})
        for (int id : levels) app.scenes.Add("Level" + std::to_string(id), easyLevel);
    app.preferences.Set("IABTCF_gdprApplies", 0);        // this player needn't be asked
    app.sdk.Start();
    // Only the waits are stepped here, in whole seconds: no frame is run and clock.now stays where
    // it is.
    for (int second = 0; second < 15; second++) app.waits.Step(1);       // the first advertisements are there
    app.game.OpenLevel(0);
    Run(1);
}

void TestGame::Run(float seconds) {
    // Run(frame) is exactly one step, since time then equals seconds and the loop ends.
    for (float time = 0; time < seconds; time += frame) {
        // The clock counts in whole ticks, so the float must be rounded. It moves before the step,
        // so that the app sees the new time.
        clock.now += std::chrono::round<WallTime::duration>(std::chrono::duration<float>(frame));
        app.Step(frame);
        afterFrame();
    }
}

bool TestGame::Until(const std::function<bool()>& condition) {
    // Each round plays one frame and then really sleeps, which gives the network's threads time.
    // After 5000 rounds, about 83 seconds of play, it gives up and the last answer counts.
    for (int i = 0; i < 5000 && !condition(); i++) {
        Run(frame);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return condition();
}

void TestGame::PassDays(int days) {
    clock.now += std::chrono::days(days);
    for (Gift gift : {Gift::Notification, Gift::Daily}) app.gifts.Taken(gift);
    app.ads.IsRewardedReady();                   // those of yesterday are loaded anew
    for (int i = 0; i < 3; i++) app.waits.Step(0.1f);
}

static bool Shows(Node& piece, const std::string& text) {
    // With an empty text any piece will do, even one without a label.
    bool found = text.empty();
    piece.ForEach([&](Node& each) {
        auto* label = dynamic_cast<Label*>(&each);
        found |= label && label->IsShown() && label->Text() == text;
    });
    return found;
}

std::pair<Node*, Vec2> TestGame::Find(const std::string& name, const std::string& text) const {
    constexpr float step = 20;
    // From the top left, 71 rows (700 to -700) of 40 points (-390 to 390). A piece narrower than
    // 20 can slip between them. The place returned is the first point that hit, not the middle.
    for (float y = 700; y > -711; y -= step) {
        for (float x = -390; x < 400; x += step) {
            Node* node = app.pointers.Find({x, y});
            if (node && node->name == name && Shows(*node, text)) return {node, {x, y}};
        }
    }
    return {};
}

void TestGame::Tap(const std::string& name, const std::string& text) {
    auto [node, place] = Find(name, text);
    if (!node) {
        std::string open;
        for (auto& [scene, file] : app.scenes.Entries())
            if (app.layers.Find(scene)) open += ' ' + std::string(scene);
        // This fails the test but doesn't end it, so the return is needed to press nothing.
        ADD_FAILURE() << "there is no " << name << " " << text << " to tap in" << open;
        return;
    }
    app.pointers.Press(1, place);
    Run(0.1f);
    app.pointers.Release(1);
    Run(1);
}

void TestGame::Swipe(Vec2 from, Vec2 to) {
    app.pointers.Press(1, from);
    Run(0.05f);
    // The move gets frames of its own before the finger is lifted.
    app.pointers.Move(1, to);
    Run(0.05f);
    app.pointers.Release(1);
    Run(1);
}

void TestGame::Back() {
    app.layers.Back();
    Run(1);
}
