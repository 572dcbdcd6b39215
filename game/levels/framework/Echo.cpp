#include "game/levels/framework/Echo.h"

#include "engine/scene/Engine.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/Bring.h"
#include "game/levels/framework/Hands.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/Pinch.h"
#include "game/levels/framework/ShakeDetector.h"
#include "game/levels/framework/Swipe.h"
#include "game/levels/framework/TurnDetector.h"

#include <algorithm>

void Echo::Start() {
    GetNode().Need<Hands>();
    GetNode().Need<ShakeDetector>().shaken.Add([this] { done = "shake"; });
    GetNode().Need<TurnDetector>().turned.Add([this](Device::Pose pose) {
        bool turnedBack = pose == Device::Pose::Portrait;
        done = turnedBack ? "" : pose == Device::Pose::UpsideDown ? "upside-down" : pose == Device::Pose::FaceDown ? "face-down" : "sideways";
    });
}

void Echo::Step() {
    const Scene& scene = GetNode().scene;
    if (std::string tried = std::exchange(done, ""); !tried.empty() && scene.Heard() == heard) ReactToPhone(tried);
    for (auto& pointer : scene.engine.pointers.All()) Follow(*pointer);
    heard = scene.Heard();
}

void Echo::Begin(const Pointer& pointer) {
    Node* piece = pointer.pressed || !pointer.down ? pointer.pressed : SceneryAt(pointer.place);
    if (!piece || &piece->scene != &GetNode().scene) return;
    auto* drag = piece->Get<Drag>();
    int before = drag ? piece->scene.Heard() : heard;        // how it is taken is no answer to a tap
    tries.insert_or_assign(pointer.id, Try{piece, piece->Place(), pointer.place, pointer.place, drag && drag->IsOn(), before, before});
}

// Until a frame after the release: by then every rule has had its say.
void Echo::Follow(const Pointer& pointer) {
    const Node* pressed = pointer.pressed;
    auto found = tries.find(pointer.id);
    bool isWhole = found != tries.end() && pressed && pressed != found->second.piece && pressed != &GetNode();
    if (found == tries.end() || isWhole) return Begin(pointer);          // the finger has gone on to the whole of which it had a part
    Try& tried = found->second;
    if (tried.over) {
        React(tried);
        tries.erase(found);
        return;
    }
    constexpr float tremble = 12;
    tried.over = !pointer.down;
    if (Distance(pointer.place, tried.finger) > tremble) {
        tried.finger = pointer.place;
        tried.heardOnWay = GetNode().scene.Heard();
    }
    if (!pressed) return;
    // A finger that rests elsewhere doesn't count, and where nothing can be pinched it's a tap.
    const Pointers& pointers = pressed->scene.engine.pointers;
    bool hasTwo = std::ranges::count_if(pointers.All(), [&](auto& finger) { return finger->down && finger->pressed == pressed; }) > 1;
    bool pinches = hasTwo && Pinch::At(pressed);
    tried.pinched = tried.pinched || hasTwo;
    if (pressed == tried.piece) tried.inHand = tried.inHand && pressed->IsHeld() && !pinches;
    tried.sent = tried.piece->sent;
}

// What is drawn there and hears no touch: the whole thing, but no hill or wall.
Node* Echo::SceneryAt(Vec2 canvasPoint) const {
    constexpr float widest = 400;
    Scene& scene = GetNode().scene;
    if (!scene.engine.pointers.Reaches(scene, canvasPoint)) return nullptr;
    Node* found = nullptr;
    for (Node* thing : GetNode().Children()) {
        Rect bounds = thing->Bounds();
        bool isThing = thing->IsShown() && thing->pictureOn && thing->takesTouches.value_or(true) && bounds.Size().x < widest;
        auto* collider = thing->Get<Collider>();
        if (isThing && !(collider && collider->solid) && thing->Holds(scene.view.In(canvasPoint))) found = thing;
    }
    return found;
}

