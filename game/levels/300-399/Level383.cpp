/*
 * A swipe in a visitor's own direction sends him off if all his blockers have gone; otherwise he
 * bumps into the first who hasn't. The ninth to leave wins the level.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Each visitor leaves the way he is facing, once nobody stands in front of him.
class Level383 : public LevelBase {
    PIECES(Node, visitors, 9);
    PIECE(Node, note);
    PIECE(Person, guard);
    static constexpr float speed = 200;
    struct Exit {
        const char* way;
        Vec2 direction;
        std::vector<int> blockers;
    };
    // Indexed like visitors, with blockers by index. They mustn't form a circle, or nobody in it
    // could leave: 3 waits for 6, 6 for 7 and 8, 7 for 1 and 4, 4 for 5, 5 for 2, and 2 is free.
    const std::vector<Exit> exits = {
        {"left", {-1, 0}, {}}, {"right", {1, 0}, {2}}, {"right", {1, 0}, {}},
        {"down", {0, -1}, {6}}, {"right", {1, 0}, {5}}, {"up", {0, 1}, {2}},
        {"right", {1, 0}, {7, 8}}, {"up", {0, 1}, {1, 4}}, {"down", {0, -1}, {}}};
    std::vector<int> left;

    void Start() override {
        for (int i = 0; i < visitors.size(); i++) WhenSwiped(visitors[i], exits[i].way, [this, i] { Send(i); });
    }

    void Send(int visitor) {
        if (std::ranges::count(left, visitor)) return;
        const Exit& exit = exits[visitor];
        for (int blocker : exit.blockers)
            if (!std::ranges::count(left, blocker)) return Bump(visitor, blocker);
        // He counts as gone at once, though his walk takes 5000 / 200 = 25 seconds.
        left.push_back(visitor);
        Sound steps = Loop("steps");
        After(2.5f, [steps] { steps.Stop(); });
        visitors[visitor].MoveBy(exit.direction * 5000, 5000 / speed, Ease::Linear);
        if (int(left.size()) == visitors.size()) Win(Look());
    }

    Routine Look() {
        note->FadeIn(0.5f);
        guard->SetFace("astonished-face");
        co_await Wait(2.5f);
    }

    void Bump(int visitor, int blocker) {
        Play("ouch");
        visitors[visitor].Nudge(exits[visitor].direction * 16);
        visitors[blocker].Shake(8);
        Say(visitors[blocker], "Excuse me, there's a queue.");
    }
};
LEVEL(Level383);
