/*
 * Tries the moves a level offers, each from a fresh start, and prints which of them lead to which
 * outcome, or only how many meet silence. TryLevels turns its words into levels with the steps
 * before them and shares the reports out. For each, TryAll gathers the outcomes, DropRepeated
 * thins them and Page groups them. Answers come back from ShareOut as text, so outcomes are
 * written as lines and read again, and a text in another form counts as a failure.
 */
#include "game/commands/Commands.h"
#include "game/commands/Levels.h"
#include "game/commands/ShareOut.h"
#include "game/commands/Trial.h"
#include "game/core/Strings.h"

#include <algorithm>
#include <fmt/ranges.h>
#include <regex>
#include <span>
#include <sstream>

struct Tried {
    Move move;
    Outcome outcome;
};

// Moves with the same piece are tried in one process.
static std::vector<std::vector<Move>> ByPiece(const std::vector<Move>& moves) {
    std::vector<std::vector<Move>> pieces;
    for (const Move& move : moves) {
        // Only neighbours are compared, so the moves of a piece must follow each other to share a
        // group. A group gets its first move at once, which makes the [0] valid.
        if (pieces.empty() || pieces.back()[0].piece != move.piece) pieces.emplace_back();
        pieces.back().push_back(move);
    }
    return pieces;
}

static std::vector<Tried> TryAll(const std::filesystem::path& packs, const std::string& level, Words before, std::string language = {}) {
    // The steps are a copy, so this wait doesn't show in the heading of the report.
    before.push_back("wait 1");                  // until it's seen what there is
    Clock clock;
    App one({.packs = packs, .home = {}, .silent = true}, clock), other({.packs = packs, .home = {}, .silent = true}, clock);
    if (language.empty()) language = MainLanguage(SceneReader::Parse(one, level));
    for (App* app : {&one, &other}) app->strings.SetCurLang(LanguageOf(language));
    std::unique_ptr<Scene> shown = one.Read(level), otherShown = other.Read(level);      // what nobody shows would be drawn anew
    std::vector<std::vector<Move>> pieces;
    std::vector<Tried> tried;
    {
        // This trial only lists what there is, and ends with its block before the moves are tried.
        Trial begin(one, other, level, before);
        pieces = ByPiece(begin.Moves());
        // Deaf and wide pieces get their outcome here without being tried; "touch" is a verb just
        // for them.
        for (const std::string& name : begin.Deaf()) tried.push_back({{"touch", name, ""}, {Outcome::Deaf, ""}});
        for (const std::string& name : begin.Wide()) tried.push_back({{"touch", name, ""}, {Outcome::Wide, ""}});
    }
    std::vector<std::string> answers = ShareOut(pieces.size(), [&](size_t i) {
        std::string told;
        for (const Move& move : pieces[i]) {
            // Each move gets a Trial of its own that plays the steps before it again, so no move
            // meets what another has done.
            Outcome outcome = Trial(one, other, level, before).Try(move);
            // The kind is written as one digit: words that are said give 4 and then the words. The
            // ten kinds just fill 0 to 9; an eleventh would need another form here and in the
            // reading below.
            told += fmt::format("{}{}\n", int(outcome.kind), outcome.told);
        }
        return told;
    });
    for (size_t i = 0; i < pieces.size(); i++) {
        std::istringstream lines(answers[i]);
        for (const Move& move : pieces[i]) {
            std::string line;
            std::getline(lines, line);
            // A line that is missing or has no digit in front means the group gave no proper
            // answer; its move then fails, with the whole answer as the reason.
            bool whole = !line.empty() && std::isdigit(line[0]);
            tried.push_back({move, whole ? Outcome{Outcome::Kind(line[0] - '0'), line.substr(1)} : Outcome{Outcome::Fails, answers[i]}});
        }
    }
    return tried;
}

// "tap pigs[0]", "tap pigs[1]": "tap pigs[0..1]". The pattern finds the number that counts.
static Words Fold(const Words& phrases, const std::regex& pattern) {
    struct Run {
        std::string before, after;
        int first = -1, last = -1;
    };
    std::vector<Run> runs;
    for (const std::string& phrase : phrases) {
        std::smatch parts;
        if (!std::regex_match(phrase, parts, pattern)) {
            runs.push_back({phrase, ""});
            continue;
        }
        int number = std::stoi(parts[2]);
        auto goesOn = [&](const Run& run) { return run.before == parts[1] && run.after == parts[3] && run.last + 1 == number; };
        // All runs are searched, not just the last, so phrases of two series may alternate.
        auto found = std::ranges::find_if(runs, goesOn);
        if (found != runs.end()) found->last = number;
        else runs.push_back({parts[1], parts[3], number, number});
    }
    Words folded;
    for (auto& [before, after, first, last] : runs)
        folded.push_back(before + (first < 0 ? "" : first == last ? fmt::format("[{}]", first) : fmt::format("[{}..{}]", first, last)) + after);
    return folded;
}

