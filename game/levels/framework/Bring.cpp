/*
 * Each goal pairs a piece with an action, and Tell runs the action when this piece is brought
 * there. Pressed notes which goals it stood beside already, Step watches for a finger that rests,
 * and Drop takes a goal that is touched or else one just missed. They share told, which keeps a
 * goal from being told twice in a row, and stoodAway, which holds back a goal that the piece
 * hasn't left yet.
 */
#include "game/levels/framework/Bring.h"

#include "engine/scene/Person.h"
#include "engine/scene/Scene.h"
#include "game/levels/framework/Answers.h"

#include <algorithm>

// A rule of its own replaces a return for the same goal, whichever was added first.
void Bring::Add(Node& goal, Action brought) {
    std::erase_if(goals, [&](const Goal& known) { return known.piece == &goal && known.isReturn; });
    goals.push_back({&goal, std::move(brought), false});
}

void Bring::AddReturn(Node& goal, Action brought) {
    if (std::ranges::find(goals, &goal, &Goal::piece) == goals.end()) goals.push_back({&goal, std::move(brought), true});
}

template <class Reach> const Bring::Goal* Bring::Nearest(Reach reaches) const {
    const Goal* nearest = nullptr;
    for (const Goal& goal : goals) {
        if (goal.piece->Parent() == &GetNode()) continue;        // it hangs on the piece, and only comes along
        if (reaches(*goal.piece) && IsLedTo(goal) && (!nearest || Away(goal) < Away(*nearest))) nearest = &goal;
    }
    return nearest;
}

// A finger covers what it aims at. Whoever wears or holds the goal is as good, unless somebody else has an answer.
static bool NearlyMeets(const Node& piece, const Node& goal) {
    constexpr float near = 50;
    Shape grown = piece.Get<Collider>()->InScene();
    grown.radius += near;
    if (grown.Touches(goal.Get<Collider>()->InScene())) return true;
    auto* owner = dynamic_cast<const Person*>(goal.Parent());
    return owner && goal.IsShown() && owner->Bounds().Meets(piece.Bounds());
}

float Bring::Away(const Goal& goal) const {
    return Distance(goal.piece->Middle(), GetNode().Middle());
}

bool Bring::IsLedTo(const Goal& goal) const {
    // Negative means free. If it was taken 80 away, it must touch the goal and be nearer than 80
    // less the jitter.
    return goal.stoodAway < 0 || (GetNode().Meets(*goal.piece) && Away(goal) < goal.stoodAway - jitter);
}

void Bring::Pressed(Pointer& pointer) {
    told = nullptr;
    for (Goal& goal : goals) {
        bool stoodThere = !wasCaught && NearlyMeets(GetNode(), *goal.piece);
        goal.stoodAway = stoodThere ? Away(goal) : -1;
    }
    taken = GetNode().Place();
    rest = pointer.place;
    since = GetNode().scene.waits.Now();
}

void Bring::Step() {
    constexpr float tremble = 12, moment = 0.33f;
    Node& node = GetNode();
    // Noted only while no finger holds the piece, so Pressed and Drop learn how it was when it was
    // caught.
    if (Held().empty()) wasCaught = node.goingHome.IsLive() && node.FromHome() > jitter;
    if (Held().size() != 1) return;
    // Once the piece has left a goal, that goal may be told again.
    if (told && !node.Meets(*told)) told = nullptr;
    for (Goal& goal : goals)
        if (goal.stoodAway >= 0 && !NearlyMeets(node, *goal.piece)) goal.stoodAway = -1;
    double now = node.scene.waits.Now();
    // Up to 12 passes for a tremble; a longer way starts the 0.33 seconds of rest anew.
    if (Distance(Held().front()->place, rest) > tremble) {
        rest = Held().front()->place;
        since = now;
    }
    if (now - since >= moment && HasMoved()) Tell(Nearest([&](Node& goal) { return node.Meets(goal); }));
}

void Bring::Drop() {
    if (!HasMoved()) return;
    Node& node = GetNode();
    const Goal* goal = Nearest([&](Node& goal) { return node.Meets(goal); });
    // A near miss mustn't take the word from a piece below that has an answer.
    if (!goal && !Answers::Below(node).answer) goal = Nearest([&](Node& goal) { return NearlyMeets(node, goal); });
    Tell(goal);
}

bool Bring::Fetch(Vec2 place) {
    auto goal = std::ranges::find_if(goals, [&](const Goal& each) { return each.piece->IsShown() && each.piece->Holds(place); });
    if (goal == goals.end()) return false;
    told = nullptr;
    Tell(&*goal);
    return true;
}

// A tap on what lies there already brings nothing. What was caught on its way home may be put back at once.
bool Bring::HasMoved() const {
    return wasCaught || Distance(GetNode().Place(), taken) > jitter;
}

// Whatever then moves the piece takes it out of the hand.
void Bring::Tell(const Goal* goal) {
    if (!goal || told == goal->piece) return;
    told = goal->piece;
    int sent = GetNode().sent;
    // Runs on a copy, because an action that adds goals may move or erase the stored one.
    Action(goal->brought)();
    if (GetNode().sent != sent) GetNode().LetGo();
}
