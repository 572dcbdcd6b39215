#include "game/levels/framework/Level.h"

// A real bridge says nothing when it's asked. A snake says that it's a bridge.
class Level930 : public LevelBase {
    PIECES(Node, bridges, 2);                    // the first one is the snake
    PIECES(Label, bubbles, 2);
    PIECE(Node, head, mouse);
    PIECES(Node, far, 2);
    PIECE(Person, explorer);
    bool asked = false;

    void Start() override {
        WhenTapped(explorer, [this] { Ask(); });
        WhenTapped(bridges, [this](int bridge) { Accuse(bridge); });
        WhenTapped(bubbles, [this](int bridge) { Accuse(bridge); });
        WhenBrought(explorer, bridges, [this](int bridge) { Tread(bridge); });
        WhenBrought(mouse, bridges, [this](int bridge) { Trot(bridge); });
    }

    Routine Ask() {
        if (asked) co_return Say(explorer, "One answered. The other one didn't.");
        // Set before the first wait, so that the question is put only once.
        asked = true;
        Lock lock(GetNode());
        explorer->SetPose("wave");
        Say(explorer, "Excuse me, is one of you a snake?");
        co_await Wait(1);
        Play("talk");
        bubbles[0].PopIn();
        co_await Wait(0.6f);
        co_await bubbles[1].PopIn();
        co_await Wait(1);
    }

    void Accuse(int bridge) {
        if (!asked) Ask();
        else if (bridge == 0) Win(Cross());
        else Res(Insult());
    }

    Routine Insult() {
        bridges[1].Shake(10);
        Say(explorer, "One answered. The other one didn't.");
        co_await Wait(1);
    }

    // The right index is the opposite of the one in Accuse: there 0 wins, as it names the snake,
    // here 1 does, as it will carry him.
    void Tread(int bridge) {
        if (!asked) {
            SendHome(explorer);
            Ask();
        } else if (bridge == 1) Win(Cross());
        else Res(StepOn(bridge));
    }

    // A hint that changes no state. Brought to bridge 0, the mouse runs to far[0], over to far[1]
    // and then home.
    Routine Trot(int bridge) {
        Lock lock(mouse);
        Play("mouse");
        co_await mouse->MoveTo(far[bridge], 0.8f);
        Say(mouse, "They both hold! But one's licking its lips.");
        co_await mouse->MoveTo(far[1 - bridge], 0.4f);
        co_await mouse->GoHome();
    }

    // Only comes with bridge 0, since Tread has dealt with 1 already.
    Routine StepOn(int bridge) {
        co_await explorer->MoveTo(bridges[bridge], 0.6f);
        Play("hiss");
        head->Show();
        Say(bridges[bridge], "Thank you!");
        co_await explorer->Vanish();
    }

    Routine Cross() {
        Node& snake = bridges[0];
        bubbles[1].Hide();
        bubbles[0].SetText("Oh, bother.");
        head->Show();
        snake.ColourTo("#ff9a9a", 0.4f);
        co_await Wait(1.2f);
        bubbles[0].Hide();
        Play("slide");
        // Not awaited, so the snake slides away while he is walking to the other bridge.
        snake.MoveBy({-700, 120}, 1.2f, Ease::InQuad);
        explorer->SetPose("walk");
        co_await explorer->MoveTo(bridges[1], 0.9f);
        Play("steps");
        co_await explorer->MoveTo(far[1], 1);
    }
};
LEVEL(Level930);
