/*
 * Draws scenes into a PNG, as a single picture or as a sheet of the moments of a played level.
 * DrawScene takes the options out of the words, then gives each named scene its own app, while all
 * share one window. Open brings the scene up, and an Album steps the app and keeps a captioned
 * photograph of each moment worth seeing. With steps to play, Follow drives a player and the app
 * frame by frame and decides when to take them.
 */
#include "engine/draw/Window.h"
#include "engine/scene/SceneReader.h"
#include "game/GameManager.h"
#include "game/commands/Commands.h"
#include "game/commands/Levels.h"
#include "game/commands/MousePlayer.h"
#include "game/commands/Outlines.h"
#include "game/commands/Sheet.h"
#include "game/core/Strings.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/Speech.h"
#include "game/screens/Popup.h"
#include "sdk/ads/Ads.h"

#include <cstdio>
#include <set>
#include <span>
#include <utility>

// Screens and popups are drawn as they are after the first level or over it, with the offers of advertisements.
static Scene& Open(App& app, const std::string& scene) {
    bool isScreen = app.Read(scene)->root.Get<Screen>();
    if (isScreen) {
        app.ads.Start();
        app.waits.Step(6);
        app.game.OpenLevel(1);
    } else ShowScene(app, scene);
    app.Step(StepPlayer::frame);
    // A level is found as the layer now shown, a screen is opened by its name over the first
    // level.
    if (!isScreen) return *app.layers.Find(app.Shown());
    return app.Read(scene)->root.Get<Popup>() ? app.OpenPopup(scene) : app.Show(scene);
}

// Time passes after each step, so that its answer is seen.
static Words WithPauses(const Words& steps, const std::string& seconds) {
    Words all;
    for (size_t i = 0; i < steps.size(); i++) {
        all.push_back(steps[i]);
        // A wait of its own before or after a step is enough. With "1", "tap a, tap b, wait 2"
        // becomes "tap a, wait 1, tap b, wait 2".
        bool waits = StepPlayer::IsWait(steps[i]) || (i + 1 < steps.size() && StepPlayer::IsWait(steps[i + 1]));
        if (!waits) all.push_back("wait " + seconds);
    }
    return all;
}

// Plays a level and keeps pictures of the moments that tell how it goes.
class Album {
public:
    Album(App& app, Renderer& renderer, bool outlines) : app(app), renderer(renderer), outlines(outlines) {}

    void Run(float seconds) {
        for (float passed = 0; passed < seconds; passed += StepPlayer::frame) app.Step(StepPlayer::frame);
    }

    void Take(const std::string& caption) {
        std::vector<DrawItem> items = app.layers.Draw();
        if (outlines) items.push_back(Outlines(app));
        renderer.Show(items);
        pictures.push_back({caption, renderer.Photograph()});
        // This picture shows the latest bubble as well, so Listen needn't take another.
        unread = nullptr;
    }

    // One picture after each wait, one of whatever else is said in the end, one of the mark, and one of the praise that follows.
    // An end may take its time.
    void Follow(Scene& scene, StepPlayer& player, bool hasEnd) {
        // Seconds: how long an end may take after the last step, and how long mark and praise grow
        // before they are drawn.
        constexpr float patience = 15, markGrows = 0.3f, praiseGrows = 0.7f;
        auto& level = LevelIn(scene);
        std::string steps, mark;
        bool gone = false;
        float sinceMark = 0, sinceSteps = 0;
        // The handlers refer to variables of this call, so the app must not step on after it has
        // returned. Steps gather until a wait is done, then become the caption together: "tap
        // boat, tap moon".
        player.did.Add([&](const std::string& step) {
            if (!StepPlayer::IsWait(step)) steps += (steps.empty() ? "" : ", ") + step;
            else Take(steps.empty() ? step : std::exchange(steps, ""));
            if (sinceMark > 0) sinceMark = markGrows;            // it has been seen
        });
        level.marked.Add([&](bool right) { if (level.IsOver()) mark = right ? "won" : "lost"; });
        level.passed.Add([&] { gone = true; });
        level.failed.Add([&] { gone = true; });
        // Ends as soon as the level is passed or failed. Otherwise it runs until the steps are
        // done, and up to 15 seconds longer if an end is expected or the level is already over.
        while (!gone && (!player.IsDone() || ((hasEnd || level.IsOver()) && sinceSteps < patience))) {
            if (level.IsOver()) Listen(scene);
            player.Frame();
            app.Step(StepPlayer::frame);
            if (player.IsDone()) sinceSteps += StepPlayer::frame;
            // The time grows past the limit just once, so the mark gets one picture.
            if (!mark.empty() && sinceMark < markGrows && (sinceMark += StepPlayer::frame) >= markGrows) Take(mark);
        }
        // A step that couldn't be done is logged, which makes the program exit with 1, and drawn
        // to show where it got stuck.
        if (!player.Failure().empty() && player.IsDone()) {
            LogError("{}", player.Failure());
            Take(player.Failure());
        }
        if (mark != "won") return;
        Run(praiseGrows);
        Take("then");
    }

