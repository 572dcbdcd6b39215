#include "game/commands/Trial.h"

#include "engine/draw/Renderer.h"
#include "engine/scene/Label.h"
#include "game/commands/Levels.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/Drag.h"
#include "game/levels/framework/Speech.h"
#include "game/levels/framework/Spin.h"
#include "game/levels/framework/Swipe.h"

#include <algorithm>
#include <fmt/ranges.h>
#include <utility>

std::string Move::Step() const {
    std::string step = verb;
    for (const std::string& word : {piece, rest})
        if (!word.empty()) step += ' ' + word;
    return step;
}

std::string NameOf(const Node& piece) {
    std::vector<Node*> all = piece.scene.All();
    std::erase_if(all, [&](Node* node) { return node->name != piece.name; });
    if (all.size() == 1) return piece.name;
    return fmt::format("{}[{}]", piece.name, std::ranges::find(all, &piece) - all.begin());
}

// Its picture as it is drawn; none if it shows none.
static PicturePtr PictureOf(const Node& piece) {
    std::vector<DrawItem> items;
    piece.Draw(items, {});
    bool own = !items.empty() && items[0].picture && piece.Shows(*items[0].picture);
    return own ? items[0].picture : nullptr;
}

static bool AreAlike(Colour one, Colour other) {
    return std::abs(one.r - other.r) + std::abs(one.g - other.g) + std::abs(one.b - other.b) + std::abs(one.a - other.a) < 0.1f;
}

static bool AreNear(Vec2 one, Vec2 other) {
    return Distance(one, other) < 5;
}

static bool AreAlike(const Transform& one, const Transform& other) {
    return AreNear(one.place, other.place) && std::abs(one.angle - other.angle) < 5 && Distance(one.scale, other.scale) < 0.05f;
}

static Transform PlaceOf(const Node& piece) {
    return {piece.position, piece.angle, piece.scale};
}

static std::string TextOf(const Node& piece) {
    auto* label = dynamic_cast<const Label*>(&piece);
    return label ? label->Text() : "";
}

// With the same chances each time.
Trial::Table::Table(App& app, const std::string& name)
    : app(app), scene(OpenAlone(app, name, MainLanguage(app, name))), level(*scene.root.Get<LevelBase>()),
      player(app.layers, scene, NamedValues(scene), false) {
    app.random = Random(1);
    app.device.Hold(Device::Pose::Portrait);
    level.marked.Add([this](bool right) { mark = right ? Outcome::Wins : level.IsOver() ? Outcome::Loses : Outcome::Marks; });
    app.layers.Step(StepPlayer::frame);
}

Trial::Table::~Table() {
    for (auto& pointer : app.pointers.All()) app.pointers.Release(pointer->id);
    app.layers.Close(scene);
    app.layers.Step(StepPlayer::frame);
}

void Trial::Table::Frame() {
    player.Frame();
    app.layers.Step(StepPlayer::frame);
    for (Node* node : scene.root.Children()) {
        auto* speech = node->Get<Speech>();
        if (!speech || !read.insert(node).second) continue;
        std::string text = static_cast<Label*>(node->Find("words"))->Text();
        std::ranges::replace(text, '\n', ' ');
        words.push_back(fmt::format("{}: \"{}\"", speech->speaker.name, text));
    }
}

int Trial::Table::Sounds() const {
    return app.audio.Begun() - before - scene.root.Get<Echo>()->Silences();
}

std::vector<Node*> Trial::Table::Pieces() const {
    std::vector<Node*> pieces;
    for (Node* node : scene.root.Children())
        if (!node->Get<Speech>() && node->name != "mark") node->ForEach([&](Node& piece) { pieces.push_back(&piece); });
    return pieces;
}

Trial::Trial(App& one, App& other, const std::string& level, const std::vector<std::string>& before)
    : played(one, level), alone(other, level) {
    for (Table* table : {&played, &alone}) table->player.Begin(before);
    while (!played.player.IsDone()) Frame();
    if (!played.player.Failure().empty()) throw std::runtime_error(played.player.Failure());
    std::vector<Node*> pieces = played.Pieces(), same = alone.Pieces();
    for (size_t i = 0; i < pieces.size(); i++)
        pairs.push_back({pieces[i], same[i], PictureOf(*pieces[i]), PictureOf(*same[i]), PlaceOf(*pieces[i])});
}

void Trial::Frame() {
    played.Frame();
    alone.Frame();
}

// Moves

static bool IsBelow(const Node& piece, const Node* above) {
    const Node* node = &piece;
    while (node && node != above) node = node->Parent();
    return node;
}

// What a player takes for one: no background, floor or wall, and no mere part of another.
static bool IsThing(const Node& piece) {
    if (!piece.IsShown() || !piece.pictureOn || piece.everywhere || piece.size == Vec2{}) return false;
    Rect bounds = piece.Bounds(), canvas{Renderer::canvas * -0.5f, Renderer::canvas * 0.5f};
    if (!canvas.Holds(bounds.Middle()) || bounds.Size().x >= Renderer::canvas.x) return false;
    if (piece.Get<Touchable>() || piece.Get<Answers>()) return true;
    bool isPart = piece.Parent()->pictureOn && piece.Parent()->Parent();
    bool isPlain = piece.colour.r + piece.colour.g + piece.colour.b < 3;
    return !isPart && !isPlain && piece.colour.a > 0;
}

