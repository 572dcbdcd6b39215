/*
 * Holds the tree of a scene's pieces, in which position, angle and scale count within the parent.
 * World works its way up through the parents, while Draw goes down and hands place, opacity and
 * clipping on to the children. Whether a piece is shown or locked depends on its ancestors too.
 * Questions about fingers are passed to the node's Touchable components, and timed changes to the
 * scene's waits.
 */
#include "engine/scene/Node.h"

#include "engine/draw/Renderer.h"
#include "engine/input/Touchable.h"
#include "engine/scene/Engine.h"
#include "engine/scene/Mood.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Shadow.h"

#include <algorithm>
#include <map>
#include <stdexcept>

Node::Node(Scene& scene, std::string name) : scene(scene), name(std::move(name)) {}
Node::~Node() = default;

// Locks and offsets aren't taken over, so a copy starts without them. Components and children are
// added by CopyBelow.
Node::Node(const Node& other, std::string name)
    : scene(other.scene), name(std::move(name)), position(other.position), angle(other.angle), scale(other.scale),
      pivot(other.pivot), size(other.size), colour(other.colour), opacity(other.opacity), pictureOn(other.pictureOn),
      takesTouches(other.takesTouches), margin(other.margin), masks(other.masks), everywhere(other.everywhere), footing(other.footing),
      steady(other.steady), homeSeconds(other.homeSeconds), picture(other.picture), shown(other.shown), restScale(other.restScale),
      restOpacity(other.restOpacity) {}

std::unique_ptr<Node> Node::Clone(std::string copyName) const {
    return std::unique_ptr<Node>(new Node(*this, std::move(copyName)));
}

Node& Node::Copy(std::string_view copyName) {
    return CopyBelow(*parent, std::string(copyName));
}

Node& Node::CopyBelow(Node& place, std::string copyName) const {
    // Clone is virtual, so the copy of a label is a label again. Only the topmost copy gets the
    // new name, those below it keep theirs.
    Node& copy = scene.Add(Clone(std::move(copyName)), place);
    for (auto& component : components) copy.Attach(component->Copy());
    for (const Node* child : children) child->CopyBelow(copy, child->name);
    return copy;
}

void Node::Attach(std::unique_ptr<Component> component) {
    component->node = this;
    components.push_back(std::move(component));
}

// The tree

Node* Node::Find(std::string_view path) {
    // For "door/handle" a child "door" is sought first, then "handle" below it. Once a child bears
    // the first name, only that child is searched, even if the rest isn't found there.
    std::string_view first = path.substr(0, path.find('/'));
    for (Node* child : children) {
        if (child->name == first) return first == path ? child : child->Find(path.substr(first.size() + 1));
    }
    // No child bears the first name, so the whole path is tried one level deeper. Nearer pieces
    // thus go before deeper ones.
    for (Node* child : children)
        if (Node* found = child->Find(path)) return found;
    return nullptr;
}

// Leaves position, angle and scale as numbers, so the piece may jump on the screen when the two
// parents stand differently.
void Node::SetParentLocal(Node& other) {
    std::erase(parent->children, this);
    parent = &other;
    other.children.push_back(this);
}

void Node::SetParent(Node& other) {
    // Both must be read before the parent changes. The world values are then turned into ones
    // within the new parent, so the piece keeps its place: a world scale of 2 below a parent of 4
    // becomes 0.5.
    Transform world = World(), above = other.World();
    SetParentLocal(other);
    position = above.In(world.place);
    angle = above.AngleIn(world.angle);
    auto share = [](float inner, float outer) { return outer == 0 ? 0 : inner / outer; };
    scale = {share(world.scale.x, above.scale.x), share(world.scale.y, above.scale.y)};
}

int Node::Index() const {
    return int(std::ranges::find(parent->children, this) - parent->children.begin());
}

void Node::SetIndex(int index) {
    auto& row = parent->children;
    std::erase(row, this);
    // The piece is already out of the row here, so the size of the rest is the last place: in a
    // row of 4, index 9 becomes 3.
    row.insert(row.begin() + std::clamp(index, 0, int(row.size())), this);
}