    std::vector<Exhibit> pictures;

private:
    // What is said is drawn before it goes, unless a picture shows it anyway.
    void Listen(const Scene& scene) {
        constexpr float patience = 0.9f;
        for (const Node* piece : scene.root.Children())
            if (piece->Get<Speech>() && heard.insert(piece).second) unread = piece, sinceWords = 0;
        if (unread && (sinceWords += StepPlayer::frame) > patience) Take(unread->Get<Speech>()->speaker.name + " speaks");
    }

    App& app;
    Renderer& renderer;
    bool outlines;
    std::set<const Node*> heard;
    const Node* unread = nullptr;            // the last bubble, until a picture shows it
    float sinceWords = 0;
};

int DrawScene(const std::filesystem::path& packs, Words words) {
    std::string steps = TakeOption(words, "--do"), wait = TakeOption(words, "--wait"), language = TakeOption(words, "--lang");
    std::string size = TakeOption(words, "--size");
    bool mouse = std::erase(words, "--mouse") > 0, last = std::erase(words, "--last") > 0;
    bool outlines = std::erase(words, "--outlines") > 0;
    // At least one scene and the file are needed once the options are gone.
    if (words.size() < 2) throw std::runtime_error("zindle picture Level112 ... out.png [--do \"tap boat, tap moon\"] [--wait 1.5] "
                                                   "[--last] [--mouse] [--outlines] [--size 800x1067] [--lang ar]");
    std::string png = words.back();
    words.pop_back();
    RefuseStale(packs, words);
    const bool isOwn = steps == "won" || steps == "lost";        // there a second too much may lose
    if (wait.empty()) wait = isOwn ? "0.4" : "1";
    // Alone means exactly one picture: the scene without steps, or the last moment of it. It is
    // drawn at full size, those on a sheet at half.
    bool alone = words.size() == 1 && (steps.empty() || last);
    Vec2 pixels = alone ? Renderer::canvas : Renderer::canvas * 0.5f;
    if (!size.empty() && std::sscanf(size.c_str(), "%fx%f", &pixels.x, &pixels.y) != 2) throw std::runtime_error("no size: " + size);

    Window window("Zindle", pixels, false);
    std::vector<Exhibit> all;
    for (const std::string& name : words) {
        Clock clock;
        // A new app for each scene, so that nothing played in one shows in the next.
        App app({.packs = packs, .home = {}, .silent = true}, clock);
        if (!language.empty()) app.strings.SetCurLang(LanguageOf(language));
        Scene& scene = Open(app, name);
        Album album(app, window.GetRenderer(), outlines);
        // A level's own list starts at once, anything else after a second.
        album.Run(isOwn ? 0 : 1);
        album.Take(name);
        if (!steps.empty()) {
            std::unique_ptr<StepPlayer> player = MakePlayer(app, scene, mouse, false);
            player->Begin(WithPauses(StepsOf(app, name, steps), wait));
            album.Follow(scene, *player, isOwn);
        }
        // There is at least the picture taken before the steps, so there is a last one.
        std::ranges::move(last ? std::span(album.pictures).last(1) : std::span(album.pictures), std::back_inserter(all));
    }
    SavePng(alone ? *all[0].picture : *MakeSheet(all, pixels), png);
    return LoggedErrors() ? 1 : 0;
}
