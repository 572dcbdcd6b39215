/*
 * Gathers the texts that a level can show or say, with their speakers, causes and looks. TextsOf
 * reads the level as JSON for question, hint, end, cast and values, and as an opened scene for
 * signs and answers; the level's source gives the texts of its script. They all go through one
 * Collector, which merges equal texts. The order matters, as the first find settles where a text
 * belongs. The Cast must outlive the Collector, which keeps a reference to it.
 */
#include "game/commands/LevelTexts.h"

#include "engine/base/Files.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/SceneReader.h"
#include "game/commands/ScriptTexts.h"
#include "game/core/Strings.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/Speech.h"

#include <algorithm>
#include <fmt/ranges.h>

using Json = SceneReader::Json;

namespace {

bool SpeaksOfHimself(const std::string& english) {
    static const std::set<std::string> words = {"I", "I'm", "I've", "I'd", "I'll", "me", "mine", "myself"};
    std::string word;
    // The added space ends the last word, so that "It was me" is found. Case counts, and "my" is
    // not among the words.
    for (char letter : english + ' ') {
        if (std::isalpha(letter) || letter == '\'') word += letter;
        else if (words.contains(word)) return true;
        else word.clear();
    }
    return false;
}

// Who a piece is, by its name: "doctor (woman)".
class Cast {
public:
    explicit Cast(const Json& pieces) { Read(pieces); }

    const std::set<std::string>& Names() const { return names; }
    std::string Describe(const std::string& name) const {
        auto found = looks.find(name);
        if (found == looks.end()) return name;
        std::set<std::string> others = found->second;
        // The name itself is no news: a piece "doctor" with the looks "doctor" and "woman" becomes
        // "doctor (woman)", and one with "doctor" alone stays "doctor".
        others.erase(name);
        return others.empty() ? name : fmt::format("{} ({})", name, fmt::join(others, ", "));
    }
    // A man and a woman may need another word for "I was".
    bool IsWoman(const std::string& name) const {
        auto found = looks.find(name);
        auto isWoman = [](const std::string& look) { return look.find("woman") != std::string::npos || look == "girl"; };
        return found != looks.end() && std::ranges::any_of(found->second, isWoman);
    }

    // Whoever says "I" where all are men, or all are women.
    std::string OnlySex() const {
        // Counts those with a person or head, not pieces that only have art. One man and one woman
        // give an empty text, as does nobody.
        auto women = std::ranges::count_if(people, [this](const std::string& name) { return IsWoman(name); });
        return people.empty() ? "" : women == 0 ? "man" : size_t(women) == people.size() ? "woman" : "";
    }

private:
    // Read and Look call each other down the tree. What stands in a "list" counts as looks of the
    // piece that has the list, while "pieces" inside bring names of their own.
    void Read(const Json& pieces) {
        for (auto& [name, piece] : pieces.items()) {
            names.insert(name);
            Look(name, piece);
            if (!piece.is_object()) continue;
            for (const Json& one : piece.value("list", Json::array())) Look(name, one);
        }
    }
    void Look(const std::string& name, const Json& piece) {
        if (!piece.is_object()) return;
        for (const char* key : {"person", "head"})
            if (piece.contains(key) && piece[key].is_string()) {
                looks[name].insert(LookOf(piece[key]).who);
                people.insert(name);
            }
        if (piece.contains("art") && piece["art"].is_string()) looks[name].insert(piece["art"].get<std::string>());
        if (piece.contains("pieces")) Read(piece["pieces"]);
    }

    std::set<std::string> names, people;
    std::map<std::string, std::set<std::string>> looks;
};

// Takes down each text once, whoever says it.
class Collector {
public:
    Collector(std::string level, const Cast& cast) : level(std::move(level)), cast(cast) {}