std::vector<Move> Trial::Moves() const {
    std::vector<Node*> things = played.Pieces();
    std::erase_if(things, [](Node* piece) { return !IsThing(*piece); });
    std::vector<Move> moves;
    for (Node* piece : things) {
        const Node* hearer = played.player.Hearer(*piece);
        if (hearer != piece && hearer != &piece->scene.root) continue;
        auto add = [&, name = NameOf(*piece)](const char* verb, const std::string& rest = "") { moves.push_back({verb, name, rest}); };
        add("tap");
        add("hold", "2");
        for (const char* way : {"left", "right", "up", "down"}) add("swipe", way);
        add("pinch", "2");
        if (piece->Get<Spin>()) add("turn", "90"), add("turn", "-90");
        if (!piece->Get<Drag>() && !piece->Get<Swipe>() && hearer == piece) continue;
        for (Node* other : things)
            if (!IsBelow(*other, piece) && !IsBelow(*piece, other)) add("drag", "to " + NameOf(*other));
    }
    for (const char* degrees : {"-30", "30"}) moves.push_back({"tilt", "", degrees});
    for (const char* pose : {"landscape-left", "landscape-right", "upside-down", "face-down"}) moves.push_back({"device", "", pose});
    moves.push_back({"shake", "", ""});
    return moves;
}

// What comes of one

// Something new can be seen. Where the player has a piece is no news.
bool Trial::Compare(const Node* touched) {
    bool news = false;
    for (Pair& pair : pairs) {
        const Node &one = *pair.played, &other = *pair.alone;
        bool shown = one.IsShown() && one.opacity > 0.1f, otherShown = other.IsShown() && other.opacity > 0.1f;
        bool looksNew = pair.usual && one.Shows(*pair.usual) != other.Shows(*pair.usualAlone);
        bool moved = &one != touched && !AreAlike(PlaceOf(one), PlaceOf(other));
        bool differs = shown != otherShown || (shown && (looksNew || moved || !AreAlike(one.colour, other.colour) || TextOf(one) != TextOf(other)));
        if (!differs) continue;
        news = news || !pair.changed || !AreAlike(PlaceOf(one), pair.last);
        pair.changed = true;
        pair.last = PlaceOf(one);
    }
    return news;
}

// A piece that changes takes along those below it, and one that came anew stands for what it came to.
std::string Trial::Changes() const {
    std::set<const Node*> changed, known;
    for (const Pair& pair : pairs) {
        known.insert(pair.played);
        if (pair.changed) changed.insert(pair.played);
    }
    std::set<std::string> usual, names;
    for (Node* piece : alone.Pieces()) usual.insert(piece->name);
    for (Node* piece : played.Pieces())
        if (!known.contains(piece) && !usual.contains(piece->name)) changed.insert(piece->name == "mood" ? piece->Parent() : piece);
    for (const Node* piece : changed) {
        auto takesAlong = [&](const Node* other) { return other != piece && IsBelow(*piece, other); };
        if (std::ranges::none_of(changed, takesAlong)) names.insert(piece->name);
    }
    return fmt::format("{}", fmt::join(names, ", "));
}

// What was heard on the one table only.
static std::string Own(std::vector<std::string> heard, const std::vector<std::string>& usual) {
    for (const std::string& one : usual)
        if (auto found = std::ranges::find(heard, one); found != heard.end()) heard.erase(found);
    std::vector<std::string> own;
    for (const std::string& one : heard)
        if (!std::ranges::count(own, one)) own.push_back(one);
    return fmt::format("{}", fmt::join(own, ", "));
}

Outcome Trial::Judge() const {
    std::string words = Own(played.words, alone.words), changes = Changes();
    if (played.mark != alone.mark) return {played.mark, played.mark == Outcome::Wins ? "" : words};
    if (!words.empty()) return {Outcome::Says, words};
    if (!changes.empty()) return {Outcome::Changes, changes};
    return {played.Sounds() > alone.Sounds() ? Outcome::Sounds : Outcome::Silence, ""};
}

// Until nothing new has come for a while.
void Trial::Watch(const Node* touched) {
    constexpr float calm = 3, patience = 20;
    constexpr int glance = 10;                   // frames
    int heard = 0, frames = 0;
    float quiet = 0;
    Vec2 put;
    for (float after = 0; after < patience && (played.level.IsOver() ? played.mark > Outcome::Loses : quiet < calm);) {
        Frame();
        int now = played.Sounds() - alone.Sounds();
        bool news = std::exchange(heard, now) != now;
        if (++frames % glance == 0) news = Compare(touched) || news;
        quiet = news ? 0 : quiet + StepPlayer::frame;
        if (played.player.IsDone()) after += StepPlayer::frame;
        else quiet = 0, put = touched ? touched->position : Vec2{};
    }
    for (Pair& pair : pairs)                     // perhaps it went on by itself
        if (pair.played == touched && !AreNear(put, touched->position) && !AreNear(pair.alone->position, touched->position)) pair.changed = true;
}

Outcome Trial::Try(const Move& move) {
    int errors = LoggedErrors();
    played.player.Begin({move.Step()});
    Watch(move.piece.empty() ? nullptr : &played.player.Find(move.piece));
    if (LoggedErrors() != errors) return {Outcome::Fails, "a script fails"};
    return Judge();
}
