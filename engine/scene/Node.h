#pragma once
#include "engine/base/Colour.h"
#include "engine/base/Vec2.h"
#include "engine/scene/Component.h"
#include "engine/tween/Tween.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Picture;
class Scene;
struct DrawItem;
struct DrawState;

// What a piece may stand on, so that its shadow lies there.
enum class Footing { None, Ground, Anything };

// While it lives, the player can't touch these pieces nor what is below them. In a routine that is until it has run.
class Lock {
public:
    template <class... Pieces> explicit Lock(Pieces&&... pieces) : pieces{&static_cast<Node&>(pieces)...} { Change(1); }
    ~Lock() { Change(-1); }
    Lock(const Lock&) = delete;

private:
    void Change(int by);
    std::vector<Node*> pieces;
};

// A piece of a scene: where it is, how it looks, what it can do, and the pieces that move along with it.
class Node {
public:
    Node(Scene&, std::string name);
    virtual ~Node();
    Node& operator=(const Node&) = delete;

    Scene& scene;
    const std::string name;

    // Within the parent, from its pivot; y points up.
    Vec2 position;
    float angle = 0;                              // degrees, counter-clockwise
    Vec2 scale{1, 1};                             // negative mirrors; a piece of scale 0 touches nothing
    Vec2 pivot{0.5f, 0.5f};                       // a share of the size
    Vec2 size;

    Colour colour;                                // of the picture alone
    float opacity = 1;                            // of the children too
    bool pictureOn = true;
    std::optional<bool> takesTouches;             // by default a picture does below a piece that hears them
    float margin = 0;                             // touches count this far beyond the picture
    bool masks = false;                           // children are seen within the rectangle only
    bool everywhere = false;                      // a background that goes on to the borders of the window
    Footing footing = Footing::None;
    float lift = 0;                               // above the ground on which its shadow stays
    bool steady = false;                          // stays as it is while the whole scene is turned

    void Show();                                  // cancels a hide under way
    void Hide();
    void SetShown(bool shown) { shown ? Show() : Hide(); }
    bool IsShown() const;                         // and all above it
    void ReplaceWith(Node&);                      // this one hides, that one shows
    Node& Copy(std::string_view name);            // in front of all others below that parent
    void Destroy();                               // at the end of the frame
    bool IsDestroyed() const { return destroyed; }

    // How it looks.
    void SetPicture(const Picture&);
    void SetPicture(const Picture&, float seconds);             // for a moment, unless it changes meanwhile
    bool Shows(const Picture& other) const { return picture.get() == &other; }
    void SetColour(std::string_view);
    void SetMood(std::string_view, float seconds = 0);          // a sign above it: "angry", "asleep" ...; perhaps for a moment

    // Motions. To another piece means: to where that piece is, whatever the parents.
    Tween MoveTo(Vec2, float seconds, Ease = Ease::OutQuad);
    Tween MoveTo(const Node&, float seconds, Ease = Ease::OutQuad);
    Tween MoveTo(Vec2, Speed);
    Tween MoveTo(const Node&, Speed);
    Tween MoveBy(Vec2, float seconds, Ease = Ease::OutQuad);
    Tween MoveXTo(float x, float seconds, Ease = Ease::OutQuad);
    Tween MoveYTo(float y, float seconds, Ease = Ease::OutQuad);
    Tween MoveAlong(std::vector<Vec2> points, float seconds, Ease = Ease::OutQuad);      // a smooth curve through them
    Tween JumpTo(Vec2, float height, float seconds);
    Tween TurnTo(float degrees, float seconds, Ease = Ease::OutQuad);                    // the shorter way
    Tween TurnBy(float degrees, float seconds, Ease = Ease::OutQuad);
    Tween ScaleTo(float, float seconds, Ease = Ease::OutQuad);                           // keeps a mirroring
    Tween ScaleTo(Vec2, float seconds, Ease = Ease::OutQuad);
    Tween FadeTo(float opacity, float seconds, Ease = Ease::OutQuad);
    Tween FadeIn(float seconds);                  // shows it first; ends at the opacity of its scene
    Tween FadeOut(float seconds);                 // hides it at the end
    Tween ColourTo(std::string_view, float seconds);
    Tween PopIn(float seconds = 0.3f);            // shows and grows
    Tween Vanish(float seconds = 0.3f);           // shrinks and hides; nobody can hold it any more
    void Appear(float seconds);                   // pops in for a moment
    Tween SeatOn(const Node& marker, float seconds = 0.25f);     // flies there, turns like it, can't be taken any more
    Tween GoHome();                               // where it was when its scene began
    void SetHome(Vec2 place) { home = place; }
    Vec2 Home() const { return home.value_or(position); }
    float FromHome() const { return Distance(position, Home()); }        // how far it has been moved
    void KillTweens();
    void PauseTweens();
    void ResumeTweens();
    void StartPlaying(const std::string& motion, float amount, float seconds);   // a small endless one, see Plays.h
    void StopPlaying();