    void Add(const std::string& english, const std::string& where, const std::string& cause, const TextLook& look, float room = 0) {
        if (HasLetters(english)) Keep(english, where, cause, look, room);
    }
    // Merges by the English words. The first find keeps its place and context; a look with a
    // smaller box replaces the one before, together with its room, since that is the tighter
    // place: 200 by 50 wins over 300 by 50.
    void Keep(const std::string& english, const std::string& where, const std::string& cause, const TextLook& look, float room = 0) {
        auto known = std::ranges::find(all, english, &LevelText::english);
        if (known == all.end()) known = all.insert(known, {english, level, where, {}, look, room});
        else if (look.box.x * look.box.y < known->look.box.x * known->look.box.y) known->look = look, known->room = room;
        // A cause from another place gets that place in front.
        const std::string moment = where.empty() || where == known->where ? cause : where + ", " + cause;
        if (!cause.empty() && !std::ranges::count(known->causes, moment)) known->causes.push_back(moment);
    }
    // A text with "I" gets a second entry when somebody of the other sex says it too, as its
    // translation may differ. That entry has the piece in its context: "Level12 nurse" beside
    // "Level12".
    void Say(const std::string& english, const std::string& piece, const std::string& cause) {
        if (!HasLetters(english)) return;
        auto& speakers = said[english];
        auto isAlike = [&](const std::string& other) { return cast.IsWoman(other) == cast.IsWoman(piece); };
        bool isNew = !speakers.empty() && SpeaksOfHimself(english) && std::ranges::none_of(speakers, isAlike);
        speakers.insert(piece);
        const std::vector<std::string> causes(cause.empty() ? 0 : 1, cause);
        if (isNew) all.push_back({english, level + ' ' + piece, cast.Describe(piece), causes, Speech::Look()});
        else Add(english, cast.Describe(piece), cause, Speech::Look());
    }

    std::vector<LevelText> all;

private:
    const std::string level;
    const Cast& cast;
    std::map<std::string, std::set<std::string>> said;           // by whom
};

}

static const Rect canvas{Renderer::canvas * -0.5f, Renderer::canvas * 0.5f};

Rect PlaceOf(const Label& label) {
    for (const Node* piece = &label; piece; piece = piece->Parent())
        if (piece->colour.a > 0 && piece->size != Vec2{} && piece->pictureOn) return piece->Bounds();
    return canvas;
}

// How wide the sign can grow before it meets an edge, in its own units; 0 when its box is set.
// With its pivot at 0.5 and its place at 50 between -100 and 100, the left allows 150 / 0.5 = 300
// and the right 50 / 0.5 = 100. The smaller counts: 100, or 50 at a scale of 2.
static float RoomFor(const Label& sign) {
    if (sign.Look().box != Vec2{}) return 0;
    const Rect own = sign.Bounds(), below = PlaceOf(sign);
    // A sign that already sticks out of what is below it is measured against the canvas.
    const bool standsBeside = !below.Holds(own.low) || !below.Holds(own.high);
    const Rect place = standsBeside ? canvas : below;
    const Transform world = sign.World();
    const float before = (world.place.x - place.low.x) / sign.pivot.x, behind = (place.high.x - world.place.x) / (1 - sign.pivot.x);
    return std::min(before, behind) / std::abs(world.scale.x);
}

static void AddPieces(Collector& texts, const Cast& cast, Scene& scene) {
    scene.root.ForEach([&](Node& piece) {
        if (auto* label = dynamic_cast<Label*>(&piece))
            texts.Add(label->Text(), "sign " + cast.Describe(piece.name), "", label->Look(), RoomFor(*label));
        // An answer that another piece gives is said by that one, so the cause must also name the
        // piece that holds it: "push on bell".
        if (auto* answers = piece.Get<Answers>())
            for (auto& [what, answer] : answers->to)
                texts.Say(answer.says, answer.by ? answer.by->name : piece.name, answer.by ? what + " on " + piece.name : what);
    });
}

static void AddScript(Collector& texts, const Cast& cast, Scene& scene, const ScriptTexts& script, const Json& json) {
    const std::string won = json.value("won", Json()).dump();
    const Json values = json.value("values", Json::object());
    auto isText = [&](const Json& value) { return value.is_string() && value != "" && value.get<std::string>()[0] != '#' && !scene.engine.audio.Has(value); };
    auto add = [&](const std::string& english, const ScriptTexts::Found& found) {
        auto* sign = found.isSign ? dynamic_cast<Label*>(scene.Find(found.piece)) : nullptr;
        if (sign) texts.Add(english, "sign " + cast.Describe(found.piece), found.cause, sign->Look());
        else texts.Say(english, found.piece, found.cause);
    };
    for (const ScriptTexts::Found& found : script.All()) add(found.english, found);
    for (auto& [name, value] : values.items()) {
        const ScriptTexts::Found found = script.Use(name);
        // A value "42" called "code" counts as an answer if the won steps contain {code}. It goes
        // to Keep, since Add drops texts without letters.
        bool isTypedNumber = value.is_string() && !HasLetters(value) && won.find('{' + name + '}') != won.npos;
        if (isTypedNumber) texts.Keep(value, "answer", "", Speech::Look());
        else if (isText(value)) add(value, found);
        else if (value.is_array()) for (const Json& one : value) if (isText(one)) add(one, found);
    }
}