void Node::ToFront() {
    SetIndex(int(parent->children.size()) - 1);
}

void Node::Show() {
    visit.Kill();
    if (leaving.IsLive()) {
        leaving.Kill();
        // The leaving was cut off half way, so the looks from before it are put back.
        scale = restScale;
        opacity = restOpacity;
    }
    shown = true;
}

void Node::Hide() {
    if (!shown) return;
    // Must come before shown is cleared: Stop reaches only live components, and none is live on a
    // hidden piece.
    Stop();
    shown = false;
}

bool Node::IsShown() const {
    for (const Node* node = this; node; node = node->parent)
        if (!node->shown || node->destroyed) return false;
    return true;
}

void Node::ReplaceWith(Node& other) {
    Hide();
    other.Show();
}

void Node::Destroy() {
    // Only puts the piece on the scene's list, so it is neither marked nor freed within this call.
    scene.going.push_back(this);
}

void Node::Stop() {
    ForEach([](Node& node) {
        for (auto& component : node.components)
            if (component->IsLive()) component->Stopped();
    });
}

// What the player does to it

static std::vector<Touchable*> TouchablesOf(const Node& node) {
    std::vector<Touchable*> found;
    for (auto& component : node.Components())
        if (auto* touchable = dynamic_cast<Touchable*>(component.get())) found.push_back(touchable);
    return found;
}

static const Pointer* HolderOf(const Node& node) {
    // With several fingers on the piece, the first one of the first held component counts.
    for (Touchable* touchable : TouchablesOf(node))
        if (!touchable->Held().empty()) return touchable->Held().front();
    return nullptr;
}

bool Node::IsHeld() const {
    return HolderOf(*this);
}

Vec2 Node::Finger() const {
    const Pointer* holder = HolderOf(*this);
    // Ask IsHeld first when it isn't certain that a finger is there.
    if (!holder) throw std::runtime_error("nobody holds " + name);
    return holder->In(scene);
}

void Node::SetTouchable(bool wanted) {
    for (Touchable* touchable : TouchablesOf(*this)) touchable->SetOn(wanted);
}

bool Node::IsLocked() const {
    return locks > 0 || (parent && parent->IsLocked());
}

void Lock::Change(int by) {
    for (Node* piece : pieces) {
        // Counted, so that locks may overlap: after two are set and one is lifted, 1 is left and
        // the piece stays locked. Setting one also makes fingers let go; lifting one gives nothing
        // back.
        piece->locks += by;
        if (by > 0) piece->ForEach([](Node& node) { node.LetGo(); });
    }
}

void Node::LetGo() {
    // Ends the touch without switching the component off.
    for (Touchable* touchable : TouchablesOf(*this)) touchable->Stopped();
}

// Where it is

bool Node::Meets(Node& other) {
    return Need<Collider>().Touches(other.Need<Collider>());
}

Transform Node::World() const {
    Transform own{position, angle, scale};
    return parent ? parent->World().Out(own) : own;
}

void Node::SetPlace(Vec2 place) {
    position = parent->World().In(place);
}

Vec2 Node::PlaceIn(const Node& other) const {
    return other.World().In(Place());
}

static Rect RectangleOf(const Node& node) {
    // The pivot is the origin: a size of 100 by 50 with pivot (0.5, 0) reaches from (-50, 0) to
    // (50, 50).
    return {-node.pivot * node.size, (Vec2{1, 1} - node.pivot) * node.size};
}

static Rect BoundsOf(const Node& node, const Transform& seen) {
    auto [low, high] = RectangleOf(node);
    Vec2 first = seen.Out(low);
    Rect bounds{first, first};
    // On a turned piece any corner may be the outermost, so all four are compared.
    for (Vec2 corner : {seen.Out(Vec2{low.x, high.y}), seen.Out(high), seen.Out(Vec2{high.x, low.y})}) {
        bounds.low = {std::min(bounds.low.x, corner.x), std::min(bounds.low.y, corner.y)};
        bounds.high = {std::max(bounds.high.x, corner.x), std::max(bounds.high.y, corner.y)};
    }
    return bounds;
}

