#include "game/levels/framework/Level.h"

#include <utility>

// A fright drives the hiccups out. They move into the next open mouth, if there's no jar in the way.
class Level952 : public LevelBase {
    PIECE(Node, board, jar, lid, hic, mouth, throat, shelf, foam);
    PIECE(Person, customer, sleeper, barber);
    static constexpr float flight = 1.15f;
    bool frightened = false, escaped = false;

    void Start() override {
        WhenBrought(board, customer, [this] { Frighten(); });
        WhenBrought(jar, throat, [this] {
            jar->MoveTo(throat, 0.2f);
            Say(barber, "Good idea! That mouth is wide open.");
        });
        WhenPasses(jar, hic, [this] { if (!frightened) Say(customer, "Caught! ... Hic! Here's the next one."); });
        WhenMeet(jar, hic, [this] { if (frightened) Win(Shave()); });
        Hiccup();
    }

    // They have a look at the sleeper's mouth, and come back.
    Routine Hiccup() {
        co_await Wait(2.5f);
        for (; !frightened; co_await Wait(2)) {
            Play("pop");
            co_await hic->MoveTo(throat, flight);
            if (!frightened) co_await hic->MoveTo(mouth, flight);
        }
    }

    // If nobody catches them, they don't stay with the sleeper for long, unless he leaves the jar where it is once more.
    Routine Frighten() {
        SendHome(board);
        Lock lock(board);
        frightened = true;
        Play("scream");
        customer->SetFace("face-screaming-in-fear", 2);
        Say(customer, "HOW much?");
        hic->KillTweens();
        hic->SetPlace(mouth->Place());
        co_await hic->MoveTo(throat, flight);
        if (IsOver()) co_return;
        Play("pop");
        sleeper->Shake(14);
        Say(sleeper, "Hic! Now I've got it!");
        co_await Wait(2.5f);
        if (IsOver()) co_return;
        if (jar->position == jar->Home() && std::exchange(escaped, true)) co_return Res();
        Say(barber, "And back again! Can't we lock them up?");
        co_await hic->MoveTo(mouth, flight);
        frightened = false;
        if (!IsOver()) Hiccup();
    }

    Routine Shave() {
        Play("glass");
        hic->SetParent(jar);
        hic->MoveTo(Vec2{0, -10}, 0.2f);
        lid->PopIn();
        co_await jar->MoveTo(shelf, 0.7f);
        jar->StartPlaying("bob", 14, 0.5f);
        Play("swish");
        foam->Vanish();
        customer->SetFace("relieved-face");
        barber->SetFace("grinning-face");
        barber->SetPose("cheer");
    }
};
LEVEL(Level952);
