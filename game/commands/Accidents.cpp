/*
 * Looks for levels that can be won by a pull nobody planned. For each level AccidentFinder
 * collects the pieces that can be touched and the known tricks, then tries pulls in eight
 * directions and four sweeps, leaving out those that match a trick. Each try plays a fresh level,
 * so none is affected by the one before. PlayAccidents counts a level as passed when nothing was
 * found.
 */
#include "game/commands/Commands.h"
#include "game/commands/FreshLevel.h"
#include "game/commands/Levels.h"
#include "game/commands/Moves.h"
#include "game/commands/ShareOut.h"
#include "game/core/Strings.h"
#include "game/levels/framework/Swipe.h"

#include <algorithm>
#include <fmt/ranges.h>
#include <sstream>

// The diagonals use 42 because 42 both ways makes a length of about 59.4, nearly the 60 of the
// straight ones.
static const std::pair<const char*, Vec2> ways[] = {
    {"right", {60, 0}}, {"up-right", {42, 42}}, {"up", {0, 60}}, {"up-left", {-42, 42}},
    {"left", {-60, 0}}, {"down-left", {-42, -42}}, {"down", {0, -60}}, {"down-right", {42, -42}}};

struct Pull {
    std::string piece;
    Vec2 way;                                    // none: it's only touched
};

// Where a list has a single touch or pull, that is the trick.
static std::optional<Pull> TrickOf(Words steps) {
    std::erase_if(steps, StepPlayer::IsWait);
    if (steps.size() != 1) return {};
    std::istringstream words(steps[0]);
    std::string verb, word;
    Pull trick;
    words >> verb >> trick.piece >> word;
    // In "drag box at 10 5 by 60 0" the first pair is the place of the touch. It's read into way
    // only to get past it, and the later pair replaces it.
    if (word == "at") words >> trick.way.x >> trick.way.y >> word;
    if (verb == "tap") trick.way = {};
    else if (verb == "swipe") trick.way = Turned({1, 0}, Swipe::Parse(word).angle);
    else if (verb != "drag" || word != "by" || !(words >> trick.way.x >> trick.way.y)) return {};
    return trick;
}

// True up to about 45 degrees apart, so the neighbours of a trick's direction count as the trick
// too: for (60, 0) and (42, 42) the product is 2520, just above the limit of about 2495. A tap has
// the way (0, 0), which makes both sides 0, so every pull at a tapped piece counts as its trick.
static bool IsAlong(Vec2 way, Vec2 other) {
    return way.x * other.x + way.y * other.y >= 0.7f * Length(way) * Length(other);
}

class AccidentFinder {
public:
    AccidentFinder(App& app, const std::string& level)
        : app(app), level(level), shown(app.Read(level)), won(ListsOf(SceneReader::Parse(app, level), "won")) {}

    // Pieces with the ways in which a pull at them wins.
    std::string Find() {
        Words found;
        for (const auto& [piece, tricks] : Pieces()) {
            Words winning;
            for (auto& [name, way] : ways) {
                bool isTrick = std::ranges::any_of(tricks, [&](Vec2 trick) { return IsAlong(way, trick); });
                if (!isTrick && IsWonBy(fmt::format("drag {} by {} {}", piece, way.x, way.y))) winning.push_back(name);
            }
            if (!winning.empty()) found.push_back(fmt::format("{} ({})", piece, fmt::join(winning, ", ")));
        }
        for (const char* way : {"right", "left", "up", "down"}) {
            std::string sweep = std::string("sweep ") + way;
            // A sweep is skipped only if it is by itself one of the winning lists.
            if (!std::ranges::count(won, Words{sweep}) && IsWonBy(sweep)) found.push_back(sweep);
        }
        return fmt::format("{}", fmt::join(found, ", "));
    }

private:
    // Those that can be touched when the level begins, with the tricks that are played on them.
    std::map<std::string, std::vector<Vec2>> Pieces() {
        FreshLevel game(app, level);
        game.player.Begin({"wait 1"});
        while (!game.player.IsDone()) game.Frame();
        std::vector<std::pair<const Node*, Vec2>> tricks;
        for (const Words& steps : won) {
            std::optional<Pull> trick = TrickOf(steps);
            const Node* piece = trick ? game.scene.Find(trick->piece) : nullptr;
            // Tricks are kept by the node that hears the touch, since a trick may name another
            // node than the move does.
            if (piece) tricks.emplace_back(game.player.Hearer(*piece), trick->way);
        }
        std::map<std::string, std::vector<Vec2>> pieces;
        for (const Move& move : MovesIn(game.scene, game.player)) {
            if (move.verb != "tap") continue;
            const Node* hearer = game.player.Hearer(game.player.Find(move.piece));
            // This makes an entry even for a piece without tricks, which is then pulled in all
            // eight directions.
            std::vector<Vec2>& own = pieces[move.piece];
            for (auto& [piece, way] : tricks)
                if (piece == hearer) own.push_back(way);
        }
        return pieces;
    }

    bool IsWonBy(const std::string& step) {
        constexpr float patience = 5;            // seconds
        // Declared before the game, so they outlive the listener that writes to them.
        bool over = false, isWon = false;
        FreshLevel game(app, level);
        game.level.ended.Add([&](bool right) { over = true, isWon = right; });
        game.player.Begin({"wait 1", step});
        // The patience runs only once the step has been played: until then 0 is added, so a long
        // drag doesn't use up the 5 seconds.
        for (float after = 0; !over && after < patience; after += game.player.IsDone() ? StepPlayer::frame : 0) game.Frame();
        // A step that couldn't be played says nothing about winning, so it's an error and not a
        // loss.
        if (game.player.IsDone() && !game.player.Failure().empty()) throw std::runtime_error(game.player.Failure());
        return isWon;
    }

    App& app;
    const std::string level;
    const std::unique_ptr<Scene> shown;          // what nobody shows would be drawn anew
    const std::vector<Words> won;
};

Score PlayAccidents(const std::filesystem::path& packs, const Words& wanted) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    const Words levels = wanted.empty() ? AllLevels(app.scenes) : wanted;
    std::vector<std::string> accidents = ShareOut(levels.size(), [&](size_t i) {
        // The language has to be set before the finder is made, because its constructor already
        // reads the level.
        app.strings.SetCurLang(LanguageOf(MainLanguage(SceneReader::Parse(app, levels[i]))));
        return AccidentFinder(app, levels[i]).Find();
    });
    Score score;
    for (size_t i = 0; i < levels.size(); i++) {
        (accidents[i].empty() ? score.passed : score.failed)++;
        if (!accidents[i].empty()) fmt::print("{} is won by {}\n", levels[i], accidents[i]);
    }
    return score;
}
