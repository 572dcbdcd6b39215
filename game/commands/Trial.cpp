/*
 * Plays two copies of a level in step, gives a move to the first alone and reads the outcome off
 * their differences. The constructor brings both to the same state with the same steps and pairs
 * their pieces. Try then plays the move, Watch runs frames until things calm down, and Compare
 * marks the pairs that look different. Words, Changes and the sound counts leave out what the
 * untouched copy did as well, so what a level does by itself doesn't count. Marks and words pile
 * up and aren't cleared, so one Trial serves for one move.
 */
#include "game/commands/Trial.h"

#include "engine/draw/Renderer.h"
#include "engine/scene/Label.h"
#include "game/levels/framework/Echo.h"
#include "game/levels/framework/Speech.h"

#include <algorithm>
#include <fmt/ranges.h>
#include <utility>

Trial::Table::Table(App& app, const std::string& name) : FreshLevel(app, name) {
    // A wrong mark loses only if the level is already over when the mark comes. A later mark
    // replaces an earlier one.
    level.marked.Add([this](bool right) { mark = right ? Outcome::Wins : level.IsOver() ? Outcome::Loses : Outcome::Marks; });
}

void Trial::Table::Frame() {
    FreshLevel::Frame();
    for (Node* node : scene.root.Children()) {
        auto* speech = node->Get<Speech>();
        // A bubble may stay for many frames; insert tells whether it is new, so its words are
        // taken once.
        if (!speech || !read.insert(node).second) continue;
        const std::string& english = static_cast<Label*>(node->Find("words"))->Text();
        std::string text = app.translate(scene.name, speech->speaker.name, english);
        // With a translation both are kept, as in "Ahoj = Hello"; where the two are equal, one
        // will do.
        if (text != english) text += " = " + english;
        // Outcomes travel as one line for each move, so the words mustn't break theirs.
        std::ranges::replace(text, '\n', ' ');
        words.push_back(fmt::format("{}: \"{}\"", speech->speaker.name, text));
    }
}

int Trial::Table::Sounds() const {
    // The same App serves many trials and its count runs on, so only what began since this table
    // was made is counted.
    return app.audio.Begun() - before - scene.root.Get<Echo>()->Silences();
}

std::vector<Node*> Trial::Table::Pieces() const {
    std::vector<Node*> pieces;
    // A bubble or a mark is left out with everything below it, as the walk starts from the root's
    // children.
    for (Node* node : scene.root.Children())
        if (!node->Get<Speech>() && node->name != "mark") node->ForEach([&](Node& piece) { pieces.push_back(&piece); });
    return pieces;
}

// Its picture as it is drawn; none if it shows none.
static PicturePtr PictureOf(const Node& piece) {
    std::vector<DrawItem> items;
    piece.Draw(items, {});
    // The first item drawn needn't be the piece's own, so Shows has the last word.
    bool own = !items.empty() && items[0].picture && piece.Shows(*items[0].picture);
    return own ? items[0].picture : nullptr;
}

static Transform PlaceOf(const Node& piece) {
    return {piece.position, piece.angle, piece.scale};
}

Trial::Trial(App& one, App& other, const std::string& level, const std::vector<std::string>& before)
    : played(one, level), alone(other, level) {
    // Both players get the same steps and the same number of frames, which keeps the tables alike;
    // that is why it's enough to ask the played one whether it is done.
    for (Table* table : {&played, &alone}) table->player.Begin(before);
    while (!played.player.IsDone()) Frame();
    if (!played.player.Failure().empty()) throw std::runtime_error(played.player.Failure());
    // Marks earned by the steps before aren't the move's doing.
    played.mark = alone.mark = Outcome::Silence;
    // Pairs are made by index, so both tables must list the same pieces in the same order. Pieces
    // made later have no pair, and Changes finds them by name.
    std::vector<Node*> pieces = played.Pieces(), same = alone.Pieces();
    for (size_t i = 0; i < pieces.size(); i++)
        pairs.push_back({pieces[i], same[i], PictureOf(*pieces[i]), PictureOf(*same[i]), PlaceOf(*pieces[i])});
}

void Trial::Frame() {
    played.Frame();
    alone.Frame();
}

Outcome Trial::Try(const Move& move) {
    int errors = LoggedErrors();
    played.player.Begin({move.Step()});
    // A move without a piece, such as a shake, touches none, so then no piece is excused for
    // having moved.
    Watch(move.piece.empty() ? nullptr : &played.player.Find(move.piece));
    if (LoggedErrors() != errors) return {Outcome::Fails, "a script fails"};
    // The checks go from the most telling outcome down, and the first that holds is the answer. A
    // win drops its words, so that all wins are equal.
    if (played.mark != alone.mark) return {played.mark, played.mark == Outcome::Wins ? "" : Words()};
    if (std::string words = Words(); !words.empty()) return {Outcome::Says, words};
    if (std::string changes = Changes(); !changes.empty()) return {Outcome::Changes, changes};
    if (played.Sounds() > alone.Sounds()) return {Outcome::Sounds, ""};
    return {Outcome::Silence, move.piece.empty() ? "all wobble" : ""};
}

