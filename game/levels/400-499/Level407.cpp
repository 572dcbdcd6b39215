/*
 * While the worm is held, the birds hop after it, and what a touch does depends on how much it
 * wears. With fewer than three things on it gets eaten, with a remark chosen by that number; with
 * all three the touched bird flees instead. The level is won once each bird has been scared.
 */
#include "game/levels/framework/Level.h"

#include <set>

// With a sock, a forked tongue and a rattle nobody takes him for breakfast.
class Level407 : public LevelBase {
    PIECE(Node, worm);
    PIECES(Node, things, 3);             // sock, twig, rattle
    PIECES(Node, worn, 3);
    PIECES(Node, birds, 3);
    VALUE(std::vector<std::string>, remarks);
    static constexpr float hop = 0.12f;
    int found = 0;
    std::set<Node*> scared;

    void Start() override {
        WhenTaken(worm, [this] { Chase(); });
        WhenMeet(things, worm, [this](int i) { Wear(i); });
        WhenMeet(birds, worm, [this](Node& bird) { if (found == things.size()) Scare(bird); else Res(Eat(bird)); });
    }

    Routine Chase() {
        while (worm->IsHeld()) {
            // A hop covers 12% of the gap: from 500 away it is 60, leaving 440.
            for (Node& bird : birds) bird.JumpTo(bird.position + (worm->position - bird.position) * hop, 30, 0.35f);
            co_await Wait(0.4f);
        }
    }

    void Wear(int i) {
        // A thing already worn doesn't count twice, so found reaches 3 with three different ones.
        if (worn[i].IsShown()) return;
        Play(i == 2 ? "snake" : "zip");
        found++;
        things[i].Hide();
        worn[i].PopIn();
    }

    Routine Eat(Node& bird) {
        Play("bird");
        Say(bird, remarks[found]);
        co_await worm->Vanish();
    }

    Routine Scare(Node& bird) {
        // insert reports a bird already in the set, so a second touch neither counts nor restarts
        // its fall.
        if (!scared.insert(&bird).second) co_return;
        if (int(scared.size()) == birds.size()) Win(2);
        Play("scream");
        bird.KillTweens();
        bird.SetMood("scared");
        co_await bird.MoveBy({0, 900}, 1, Ease::InQuad);
        bird.Hide();
    }
};
LEVEL(Level407);
