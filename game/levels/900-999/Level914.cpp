#include "game/levels/framework/Level.h"

// Two who only want to help have to meet: then each of them is asked at last.
class Level914 : public LevelBase {
    PIECE(Node, headphones, fish);
    PIECE(Person, woman, man);
    PIECES(Node, phones, 2);
    PIECES(Node, bubbles, 2);
    PIECES(Node, always, 2);             // pull one away, and the next is there
    PIECES(Node, cotton, 2);

    void Start() override {
        for (auto* one : {&phones, &bubbles})
            for (auto* other : {&phones, &bubbles}) WhenBrought((*one)[0], (*other)[1], [this] { Win(Meet()); });
    }

    Routine Meet() {
        for (int i : {0, 1}) {
            bubbles[i].Hide();
            always[i].Hide();
            phones[i].MoveTo({i == 0 ? -60.f : 60.f, phones[i].Home().y}, 0.3f);
        }
        co_await Wait(0.5f);
        Say(phones[0], "How can I help you?");
        co_await Wait(1.8f);
        Say(phones[1], "No, how can I help YOU?");
        co_await Wait(2.2f);
        for (int i : {0, 1}) phones[i].TurnTo(i == 0 ? -8.f : 8.f, 0.4f);
        headphones->MoveYTo(-440, 0.6f, Ease::InQuad);
        woman->SetPose("stand");
        woman->SetFace("relieved-face");
        for (Node& ball : cotton) ball.Vanish();
        man->SetFace("relieved-face");
        co_await Wait(1);
        Play("plop");
        Say(fish, "Blub.");
    }
};
LEVEL(Level914);
