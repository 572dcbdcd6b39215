#include "game/levels/framework/Level.h"

// Only empty bottles float, and he's thirsty.
class Level705 : public LevelBase {
    PIECE(Node, bottle, mouth, heap, ship, horizon, mermaid);
    PIECE(Person, man);
    PIECES(Node, shores, 2);
    PIECES(Node, thirds, 3);
    static constexpr float gulp = 1;
    bool empty = false;

    void Start() override {
        WhenBrought(bottle, man, [this] { Drink(); });
        WhenBrought(man, bottle, [this] { Drink(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { if (!empty) Drink(); });
        WhenBrought(bottle, shores, [this] { Send(); });
    }

    void Send() {
        empty ? Win(Float()) : Res(Sink());
    }

    Routine Drink() {
        if (std::exchange(empty, true)) co_return Refuse(bottle, man, "Not a drop left. Ahoy, letter!");
        Lock lock(bottle, man);
        Play("pop");
        bottle->TurnTo(110, 0.3f);
        co_await bottle->MoveTo(mouth, 0.3f);
        for (Node& third : thirds) {
            Play("drink");
            co_await third.FadeOut(gulp);
        }
        man->SetFace("relieved-face");
        Say(man, "Aaah! Now it's as light as a letter.");
        bottle->TurnTo(0, 0.3f);
        co_await bottle->GoHome();
    }

    Routine Sink() {
        Play("splash");
        co_await bottle->MoveTo(heap, 1.4f, Ease::InQuad);
        Say(mermaid, "Another one!");
        man->SetFace("crying-face");
    }

    Routine Float() {
        Play("splash");
        co_await bottle->MoveYTo(horizon->position.y, 0.4f);
        co_await bottle->MoveXTo(560, 1.6f, Ease::InQuad);
        Play("horn");
        ship->Show();
        co_await ship->MoveXTo(horizon->position.x, 1.6f);
        man->SetPose("cheer");
        man->SetFace("star-struck");
        Say(ship, "Toot!");
    }
};
LEVEL(Level705);