    // Offsets on top of its values: they change none and leave nothing behind.
    Tween Punch(float strength, float seconds = 0.35f);          // swells and settles
    Tween Shake(float strength, float seconds = 0.4f);           // sideways, in units
    Tween Nudge(Vec2 way, float seconds = 0.4f);                 // there and back

    // What the player does to it.
    bool IsHeld() const;
    Vec2 Finger() const;                          // that holds it: where it is in the scene
    void SetTouchable(bool);                      // off: a press or drag does nothing
    void LetGo();                                 // ends whatever pointers do to it, silently
    bool IsLocked() const;                        // a script keeps the player's hands off it for a while, see Lock

    // Where it is in the scene, whatever its parents.
    bool Meets(Node&);                            // their colliders overlap
    Transform World() const;
    Vec2 Place() const { return World().place; }
    void SetPlace(Vec2);
    Vec2 PlaceIn(const Node& parent) const;       // as a position below that parent
    Rect Bounds() const;                          // of its rectangle
    Vec2 Middle() const;                          // of its rectangle
    bool Holds(Vec2 point, float margin = 0) const;

    // The tree. Child order is drawing order and touch order.
    Node* Parent() const { return parent; }
    const std::vector<Node*>& Children() const { return children; }
    Node* Find(std::string_view path);            // "shelf/cup", each anywhere below the one before; or none
    template <class Call> void ForEach(Call call) {                // this one and all below, in drawing order
        call(*this);
        for (Node* child : std::vector(children)) child->ForEach(call);
    }
    void SetParent(Node&);                        // stays where it is on screen
    void SetParentLocal(Node&);                   // keeps its numbers
    int Index() const;
    void SetIndex(int);
    void ToFront();
    void ToBack() { SetIndex(0); }

    // Its components.
    template <class T> T* Get() const {
        for (auto& component : components)
            if (auto* found = dynamic_cast<T*>(component.get())) return found;
        return nullptr;
    }
    template <class T> T& Need() { auto* found = Get<T>(); return found ? *found : Add(std::make_unique<T>()); }
    template <class T> T& Add(std::unique_ptr<T> component) { T& added = *component; Attach(std::move(component)); return added; }
    const std::vector<std::unique_ptr<Component>>& Components() const { return components; }

    // For the engine's own use.
    void Draw(std::vector<DrawItem>&, const DrawState& above) const;
    int locks = 0;
    float homeSeconds = 0.3f;
    Tween goingHome;                              // a press ends it
    int sent = 0;                                 // how often it was set in motion, or changed over time
    Tween playing;                                // the small endless motion
    struct Offset {
        Vec2 move;
        float turn = 0;
        Vec2 scale{1, 1};
        float opacity = 1;
    } offset;
    struct {
        Vec2 move;
        float turn = 0;
    } fall;                                       // its way in the last physics step, of which a part is still to be seen

protected:
    Node(const Node& other, std::string name);    // its values, without parent, children and components
    virtual std::unique_ptr<Node> Clone(std::string name) const;
    virtual void DrawOwn(std::vector<DrawItem>&, const DrawState&) const;
    void DrawShadow(std::vector<DrawItem>&, const DrawState& above) const;

    std::shared_ptr<const Picture> picture;

private:
    friend class Scene;
    friend class SceneReader;
    Tween Tweened(TweenState);
    void Attach(std::unique_ptr<Component>);
    void Stop();                                  // tells the components here and below
    Node& CopyBelow(Node& parent, std::string name) const;

    Node* parent = nullptr;
    std::vector<Node*> children;
    std::vector<std::unique_ptr<Component>> components;
    bool shown = true, destroyed = false;
    Vec2 restScale{1, 1};
    float restOpacity = 1;
    std::shared_ptr<const Picture> usual;         // when no other is shown for a moment
    int looks = 0;                                // how often it has changed
    Tween leaving;                                // a hide under way
    Tween visit;                                  // shown for a moment
    std::optional<Vec2> home;
};