static bool AreNear(Vec2 one, Vec2 other) {
    return Distance(one, other) < 5;
}

// Until nothing new has come for a while.
void Trial::Watch(const Node* touched) {
    constexpr float calm = 3, patience = 20;
    constexpr int glance = 10;                   // frames
    int heard = 0, frames = 0;
    float quiet = 0;
    Vec2 put;
    // Time counts in "after" only once the steps are done, and 20 seconds of it are the limit.
    // Before that, three quiet seconds are enough, unless the level is over: then it goes on until
    // a win or a loss is marked.
    for (float after = 0; after < patience && (played.level.IsOver() ? played.mark > Outcome::Loses : quiet < calm);) {
        Frame();
        int now = played.Sounds() - alone.Sounds();
        // The difference in sounds is news when it changes either way, not while it merely lasts.
        bool news = std::exchange(heard, now) != now;
        // Compare stands first because it also records changes; after a true "news" it would be
        // skipped.
        if (++frames % glance == 0) news = Compare(touched) || news;
        quiet = news ? 0 : quiet + StepPlayer::frame;
        // While the steps last the quiet starts anew, and "put" follows the piece, so in the end
        // it holds where the finger left it.
        if (played.player.IsDone()) after += StepPlayer::frame;
        else quiet = 0, put = touched ? touched->position : Vec2{};
    }
    // Differs ignores the place of the touched piece, so that is judged here. Dropped at 300 with
    // its twin at 100, a piece that ends at 400 has changed; one that slides back to 102 has not.
    for (Pair& pair : pairs)                     // perhaps it went on by itself
        if (pair.played == touched && !AreNear(put, touched->position) && !AreNear(pair.alone->position, touched->position)) pair.changed = true;
}

static bool AreAlike(const Transform& one, const Transform& other) {
    return AreNear(one.place, other.place) && std::abs(one.angle - other.angle) < 5 && Distance(one.scale, other.scale) < 0.05f;
}

static bool AreAlike(Colour one, Colour other) {
    // The four differences are added up: 0.03 in each makes 0.12 and is seen, 0.09 in one alone is
    // not.
    return std::abs(one.r - other.r) + std::abs(one.g - other.g) + std::abs(one.b - other.b) + std::abs(one.a - other.a) < 0.1f;
}

static bool IsSeen(const Node& piece) {
    return piece.IsShown() && piece.opacity > 0.1f;
}

static std::string TextOf(const Node& piece) {
    auto* label = dynamic_cast<const Label*>(&piece);
    return label ? label->Text() : "";
}

// Where the player has put a piece is no news.
bool Trial::Pair::Differs(bool touched) const {
    if (IsSeen(*played) != IsSeen(*alone)) return true;
    if (!IsSeen(*played)) return false;
    // Each copy is held against its own first picture, so it's a change when one still shows it
    // and the other doesn't.
    if (usual && played->Shows(*usual) != alone->Shows(*usualAlone)) return true;
    if (!AreAlike(played->colour, alone->colour) || TextOf(*played) != TextOf(*alone)) return true;
    return !touched && !AreAlike(PlaceOf(*played), PlaceOf(*alone));
}

// Whether there is something new to see.
bool Trial::Compare(const Node* touched) {
    bool news = false;
    for (Pair& pair : pairs) {
        if (!pair.Differs(pair.played == touched)) continue;
        Transform now = PlaceOf(*pair.played);
        // A piece that stays different is news once, and again only when it moves on; otherwise a
        // lasting change would never let Watch come to rest.
        news = news || !pair.changed || !AreAlike(now, pair.last);
        pair.changed = true;
        pair.last = now;
    }
    return news;
}

std::string Trial::Words() const {
    std::vector<std::string> own = played.words, once;
    // Each line of the untouched copy takes away one equal line: A, A, B against A leaves A, B.
    // What repeats after that is told once.
    for (const std::string& one : alone.words)
        if (auto found = std::ranges::find(own, one); found != own.end()) own.erase(found);
    for (const std::string& one : own)
        if (!std::ranges::count(once, one)) once.push_back(one);
    return fmt::format("{}", fmt::join(once, ", "));
}

// A piece that changes takes along those below it, and a new mood is a change of whoever has it.
std::string Trial::Changes() const {
    std::set<const Node*> changed, known;
    for (const Pair& pair : pairs) {
        known.insert(pair.played);
        if (pair.changed) changed.insert(pair.played);
    }
    std::set<std::string> usual, names;
    for (const Node* piece : alone.Pieces()) usual.insert(piece->name);
    // New pieces on the two tables are different nodes, so they are matched by name: one is a
    // change only if the untouched table has none of that name.
    for (const Node* piece : played.Pieces())
        if (!known.contains(piece) && !usual.contains(piece->name)) changed.insert(piece->name == "mood" ? piece->Parent() : piece);
    // Only the topmost changed piece is named: if a pig and its ear change, it's the pig. The set
    // sorts the names, so equal changes give equal text and can be grouped.
    for (const Node* piece : changed) {
        const Node* above = piece->Parent();
        while (above && !changed.contains(above)) above = above->Parent();
        if (!above) names.insert(piece->name);
    }
    return fmt::format("{}", fmt::join(names, ", "));
}
