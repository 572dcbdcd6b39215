#include "game/GameManager.h"
#include "game/screens/Screen.h"

// The counter of bulbs. New ones fly into it, also those that came while it wasn't to be seen.
class CoinsPanel : public Screen {
    PIECE(Node, bulb, flying);
    PIECE(Label, count);
    int expected = 0;                            // when all have arrived

    void Start() override {
        expected = GetApp().game.shownCoins;
        count->SetText(std::to_string(expected));
    }

    void Step() override {
        int coins = GetApp().game.Coins(), before = std::exchange(expected, coins);
        if (coins > before) Fly();
        if (coins < before) ShowCoins();
    }

    void ShowCoins() {
        GameManager& game = GetApp().game;
        game.shownCoins = game.Coins();
        count->SetText(std::to_string(game.shownCoins));
    }

    // Over all that stands in their way.
    Routine Fly() {
        for (Node* node = &GetNode(); node->Parent(); node = node->Parent()) node->ToFront();
        After(1, [this] { ShowCoins(); });
        for (int n = 0; n < 9; n++) {
            SendBulb();
            co_await Wait(0);
        }
        Play("sparkle");
        co_await Wait(0.8f);
        Play("coin");
        bulb->Punch(0.25f, 0.8f);
    }

    void SendBulb() {
        Node& one = flying->Copy("flying");
        Vec2 from = GetNode().World().In({Random(-260, 260), Random(-280, 280)});
        Vec2 way = bulb->position - from;
        one.position = from;
        one.PopIn(0.2f);
        Vec2 bend = from + way * Vec2{Random(0.125f, 0.33f), Random(0.125f, 0.33f)};
        one.MoveAlong({bend, bulb->position}, 0.75f, Ease::InQuad).Then([&one] { one.Destroy(); });
    }
};
SCRIPT(CoinsPanel);