void Echo::React(const Try& tried) {
    Node& piece = *tried.piece;
    if (!piece.scene.takesInput || piece.IsDestroyed() || !piece.IsShown() || piece.IsHeld() || !tried.inHand) return;
    bool wasCarried = tried.taken && Distance(piece.Place(), tried.from) > Touchable::jitter;        // others may move by themselves
    if (AnswerTry(tried, wasCarried) && (!wasCarried || piece.goingHome.IsLive())) GetNode().Need<Hands>().OnlyAsked();
}

// False when a rule of the level has taken it.
bool Echo::AnswerTry(const Try& tried, bool wasCarried) {
    Node& piece = *tried.piece;
    int now = piece.scene.Heard();
    if (now == (wasCarried ? tried.heardOnWay : tried.heard) && tried.pinched && level.LetAnswer(piece, "pinch")) return true;
    if (wasCarried) {
        bool isLedOn = piece.sent != tried.sent && !piece.goingHome.IsLive();
        if (now == tried.heardOnWay && ReactToPlace(piece, now == tried.heard, isLedOn)) return !isLedOn;
    } else if (now == tried.heard) {
        if (FetchTo(tried)) return false;
        for (Node* asked = &piece; asked; asked = asked->Parent())
            if (level.LetAnswer(*asked, "tap")) return true;
    }
    if (now != tried.heard) return false;
    silences++;
    piece.scene.engine.audio.Play("touch");
    auto* swipe = piece.Get<Swipe>();
    if (Vec2 way = swipe ? swipe->OnlyWay() : Vec2{}; way != Vec2{}) piece.Nudge(way * 12);
    else if (&piece != &GetNode()) piece.Punch(0.05f);          // not the whole scene, where a stroke was drawn
    return true;
}

// Somebody who can't be carried is pulled to what should be brought to him: the same idea.
bool Echo::FetchTo(const Try& tried) {
    Vec2 from = GetNode().scene.view.In(tried.pressed);
    Node* thing = GetNode().scene.engine.pointers.Find(tried.finger);
    while (thing && !thing->Get<Bring>()) thing = thing->Parent();
    return thing && thing->Get<Drag>()->IsLive() && !thing->Holds(from) && thing->Get<Bring>()->Fetch(from);
}

// Whoever has no answer of his own to what is done with the phone is at least shaken, and people get dizzy.
void Echo::ReactToPhone(const std::string& what) {
    if (level.LetAnswer(what)) return;
    Engine& engine = GetNode().scene.engine;
    silences++;
    engine.audio.Play("touch");
    GetNode().ForEach([&](Node& piece) {
        if (&piece == &GetNode() || !piece.IsShown()) return;
        if (auto* person = dynamic_cast<Person*>(&piece); person && person->ShowsFace())
            person->SetFace(what == "shake" ? "face-with-spiral-eyes" : "astonished-face", 1.5f);
        if (!piece.Get<Touchable>()) return;
        if (what == "shake") piece.Shake(14);
        else piece.Nudge(engine.device.Gravity() * 25);
    });
}

// Whoever flies home says what he says to a tap, unless something was said on the way.
static const Answer* AnswerElsewhere(const Node& piece, bool inSilence) {
    if (auto* own = Answers::Of(piece, "elsewhere"); own || !inSilence) return own;
    auto* tap = Answers::Of(piece, "tap");
    return piece.goingHome.IsLive() && tap && !tap->wrong ? tap : nullptr;
}

// A rule that leads it on has answered, unless there's something to say about just these two.
bool Echo::ReactToPlace(Node& brought, bool inSilence, bool isLedOn) {
    Answers::Reply reply = Answers::Below(brought);
    if (isLedOn && !(reply.piece && reply.isAboutIt)) return true;
    if (!reply.piece) {
        const Answer* own = AnswerElsewhere(brought, inSilence);
        if (own) level.Give(*own, brought);
        return own;
    }
    if (!isLedOn) level.Refuse(brought, *reply.piece);
    level.Give(*reply.answer, reply.isItsOwn ? brought : *reply.piece);
    return true;
}