Rect Node::Bounds() const {
    return BoundsOf(*this, World());
}

Vec2 Node::Middle() const {
    return World().Out(RectangleOf(*this).Middle());
}

bool Node::Holds(Vec2 point, float extra) const {
    Transform world = World();
    // Such a piece covers nothing, and the divisions below need a scale other than 0.
    if (world.scale.x == 0 || world.scale.y == 0) return false;
    Rect rectangle = RectangleOf(*this);
    // extra is measured in the world, the rectangle in the piece's own units: at scale 2 an extra
    // of 10 is a border of 5.
    Vec2 border{extra / std::abs(world.scale.x), extra / std::abs(world.scale.y)};
    return Rect{rectangle.low - border, rectangle.high + border}.Holds(world.In(point));
}

// How it looks

void Node::SetPicture(const Picture& other) {
    picture = usual = other.shared_from_this();
    looks++;
}

void Node::SetPicture(const Picture& other, float seconds) {
    picture = other.shared_from_this();
    // Each new picture raises looks, and a wait acts only if its number is still the latest. If a
    // second look follows before the first has run out, the first wait holds 1, finds 2 and leaves
    // the picture alone.
    scene.waits.Add(this, seconds, [this, now = ++looks] { if (looks == now) picture = usual; });
}

const char* SignOf(std::string_view mood) {
    static const std::map<std::string_view, const char*> signs = {
        {"angry", "anger-symbol"}, {"asleep", "zzz"}, {"clever", "light-bulb"}, {"dizzy", "dizzy"}, {"happy", "musical-notes"},
        {"heartbroken", "broken-heart"}, {"hurt", "collision"}, {"in love", "red-heart"}, {"puzzled", "red-question-mark"},
        {"sad", "droplet"}, {"scared", "sweat-droplets"}, {"surprised", "red-exclamation-mark"}};
    auto sign = signs.find(mood);
    if (sign == signs.end()) throw std::runtime_error("there is no mood \"" + std::string(mood) + '"');
    return sign->second;
}

// Animals look to the left, so that is where the sign stands, and a tear runs down there. It never stands mirrored.
void Node::SetMood(std::string_view mood, float seconds) {
    // A piece has one sign, a child named "mood", which is used again for the next mood. Its
    // running tweens are stopped first, or they would go on changing it.
    auto old = std::ranges::find(children, "mood", &Node::name);
    if (old != children.end()) (*old)->KillTweens();
    if (mood.empty()) {
        if (old != children.end()) (*old)->Vanish();
        return;
    }
    PicturePtr picture = scene.engine.pictures.Named(SignOf(mood));
    Node& sign = old != children.end() ? **old : scene.Add(std::make_unique<Node>(scene, "mood"), *this);
    sign.SetPicture(*picture);
    bool isTear = mood == "sad";
    // A piece 200 wide gets a sign of 70, or a tear of 28; one 1000 wide stops at 90. This is the
    // longer side, the other follows from the picture's proportions.
    float largest = std::clamp(size.x * 0.35f, 40.f, 90.f) * (isTear ? 0.4f : 1);
    sign.size = picture->size * (largest / std::max(picture->size.x, picture->size.y));
    // Counted from the pivot: 15% in from the left edge, at the top edge or, for a tear, at 45% of
    // the height, and then up by half the sign.
    sign.position = (Vec2{0.15f, isTear ? 0.45f : 1} - pivot) * size + Vec2{0, sign.size.y / 2};
    // Below a mirrored piece a second mirroring cancels the first.
    sign.scale = sign.restScale = {World().scale.x < 0 ? -1.f : 1.f, 1};
    sign.takesTouches = false;
    if (seconds > 0) sign.Appear(seconds);
    else sign.PopIn();
}

void Node::SetColour(std::string_view text) {
    colour = ParseColour(text);
}

