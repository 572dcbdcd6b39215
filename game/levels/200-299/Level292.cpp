/*
 * Either the seahorse or the question mark wins when brought to the banner, and Ask gets whichever
 * it was. Tapping the banner or shaking the device only turns the banner over, and the convoy
 * swims to and fro meanwhile.
 */
#include "game/levels/framework/Level.h"

// Without a question mark it's an order, and the seahorse looks like one.
class Level292 : public LevelBase {
    PIECE(Node, convoy, left, right, seahorse, questionMark, result, he, she, hearts);
    PIECE(Label, banner);

    void Start() override {
        Swim();
        WhenBrought(Pieces{seahorse, questionMark}, banner, [this](Node& mark) { Win(Ask(mark)); });
        WhenTapped(banner, [this] { Loop(); });
        WhenShaken([this] { Loop(); });
    }

    Routine Swim() {
        // Endless, but each crossing is awaited, so the loop gives way to the game for five
        // seconds at a time.
        while (true) {
            co_await convoy->MoveTo(right, 5, Ease::InOutQuad);
            co_await convoy->MoveTo(left, 5, Ease::InOutQuad);
        }
    }

    void Loop() {
        Play("spin");
        banner->TurnBy(180, 0.6f);
    }

    Routine Ask(Node& mark) {
        Play("snap");
        mark.Hide();
        // Loop adds 180 degrees each time, so after an odd number of turns the banner would be
        // upside down here.
        banner->angle = 0;
        result->PopIn();
        co_await Wait(0.6f);
        Play("kiss");
        she->SetMood("");
        he->MoveBy({110, 0}, 0.5f);
        co_await she->MoveBy({-110, 0}, 0.5f);
        hearts->PopIn();
    }
};
LEVEL(Level292);
