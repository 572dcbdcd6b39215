#include "game/levels/framework/Answers.h"

const Answer* Answers::Of(const Node& piece, const std::string& what) {
    auto* answers = piece.Get<Answers>();
    if (!answers) return nullptr;
    auto found = answers->to.find(what);
    return found == answers->to.end() ? nullptr : &found->second;
}

// One of several with the same name may have an answer of its own: "holes[0]".
static const Answer* About(const Node& piece, const Node& other) {
    if (auto* answers = piece.Get<Answers>())
        for (auto& [what, answer] : answers->to)
            if (what.ends_with(']') && piece.scene.Find(what) == &other) return &answer;
    return Answers::Of(piece, other.name);
}

// Of several pieces below it the nearest is meant. What the ship says to the bottle she also says when she is brought there.
Answers::Reply Answers::Below(const Node& brought) {
    Reply nearest{.isAboutIt = true}, general;
    auto choose = [&](Reply& best, Node& piece, const Answer* answer, bool isItsOwn) {
        auto away = [&](const Node& one) { return Distance(one.Middle(), brought.Middle()); };
        if (answer && (!best.piece || away(piece) < away(*best.piece))) best = {&piece, answer, best.isAboutIt, isItsOwn};
    };
    brought.scene.root.ForEach([&](Node& piece) {
        if (&piece == &brought || !piece.IsShown() || !piece.Bounds().Meets(brought.Bounds())) return;
        const Answer* told = About(piece, brought);
        choose(nearest, piece, told ? told : About(brought, piece), !told);
        choose(general, piece, Of(piece, "anything"), false);
    });
    return nearest.piece ? nearest : general;
}
