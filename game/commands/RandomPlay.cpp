#include "engine/base/Log.h"
#include "engine/draw/Renderer.h"
#include "game/commands/Commands.h"
#include "game/commands/FreshLevel.h"
#include "game/commands/Levels.h"
#include "game/commands/ShareOut.h"
#include "game/core/Strings.h"

#include <algorithm>
#include <deque>

// A child with two fingers, who also turns and shakes the phone.
class WildHands {
public:
    WildHands(FreshLevel& game, uint32_t seed) : game(game), random(seed) {}

    void Frame() {
        for (Finger& finger : fingers) Move(finger);
        if (random.Below(600) == 0) game.app.device.Shake();
        if (random.Below(600) == 0) game.app.device.Hold(Device::Pose(random.Below(5)));
        if (random.Below(90) == 0) game.app.device.Hold(Device::Pose::Portrait);
    }

    void Rest() {
        for (Finger& finger : fingers)
            if (!finger.way.empty()) game.app.pointers.Release(finger.id);
        for (Finger& finger : fingers) finger.way.clear();
        game.app.device.Hold(Device::Pose::Portrait);
    }

private:
    struct Finger {
        int id;
        Vec2 place;                              // where it pressed last
        std::deque<Vec2> way;                    // where it will be, frame by frame
        int pause = 0;                           // frames
    };

    void Move(Finger& finger) {
        if (finger.way.empty()) {
            if (finger.pause-- > 0) return;
            Plan(finger);
            return game.app.pointers.Press(finger.id, finger.place);
        }
        game.app.pointers.Move(finger.id, finger.way.front());
        finger.way.pop_front();
        if (finger.way.empty()) game.app.pointers.Release(finger.id);
    }

    void Plan(Finger& finger) {
        bool isAgain = random.Below(4) == 0;     // a quick second tap
        if (!isAgain) finger.place = Somewhere();
        int frames = random.Below(3) ? 5 + random.Below(40) : 1;
        Vec2 to = frames > 1 && random.Below(5) ? Somewhere() : finger.place;
        for (int i = 1; i <= frames; i++) finger.way.push_back(finger.place + (to - finger.place) * (float(i) / float(frames)));
        if (random.Below(4) == 0) finger.way.insert(finger.way.end(), size_t(random.Below(150)), to);
        finger.pause = random.Below(random.Below(4) ? 12 : 120);
    }

    // On a piece that does something.
    Vec2 Somewhere() {
        std::vector<Node*> pieces = game.scene.All();
        std::erase_if(pieces, [](Node* piece) { return !piece->IsShown() || (!piece->Get<Touchable>() && !piece->Get<Collider>()); });
        if (pieces.empty()) return {};
        Rect bounds = pieces[size_t(random.Below(int(pieces.size())))]->Bounds();
        Vec2 share{random.Between(0.2f, 0.8f), random.Between(0.2f, 0.8f)}, most = Renderer::canvas * 0.5f;
        Vec2 place = game.scene.view.Out(bounds.low + bounds.Size() * share);
        return {std::clamp(place.x, -most.x, most.x), std::clamp(place.y, -most.y, most.y)};
    }

    FreshLevel& game;
    Random random;
    Finger fingers[2] = {{1, {}, {}}, {2, {}, {}}};
};

// A level after such play, and what then becomes of somebody who knows how it is won.
class WildGame {
public:
    WildGame(App& app, const std::string& level) : won(ListsOf(SceneReader::Parse(app, level), "won")), game(app, level) {
        game.level.ended.Add([this](bool) { isOver = true; });
        for (Signal<>* closes : {&game.level.passed, &game.level.failed}) closes->Add([this] { isClosed = true; });
    }

    bool Ends(uint32_t seed, uint32_t later) {
        constexpr float play = 40, patience = 40;        // seconds
        PlayWildly(seed, play, isClosed);
        for (int round = 0; round < 2 && !isOver; round++) {
            for (const Words& steps : won) Finish(steps);
            PlayWildly(later + uint32_t(round), play / 2, isOver);
        }
        if (!isOver) return false;
        Run(patience, [this] { return isClosed; });
        if (!isClosed) throw std::runtime_error("its end never comes");
        return true;
    }

private:
    template <class Done> void Run(float seconds, Done done) {
        for (float passed = 0; passed < seconds && !done(); passed += StepPlayer::frame) game.Frame();
    }

    void PlayWildly(uint32_t seed, float seconds, const bool& done) {
        WildHands hands(game, seed);
        Run(seconds, [&] { hands.Frame(); return done; });
        hands.Rest();
    }

    // Some of its steps have been done already.
    void Finish(const Words& steps) {
        StepPlayer player(game.app.layers, game.scene, NamedValues(game.scene), false);
        for (const std::string& step : steps) {
            player.Begin({step});
            Run(60, [&] { player.Frame(); return isOver || player.IsDone(); });
        }
        for (auto& pointer : game.app.pointers.All()) game.app.pointers.Release(pointer->id);
        Run(3, [this] { return isOver; });
    }

    const std::vector<Words> won;
    bool isOver = false, isClosed = false;
    FreshLevel game;
};

// Nobody who has come there gets on, though others with other seeds do: so it isn't only a hard riddle.
static bool IsStuck(App& app, const std::string& level, uint32_t seed) {
    constexpr uint32_t others = 4;
    auto ends = [&](uint32_t first, uint32_t later) { return WildGame(app, level).Ends(first, later); };
    for (uint32_t i = 0; i < others; i++)
        if (ends(seed, seed + 2 * i)) return false;
    for (uint32_t i = 1; i <= others; i++)
        if (!ends(seed + i, seed)) return false;
    return true;
}

static std::string FaultOf(App& app, const std::string& level, uint32_t seed) {
    int errors = LoggedErrors();
    bool isStuck = IsStuck(app, level, seed);
    return LoggedErrors() != errors ? "a script fails" : isStuck ? "can't go on" : "";
}

Score PlayWildly(const std::filesystem::path& packs, const Words& wanted, uint32_t seed) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    const Words levels = wanted.empty() ? AllLevels(app.scenes) : wanted;
    std::vector<std::string> faults = ShareOut(levels.size(), [&](size_t i) {
        app.strings.SetCurLang(LanguageOf(MainLanguage(SceneReader::Parse(app, levels[i]))));
        return FaultOf(app, levels[i], seed);
    });
    Score score;
    for (size_t i = 0; i < levels.size(); i++) {
        (faults[i].empty() ? score.passed : score.failed)++;
        if (!faults[i].empty()) fmt::print("{}: {}\n", levels[i], faults[i]);
    }
    return score;
}
