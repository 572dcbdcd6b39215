#include "game/levels/framework/Level.h"

#include <algorithm>

// Their weatherman is hidden behind his own weather: each column must be as high as he is there.
class Level946 : public LevelBase {
    PIECES(Node, columns, 10);
    PIECES(Label, numbers, 10);
    PIECE(Node, lamp, sleeper);
    PIECE(Person, woman);
    VALUE(std::vector<int>, degrees, outline);
    static constexpr int highest = 15;

    void Start() override {
        for (int i = 0; i < columns.size(); i++) {
            for (Node* piece : {&columns[i], static_cast<Node*>(&numbers[i])}) {
                WhenTapped(*piece, [this, i] { Warm(i, degrees[size_t(i)] % highest + 1); });
                for (auto [way, pull] : {std::pair{"up", 3}, {"down", -3}})
                    WhenSwiped(*piece, way, [this, i, pull] { Warm(i, std::clamp(degrees[size_t(i)] + pull, 1, highest)); });
                for (const char* way : {"left", "right"})
                    WhenSwiped(*piece, way, [this] { Say(woman, "We can't move Wednesday! Only how warm it is!"); });
            }
            Draw(i, 0);
        }
    }

    void Draw(int column, float seconds) {
        int degree = degrees[size_t(column)];
        numbers[column].SetText(std::to_string(degree));
        columns[column].ScaleTo(Vec2{1, float(degree) / highest}, seconds);
    }

    void Warm(int column, int degree) {
        degrees[size_t(column)] = degree;
        Play("buttonClick");
        numbers[column].Punch(0.15f);
        Draw(column, 0.15f);
        for (size_t i = 0; i < outline.size(); i++)
            if (degrees[i] < outline[i]) return;
        Win(Broadcast());
    }

    Routine Broadcast() {
        co_await Wait(0.4f);
        Play("bell");
        lamp->SetColour("#ff3b3b");
        woman->SetFace("grinning-face");
        Say(woman, "Next week it's getting warmer.");
        co_await Wait(2);
        Play("yawn");
        Say(sleeper, "Khrrr ...");
        co_await Wait(1.5f);
        Say(woman, "With thunder on Friday.");
    }
};
LEVEL(Level946);
