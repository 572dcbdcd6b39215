#include "game/levels/framework/Answers.h"

#include "engine/scene/Engine.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/ShakeDetector.h"
#include "game/levels/framework/TurnDetector.h"

#include <algorithm>

void Echo::Start() {
    GetNode().Need<ShakeDetector>().shaken.Add([this] { done = "shake"; });
    GetNode().Need<TurnDetector>().turned.Add([this](Device::Pose pose) {
        bool turnedBack = pose == Device::Pose::Portrait;
        done = turnedBack ? "" : pose == Device::Pose::UpsideDown ? "upside-down" : pose == Device::Pose::FaceDown ? "face-down" : "sideways";
    });
}

void Echo::Step() {
    Scene& scene = GetNode().scene;
    if (std::string tried = std::exchange(done, ""); !tried.empty() && scene.engine.audio.Begun() == heard) LetAnswer(tried);
    auto isDown = [](auto& pointer) { return pointer->down; };
    bool pinches = std::ranges::count_if(scene.engine.pointers.All(), isDown) > 1;
    for (auto& pointer : scene.engine.pointers.All()) {
        auto found = tries.find(pointer->id);
        if (found != tries.end() && found->second.over) {            // a frame later: by now every rule has had its say
            React(found->second);
            tries.erase(found);
        } else if (found != tries.end()) {
            if (pointer->pressed) found->second.inHand = found->second.inHand && found->second.piece->IsHeld() && !pinches;
            else found->second.over = true;
            if (pointer->pressed) found->second.heardInHand = scene.engine.audio.Begun();
        } else if (Node* piece = pointer->pressed; piece && &piece->scene == &scene) {
            tries.emplace(pointer->id, Try{piece, piece->Place(), heard});
        }
    }
    heard = scene.engine.audio.Begun();
}

void Echo::React(const Try& tried) {
    Node& piece = *tried.piece;
    if (!piece.scene.takesInput || piece.IsDestroyed() || !piece.IsShown() || piece.IsHeld() || !tried.inHand) return;
    constexpr float jitter = 20;
    int now = piece.scene.engine.audio.Begun();
    if (Distance(piece.Place(), tried.from) > jitter) {
        if (now == tried.heardInHand && AnsweredBelow(piece)) return;
    } else if (now == tried.heard) {
        for (Node* asked = &piece; asked; asked = asked->Parent())
            if (Answered(*asked, "tap")) return;
    }
    if (now != tried.heard) return;
    piece.scene.engine.audio.Play("touch");
    if (&piece != &GetNode()) piece.Punch(0.05f);          // not the whole scene, where a stroke was drawn
}

bool Echo::LetAnswer(const std::string& what) {
    bool any = false;
    GetNode().ForEach([&](Node& piece) { any = (piece.IsShown() && Answered(piece, what)) || any; });
    return any;
}

bool Echo::Answered(Node& piece, const std::string& what) {
    auto* answers = piece.Get<Answers>();
    if (!answers || !answers->to.contains(what)) return false;
    Give(answers->to.at(what), piece);
    return true;
}

// Of several pieces below it the nearest is meant.
bool Echo::AnsweredBelow(Node& brought) {
    Node* nearest = nullptr;
    GetNode().ForEach([&](Node& piece) {
        auto* answers = piece.Get<Answers>();
        if (!answers || !answers->to.contains(brought.name) || !piece.IsShown() || !piece.Bounds().Meets(brought.Bounds())) return;
        auto away = [&](const Node& one) { return Distance(one.Middle(), brought.Middle()); };
        if (!nearest || away(piece) < away(*nearest)) nearest = &piece;
    });
    if (!nearest) return false;
    level.Refuse(brought, *nearest);
    return Answered(*nearest, brought.name);
}

void Echo::Give(const Answer& answer, Node& piece) {
    Node& who = answer.by ? *answer.by : piece;
    auto* person = dynamic_cast<Person*>(&who);
    if (person && !answer.face.empty()) person->SetFace(answer.face, 2);
    if (!answer.mood.empty()) who.SetMood(answer.mood, 2);
    if (answer.shows) answer.shows->Appear(1.5f);
    if (!answer.sound.empty()) level.Play(answer.sound);
    if (!answer.says.empty()) level.Say(who, answer.says);
    if (answer.wrong) level.Wrong(piece);
}
