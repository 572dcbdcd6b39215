/*
 * Lists what could be tried next in a level, as moves whose Step is the text that a StepPlayer
 * plays. ThingsIn picks the pieces that look or act like things, and MovesIn asks the player who
 * hears a touch on each before it offers taps, swipes and drags. WideIn and DeafIn name what falls
 * through: pieces too wide to be tried, and things whose touch nobody hears.
 */
#include "game/commands/Moves.h"

#include "engine/draw/Renderer.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/Bring.h"
#include "game/levels/framework/Drag.h"
#include "game/levels/framework/Spin.h"
#include "game/levels/framework/Swipe.h"

#include <algorithm>

// Empty words are skipped, so a shake is just "shake", while "drag", "tea" and "to man" give "drag
// tea to man".
std::string Move::Step() const {
    std::string step = verb;
    for (const std::string& word : {piece, rest})
        if (!word.empty()) step += ' ' + word;
    return step;
}

// As steps speak of it: "tea", "pigs[2]".
static std::string NameOf(const Node& piece) {
    std::vector<Node*> all = piece.scene.Named(piece.name);
    if (all.size() == 1) return piece.name;
    // The index counts from 0 in the order of Named, so it holds only until a piece of that name
    // comes or goes.
    return fmt::format("{}[{}]", piece.name, std::ranges::find(all, &piece) - all.begin());
}

// A piece counts as below itself, which also keeps MovesIn from dragging it onto itself.
static bool IsBelow(const Node& piece, const Node& above) {
    const Node* node = &piece;
    while (node && node != &above) node = node->Parent();
    return node;
}

static bool IsWide(const Node& piece) {
    return piece.Bounds().Size().x >= Renderer::canvas.x;
}

// What a player takes for one: no background, floor or wall, and no mere part of another.
static bool IsThing(const Node& piece) {
    if (!piece.IsShown() || piece.everywhere) return false;
    Rect bounds = piece.Bounds(), canvas{Renderer::canvas * -0.5f, Renderer::canvas * 0.5f};
    if (!canvas.Holds(bounds.Middle()) || IsWide(piece)) return false;
    // What takes touches or answers counts even without a picture; the tests that follow are for
    // mere drawings.
    if (piece.Get<Touchable>() || piece.Get<Answers>()) return true;
    if (!piece.pictureOn || piece.size == Vec2{}) return false;
    const Node& above = *piece.Parent();
    // A piece right under the root is never a part, whatever the root itself has.
    bool isPart = above.Parent() && (above.pictureOn || above.Get<Touchable>());
    bool isPlain = piece.colour.r + piece.colour.g + piece.colour.b < 3;         // drawings aren't tinted
    return !isPart && !isPlain && piece.colour.a > 0;
}

static void AddTouches(std::vector<Move>& moves, const Node& piece) {
    std::string name = NameOf(piece);
    moves.push_back({"tap", name, ""});
    moves.push_back({"hold", name, "2"});
    for (const char* way : {"left", "right", "up", "down"}) moves.push_back({"swipe", name, way});
    for (const char* pinch : {"pinch", "pinch beside"}) moves.push_back({pinch, name, "2"});
    // Up to here a piece has 8 moves; one with Spin gets 10.
    if (!piece.Get<Spin>()) return;
    for (const char* degrees : {"90", "-90"}) moves.push_back({"turn", name, degrees});
}

static std::vector<Node*> ThingsIn(const Scene& level) {
    std::vector<Node*> things = level.All();
    std::erase_if(things, [](Node* piece) { return !IsThing(*piece); });
    return things;
}

std::vector<std::string> WideIn(const Scene& level) {
    std::vector<std::string> names;
    for (const Node* piece : level.All()) {
        bool takesPart = piece->Get<Touchable>() || piece->Get<Answers>() || piece->Get<Collider>();
        if (takesPart && piece->IsShown() && IsWide(*piece) && !std::ranges::count(names, piece->name)) names.push_back(piece->name);
    }
    return names;
}

std::vector<std::string> DeafIn(const Scene& level, const StepPlayer& player) {
    std::vector<std::string> names;
    for (const Node* piece : ThingsIn(level))
        if (!player.Hearer(*piece) && !std::ranges::count(names, piece->name)) names.push_back(piece->name);
    return names;
}

std::vector<Move> MovesIn(const Scene& level, const StepPlayer& player) {
    std::vector<Node*> things = ThingsIn(level);
    std::vector<Move> moves;
    for (const Node* piece : things) {
        const Node* hearer = player.Hearer(*piece);
        bool draws = hearer == &level.root, drags = draws || piece->Get<Drag>() || piece->Get<Swipe>();
        // A touch that another piece hears is left to that piece. If the root hears it, the piece
        // stays in as a place to start from and can be dragged to the other things.
        if (hearer != piece && !draws) continue;
        AddTouches(moves, *piece);
        for (const Node* other : things) {
            bool isPart = IsBelow(*other, *piece) || IsBelow(*piece, *other);
            // A piece without a drag of its own still gets one towards a thing that has Bring.
            if ((drags || other->Get<Bring>()) && !isPart) moves.push_back({"drag", NameOf(*piece), "to " + NameOf(*other)});
        }
    }
    // The moves of the phone itself are added even if there are no things, so the list is never
    // empty.
    for (const char* degrees : {"-30", "30"}) moves.push_back({"tilt", "", degrees});
    for (const char* pose : {"landscape-left", "landscape-right", "upside-down", "face-down"}) moves.push_back({"device", "", pose});
    moves.push_back({"shake", "", ""});
    return moves;
}
