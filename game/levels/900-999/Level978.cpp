#include "game/levels/framework/Level.h"

// He can't put the book down, so the floor comes up.
class Level978 : public LevelBase {
    PIECE(Node, floor, book, legs, frame, oven);
    PIECE(Person, baker, runner);
    PIECES(Node, hands, 2);
    static constexpr float gap = 120, aside = 150;       // how far it comes up, and how far the finger may stray that pushes it
    float grip = 0;

    void Start() override {
        WhenTaken(floor, [this] { grip = floor->Finger().x; });
        WhenDropped(book, [this] {
            if (book->position.y > book->Home().y + gap) Say(baker, "Up? Gladly! But there's no floor up here.");
            for (Node& piece : Pieces{floor, legs}) piece.Nudge({0, 45});       // so that one sees that it's loose
        });
    }

    void Step() override {
        if (floor->IsHeld() && std::abs(floor->Finger().x - grip) > aside) SendHome(floor);
        float up = floor->position.y - floor->Home().y;
        legs->position.y = legs->Home().y + up;         // he draws up his feet, and reads on
        if (up >= gap) Win(Wake());
    }

    Routine Wake() {
        Play("plop");
        book->StopPlaying();
        co_await Wait(0.5f);
        for (Node& piece : Pieces{legs, hands[0], hands[1]}) piece.Hide();
        frame->ReplaceWith(runner);
        floor->GoHome();
        co_await book->MoveYTo(book->Home().y - gap, 0.3f);
        Say(runner, "Sniff ... sniff ... My rolls!");
        co_await Wait(1.5f);
        Play("steps");
        runner->SetFace("face-screaming-in-fear");
        runner->SetPose("run");
        co_await runner->MoveXTo(oven->position.x + 60, 0.7f);
    }
};
LEVEL(Level978);