void Node::Draw(std::vector<DrawItem>& items, const DrawState& above) const {
    constexpr float widest = 700;                                    // things on a floor are no part of it
    if (!shown) return;
    DrawState own = above;
    // With a step of 0.02 s and 0.005 s not yet simulated this is -0.75: a fall.move of 4 is drawn
    // 3 back, and catches up as the time passes.
    float ahead = scene.unsimulated / Scene::physicsStep - 1;        // frames come more often than physics steps
    // offset and fall count only in drawing. World leaves them out, and so do Bounds and Holds.
    Transform seen{position + offset.move + fall.move * ahead, angle + offset.turn + fall.turn * ahead, scale * offset.scale};
    own.above = above.above.Out(seen);
    own.opacity *= opacity * offset.opacity;
    // The children are skipped too, since they inherit the opacity and the scale.
    if (own.opacity <= 0 || own.above.scale.x == 0 || own.above.scale.y == 0) return;
    if (pictureOn) {
        // Put in before the piece's own item, and with the parent's state, as it doesn't move with
        // the piece's offset.
        if (footing != Footing::None && !above.isPart) DrawShadow(items, above);
        DrawOwn(items, own);
        // Fills just the entries added since the last call, here the shadow and the piece's own
        // items, so that owners keeps step with items.
        if (own.owners) own.owners->resize(items.size(), this);
        // Whatever hangs on a piece narrower than this is part of it, down to the last level, and
        // casts no shadow of its own.
        own.isPart |= size.x < widest;
    }
    if (masks) {
        Rect bounds = BoundsOf(*this, own.above);
        // Masks within masks only narrow: 0 to 100 and 50 to 150 leave 50 to 100.
        if (own.clip) bounds = {{std::max(bounds.low.x, own.clip->low.x), std::max(bounds.low.y, own.clip->low.y)},
                                {std::min(bounds.high.x, own.clip->high.x), std::min(bounds.high.y, own.clip->high.y)}};
        // Set after the piece has drawn itself, so its mask clips only the children.
        own.clip = bounds;
    }
    for (const Node* child : children) child->Draw(items, own);
}

// What only shows, such as a bob, doesn't move it.
void Node::DrawShadow(std::vector<DrawItem>& items, const DrawState& above) const {
    if (!picture || picture->feet.right == 0 || goingHome.IsLive() || IsHeld()) return;
    // lift is taken off again, so the shadow stays below while the piece is raised.
    Transform seen = above.above.Out(Transform{position - Vec2{0, lift}, angle, scale});
    // The feet are measured in the picture: on one 400 wide, shown 100 wide, a foot at 80 stands
    // 20 from the left edge.
    float unit = size.x / picture->size.x;
    Vec2 corner = RectangleOf(*this).low;
    Vec2 left = seen.Out(corner + Vec2{picture->feet.left * unit, 0}), right = seen.Out(corner + Vec2{picture->feet.right * unit, 0});
    // Asks just below the middle between the feet. items holds only what was drawn so far, so the
    // piece itself and whatever comes later can't bear it.
    Support support = SupportOf((left + right) * 0.5f - Vec2{0, 2}, scene, items);
    if (support.kind == Support::Air && above.hovering) above.hovering->push_back(this);
    // With Footing::Ground a piece casts no shadow on a thing, only on other support.
    if (support.kind == Support::Air || (support.kind == Support::Thing && footing == Footing::Ground)) return;
    DrawItem shadow = ShadowOf(left, right, support.edge, scene);
    shadow.colour.a *= colour.a * above.opacity * opacity * offset.opacity;
    shadow.clip = above.clip;
    items.push_back(std::move(shadow));
}

void Node::DrawOwn(std::vector<DrawItem>& items, const DrawState& state) const {
    if (colour.a <= 0 || size == Vec2{}) return;
    DrawItem item{picture, state.above, size, colour, state.clip, everywhere};
    // state.above stands at the pivot, so the middle has to be worked out from the rectangle.
    item.middle.place = state.above.Out(RectangleOf(*this).Middle());
    item.colour.a *= state.opacity;
    items.push_back(std::move(item));
}
