#include "game/levels/framework/Level.h"

#include <algorithm>

// The match isn't afraid of the fire, but for the hedgehog that sleeps below the wood.
class Level641 : public LevelBase {
    PIECES(Node, logs, 6);               // each takes its leaves along
    PIECES(Node, leaves, 6);
    PIECE(Node, match, worried, happy, hedgehog, forest, fire);
    PIECE(Person, man);

    void Start() override {
        WhenTapped(hedgehog, [this] { Win(Wake()); });
        WhenDropped(logs, [this] { Uncover(); });
        WhenDropped(leaves, [this] { Uncover(); });
        WhenRubbed(leaves, 0.4f, [this](Node& heap) {
            Play("swish");
            heap.Vanish().Then([this] { Uncover(); });
        });
        WhenBrought(match, logs, [this] { Hide(); });
        WhenBrought(match, hedgehog, [this] { Hide(); });
    }

    // Once he can be seen, the other leaves no longer take the taps that are meant for him.
    void Uncover() {
        constexpr float aside = 90;
        auto isGone = [this](Node& heap) { return !heap.IsShown() || Distance(heap.Place(), hedgehog->Place()) > aside; };
        if (std::ranges::count_if(leaves, isGone) < 2) return;
        for (Node& heap : leaves) heap.takesTouches = false;
    }

    Routine Hide() {
        Lock lock(match);
        Play("jump");
        Say(match, "Oh no!");
        man->ToFront();
        co_await match->MoveTo(man, 0.4f);
        co_await Wait(1.2f);
        SendHome(match);
    }

    Routine Wake() {
        hedgehog->ToFront();
        Play("yawn");
        Say(hedgehog, "Is it spring?");
        co_await Wait(1.2f);
        Play("steps");
        co_await hedgehog->MoveTo(forest, 1.5f, Ease::InQuad);
        worried->ReplaceWith(happy);
        Say(match, "Phew!");
        for (Node& log : logs) log.GoHome();
        co_await Wait(1);
        match->ToFront();
        co_await match->JumpTo(fire->position, 160, 0.6f);
        match->Hide();
        Play("fire");
        fire->ToFront();
        fire->PopIn(0.5f);
        man->SetFace("face-savoring-food");
        man->SetPose("cheer");
    }
};
LEVEL(Level641);
