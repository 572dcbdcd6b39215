/*
 * Each tap or upward swipe on a column or its number warms that day by one degree, and Draw shows
 * the new value as text and as height. The level is won as soon as the whole row of degrees equals
 * the outline. Swipes down or sideways just get an answer and change nothing.
 */
#include "game/levels/framework/Level.h"

// Their weatherman is hidden behind his own weather: each column must be as high as he is there.
class Level946 : public LevelBase {
    PIECES(Node, columns, 10);
    PIECES(Label, numbers, 10);
    PIECE(Node, lamp, sleeper);
    PIECE(Person, woman);
    VALUE(std::vector<int>, degrees, outline);
    static constexpr int highest = 15;

    void Start() override {
        // Columns and numbers have the same indices, so either one warms the same day.
        for (const Each& row : {Each(columns), Each(numbers)}) {
            WhenTapped(row, [this](int i) { Warm(i); });
            WhenSwiped(row, "up", [this](int i) { Warm(i); });
            WhenSwiped(row, "down", [this] { Say(woman, "Turning warmer next week."); });
            for (const char* way : {"left", "right"})
                WhenSwiped(row, way, [this] { Say(woman, "We can't move Wednesday! Just make it warmer!"); });
        }
        for (int i = 0; i < columns.size(); i++) Draw(i, 0);
    }

    void Draw(int column, float seconds) {
        int degree = degrees[size_t(column)];
        numbers[column].SetText(std::to_string(degree));
        // Height is a share of the highest: 9 degrees give 9 / 15 = 0.6 of full size.
        columns[column].ScaleTo(Vec2{1, float(degree) / highest}, seconds);
    }

    // After the highest comes 1 again.
    void Warm(int column) {
        // Only degree is a reference and writes back into degrees; high is a copy.
        int &degree = degrees[size_t(column)], high = outline[size_t(column)];
        // 14 becomes 15, and 15 % 15 + 1 is 1. There's no way down, so one degree too many costs
        // fourteen more taps.
        degree = degree % highest + 1;
        Play("buttonClick");
        numbers[column].Punch(0.15f);
        Draw(column, 0.15f);
        if (degree > high) Say(sleeper, "Phew ... too hot ...");
        if (degrees == outline) Win(Broadcast());
    }

    Routine Broadcast() {
        co_await Wait(0.4f);
        Play("bell");
        lamp->SetColour("#ff3b3b");
        woman->SetFace("grinning-face");
        Say(woman, "Turning warmer next week.");
        co_await Wait(2);
        Play("yawn");
        Say(sleeper, "Snrrrk ...");
        co_await Wait(1.5f);
        Say(woman, "With thunder on Friday.");
    }
};
LEVEL(Level946);