// All files of the level: "Level12.cpp", "Level12_BlueBall.cpp". One that wasn't built here has none.
static std::string SourceOf(const std::filesystem::path& scene) {
    std::string source;
    if (!std::filesystem::is_directory(scene.parent_path())) return source;
    for (auto& file : std::filesystem::directory_iterator(scene.parent_path())) {
        std::string name = file.path().stem();
        // The part before the underscore must be the whole stem, so Level1 doesn't take in
        // Level12.cpp.
        if (file.path().extension() == ".cpp" && name.substr(0, name.find('_')) == scene.stem()) source += ReadFile(file.path());
    }
    return source;
}

// The lines above the class.
static std::string TrickIn(const std::string& source) {
    std::string trick;
    // Goes up from the class and puts each line in front, until one doesn't start with "// ". For
    // a comment in the first line of the source rfind gives npos, and begin + 1 wraps round to 0.
    for (size_t end = source.find("\nclass Level"), begin; end != std::string::npos; end = begin) {
        begin = source.rfind('\n', end - 1);
        if (source.compare(begin + 1, 3, "// ") != 0) break;
        trick = source.substr(begin + 4, end - begin - 4) + (trick.empty() ? "" : " ") + trick;
    }
    return trick;
}

// Returns a copy, as the scene is gone afterwards. The piece must exist and be a Label: the cast
// doesn't check.
static TextLook LookIn(App& app, const std::string& screen, const std::string& piece) {
    std::unique_ptr<Scene> scene = app.Read(screen);
    return static_cast<Label*>(scene->Find(piece))->Look();
}

static TextLook QuestionLook(const App& app) {
    const Json piece = SceneReader::Parse(app, "Question");
    return {.text = {}, .font = piece["font"], .box = {piece["size"][0], piece["size"][1]}};
}

bool LevelTexts::Have(const std::string& shown) const {
    bool isWhole = std::ranges::any_of(all, [&](const LevelText& text) {
        size_t star = text.english.find('*');
        // "Oh*" stands for whatever begins with "Oh".
        bool isStretched = star != std::string::npos && shown.starts_with(text.english.substr(0, star));
        return text.english.starts_with(shown) || isStretched || !ValuesIn(shown, text.english).empty();
    });
    // Otherwise the text may be put together from several. It doesn't count as its own part, or
    // Have would call itself without end.
    return isWhole || ByWords(shown, [&](const std::string& word) { return word != shown && Have(word) ? word : ""; }) == shown;
}

LevelTexts TextsOf(App& app, const std::string& level) {
    std::string_view packed = app.scenes.Get(level);
    // The first line of a packed scene is the path of its file, by which its sources are found.
    const std::string source = SourceOf(packed.substr(0, packed.find('\n')));
    const Json json = SceneReader::Parse(app, level);
    const Cast cast(json.value("pieces", Json::object()));
    Collector texts(level, cast);
    // Read at the first call only, and shared by later levels.
    static const TextLook question = QuestionLook(app), hint = LookIn(app, "ShowHintPanel", "hint"), end = LookIn(app, "NextLevel", "endText");
    const struct { const char *key, *where; const TextLook& look; } frame[] = {
        {"question", "question", question}, {"hint", "hint", hint}, {"endText", "end", end}};
    for (auto& [key, where, look] : frame)
        if (json.contains(key) && json[key].is_string()) texts.Add(json[key], where, "", look);
    std::unique_ptr<Scene> scene = app.Read(level);
    AddPieces(texts, cast, *scene);
    AddScript(texts, cast, *scene, ScriptTexts(source, cast.Names()), json);

    // Without "asks", a speaker is told only if the question says "I" and the people are all men
    // or all women.
    const std::string plain = SpeaksOfHimself(json.value("question", "")) ? cast.OnlySex() : "";
    const std::string asks = json.contains("asks") ? cast.Describe(json["asks"]) : plain;
    Json won = json.value("won", Json::array());
    std::vector<std::string> steps = !won.empty() && won[0].is_array() ? won[0] : won;
    return {std::move(texts.all), TrickIn(source), fmt::format("{}", fmt::join(steps, ", ")), asks};
}
