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

    // Between two tries of all that wins there is more such play: pieces that lie elsewhere now may come to lie well.
    bool Ends(uint32_t seed, int tries) {
        constexpr float play = 40, patience = 40;        // seconds
        Random random(seed);
        PlayWildly(seed, play, isClosed);
        for (int i = 0; i < tries && !isOver; i++) {
            for (const Words& steps : won) hasAllMoves |= Finish(steps);
            Finish(AnyMoves(random));
            PlayWildly(uint32_t(random.Below(1 << 30)), play / 4, isOver);
        }
        if (!isOver) return false;
        Run(patience, [this] { return isClosed; });
        if (!isClosed) throw std::runtime_error("its end never comes");
        return true;
    }

    bool hasAllMoves = false;            // one of the lists could be played from its first to its last step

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
    bool Finish(const Words& steps) {
        StepPlayer player(game.app.layers, game.scene, NamedValues(game.scene), false);
        bool areDone = true;
        for (const std::string& step : steps) {
            player.Begin({step});
            Run(60, [&] { player.Frame(); return isOver || player.IsDone(); });
            areDone &= player.Failure().empty();
        }
        for (auto& pointer : game.app.pointers.All()) game.app.pointers.Release(pointer->id);
        Run(3, [this] { return isOver; });
        return areDone;
    }

    // Steps of all lists in any order, and each by any of the pieces with that name that are still there.
    Words AnyMoves(Random& random) const {
        auto any = [&](const Words& words) { return words[size_t(random.Below(int(words.size())))]; };
        Words all, moves;
        for (const Words& steps : won) all.insert(all.end(), steps.begin(), steps.end());
        for (size_t i = 0; i < all.size(); i++) {
            std::string step = any(all);
            for (size_t at = 0; (at = step.find('[', at) + 1) != 0;) {
                size_t name = step.rfind(' ', at) + 1, end = step.find(']', at);
                Words there = {step.substr(at, end - at)};
                std::vector<Node*> alike = game.scene.Named(step.substr(name, at - 1 - name));
                for (size_t k = 0; k < alike.size(); k++)
                    if (alike[k]->IsShown()) there.push_back(std::to_string(k));
                step.replace(at, end - at, any(there));
            }
            moves.push_back(step);
        }
        return moves;
    }

    const std::vector<Words> won;
    bool isOver = false, isClosed = false;
    FreshLevel game;
};

// Who has come there can't even make the moves any more that win, or makes them in vain again and again, though all others win
// soon: so it isn't only a hard riddle.
static bool IsStuck(App& app, const std::string& level, uint32_t seed) {
    constexpr int many = 30, few = 2;
    constexpr uint32_t others = 8;
    {
        WildGame game(app, level);
        if (game.Ends(seed, many)) return false;
        if (!game.hasAllMoves) return true;
    }
    for (uint32_t i = 1; i <= others; i++)
        if (!WildGame(app, level).Ends(seed + i, few)) return false;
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