static Outcome CommonestOf(std::span<const Tried> tried) {
    // max_element takes the first of equal counts, and the order of the map puts the least telling
    // first: two silences and two sounds give silence. There must be at least one move.
    std::map<Outcome, int, std::greater<>> counts;               // of equal ones the least telling
    for (const Tried& one : tried) counts[one.outcome]++;
    return std::ranges::max_element(counts, {}, [](auto& count) { return count.second; })->first;
}

// All moves with that outcome, in few words.
static Words Phrases(const std::vector<Tried>& tried, const Outcome& outcome) {
    // The first ending is for when all moves of the verb share the outcome, the second for when it
    // is their commonest.
    static const std::map<std::string, std::pair<std::string, std::string>> general = {
        {"drag", {" anywhere", " elsewhere"}}, {"swipe", {"", " other ways"}}};
    Words phrases;
    for (auto begin = tried.begin(), end = begin; begin != tried.end(); begin = end) {
        const Move& first = begin->move;
        // A group is a stretch of neighbours with the same verb and piece. Its first move always
        // matches itself, so the loop moves on.
        end = std::find_if(begin, tried.end(), [&](const Tried& one) { return one.move.verb != first.verb || one.move.piece != first.piece; });
        long all = end - begin, these = std::count_if(begin, end, [&](const Tried& one) { return one.outcome == outcome; });
        std::string what = first.verb == "device" ? "turn the phone" : Move{first.verb, first.piece, ""}.Step();
        auto words = general.find(first.verb);
        // Of four drags of a boat, three silent and one that wins, silence gets "drag boat
        // elsewhere" and the win gets its drag in full. Two alike out of four are too few for that
        // and are listed one by one.
        if (these == all) phrases.push_back(words == general.end() ? what : what + words->second.first);
        else if (words != general.end() && these > 2 && CommonestOf({begin, end}) == outcome) phrases.push_back(what + words->second.second);
        else for (auto one = begin; one != end; one++)
            if (one->outcome == outcome) phrases.push_back(one->move.Step());
    }
    static const std::regex lastNumber(R"((.*)\[(\d+)\](.*))"), firstNumber(R"((.*?)\[(\d+)\](.*))");
    // The last number is folded first, then the first: a[0].b[0], a[0].b[1], a[1].b[0], a[1].b[1]
    // become a[0].b[0..1], a[1].b[0..1] and then a[0..1].b[0..1]. A folded range no longer matches
    // the patterns, so it stays whole.
    return Fold(Fold(phrases, lastNumber), firstNumber);
}

static std::string HeadOf(const Outcome& outcome) {
    if (outcome.kind == Outcome::Silence && !outcome.told.empty()) return outcome.told;
    // Indexed by Outcome::Kind, so the order must follow it. Where the text is empty, for failures
    // and words, what is told is the whole heading.
    static const char* const heads[] = {"", "wins", "loses", "wrong mark", "", "changes: ", "a sound", "silence", "hear no touch",
                                        "are as wide as the screen, and not tried"};
    bool isAside = outcome.kind == Outcome::Loses || outcome.kind == Outcome::Marks;
    return std::string(heads[outcome.kind]) + (isAside && !outcome.told.empty() ? ", " : "") + outcome.told;
}

static std::string Page(const std::vector<Tried>& tried) {
    constexpr size_t width = 120;
    // Sorted by kind and then by text, which puts the most telling outcome on top.
    std::set<Outcome> outcomes;
    for (const Tried& one : tried) outcomes.insert(one.outcome);
    std::string page;
    for (const Outcome& outcome : outcomes) {
        page += HeadOf(outcome) + '\n';
        std::string line = "   ";
        for (const std::string& phrase : Phrases(tried, outcome)) {
            if (line.size() + phrase.size() > width) page += std::exchange(line, "   ") + '\n';
            line += ' ' + phrase + ',';
        }
        // Every outcome here comes from some move and so has a phrase; the last character is its
        // comma.
        line.back() = '\n';
        page += line;
    }
    return page;
}

// Whatever a piece answers to a touch of any kind is only told of the tap.
static void DropRepeated(std::vector<Tried>& tried) {
    std::map<std::string, Outcome> taps;
    std::set<std::pair<std::string, std::string>> others;        // pieces with a swipe or a drag that isn't like the tap
    for (const auto& [move, outcome] : tried) {
        if (move.verb == "tap") taps[move.piece] = outcome;
        // This reads the tap's outcome while the list is still being walked, so a piece's tap must
        // come before its other moves. A piece without one gets an empty outcome, a failure with
        // no text.
        if (taps[move.piece] != outcome) others.emplace(move.verb, move.piece);
    }
    std::erase_if(tried, [&](const Tried& one) {
        bool isLikeTap = taps[one.move.piece] == one.outcome, isSilent = one.outcome.kind == Outcome::Silence;
        // One swipe unlike the tap keeps all swipes of the piece, and the same goes for drags.
        // Silent drags stay in any case.
        if (one.move.verb == "swipe" || (one.move.verb == "drag" && !isSilent)) return !others.contains({one.move.verb, one.move.piece});
        // Holds and pinches are judged one by one, and go if they are like the tap or silent.
        // Other verbs stay.
        return (one.move.verb == "hold" || one.move.verb.starts_with("pinch")) && (isLikeTap || isSilent);
    });
}

static std::string Report(const std::filesystem::path& packs, const std::string& level, const Words& before, const std::string& language) {
    std::vector<Tried> tried = TryAll(packs, level, before, language);
    DropRepeated(tried);
    return fmt::format("{}{}\n{}", level, before.empty() ? "" : fmt::format(" after {}", fmt::join(before, ", ")), Page(tried));
}

// A letter for each tap, drag and shake; a small one where it meets silence.
static std::string Letters(const std::filesystem::path& packs, const std::string& level) {
    std::string letters;
    for (const auto& [move, outcome] : TryAll(packs, level, {}))
        if (move.verb == "tap" || move.verb == "drag" || move.verb == "shake")
            letters += outcome.kind == Outcome::Silence ? move.verb[0] : char(std::toupper(move.verb[0]));
    return letters;
}

static void PrintShares(const std::string& name, const std::string& letters) {
    fmt::print("{:12}", name);
    for (char verb : {'t', 'd', 's'}) {
        // From "tTTtd" come 2 of 4 taps, so 50, and 1 of 1 drags, so 100. A verb that doesn't
        // occur gives 0 instead of a division by zero.
        long silent = std::ranges::count(letters, verb), all = silent + std::ranges::count(letters, std::toupper(verb));
        fmt::print("{:8}", all ? 100 * silent / all : 0);
    }
    fmt::print("\n");
}

static void PrintSilence(const std::filesystem::path& packs, const Words& levels) {
    std::vector<std::string> told = ShareOut(levels.size(), [&](size_t i) { return Letters(packs, levels[i]); });
    std::string all;
    fmt::print("of 100 that meet silence\n{:12}{:>8}{:>8}{:>8}\n", "", "taps", "drags", "shakes");
    for (size_t i = 0; i < levels.size(); i++) {
        // Anything but these six letters is the text of a failure; it is printed, and the level
        // stays out of the sum.
        bool failed = told[i].find_first_not_of("TtDdSs") != std::string::npos;
        if (failed) fmt::print("{}: {}\n", levels[i], told[i]);
        else PrintShares(levels[i], told[i]);
        if (!failed) all += told[i];
    }
    // The letters of all levels are counted together, so a level with many moves weighs more than
    // one with few.
    PrintShares("all", all);
}

int TryLevels(const std::filesystem::path& packs, Words words) {
    // Options come out first, since the words that are left are taken for levels.
    std::string after = TakeOption(words, "--after"), language = TakeOption(words, "--lang");
    bool along = std::erase(words, "--along") > 0, counts = std::erase(words, "--count") > 0;
    if (words.empty() && !counts) throw std::runtime_error("zindle tries Level112 ... [--after \"tap boat, tap moon\"] [--along] [--lang pl], or "
                                                           "zindle tries --count [Level112 ...]");
    RefuseStale(packs, words);
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    if (counts) {
        PrintSilence(packs, words.empty() ? AllLevels(app.scenes) : words);
        return 0;
    }
    std::vector<std::pair<std::string, Words>> moments;
    for (const std::string& level : words) {
        Words steps = StepsOf(app, level, along ? "won" : after);
        // With the steps a, b, c the moments are after none, after a, and after a and b: one
        // before each step, none after the last.
        if (!along) moments.emplace_back(level, steps);
        else for (auto next = steps.begin(); next != steps.end(); next++) moments.emplace_back(level, Words(steps.begin(), next));
    }
    for (const std::string& report : ShareOut(moments.size(), [&](size_t i) { return Report(packs, moments[i].first, moments[i].second, language); }))
        fmt::print("{}\n", report);
    return 0;
}
