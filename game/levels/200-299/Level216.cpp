/*
 * Each tap toggles a tick, and CheckWin() then compares all nine with correctAnswer. Some squares
 * make the head comment, and the right ones move the eye or the hills. A full match lets the camel
 * get up and walk off.
 */
#include "game/levels/framework/Level.h"

// The two hills are humps: the camel is asleep, and it lies in all the squares below them, too.
class Level216 : public LevelBase {
    PIECES(Node, btns, 9);
    PIECES(Node, ticks, 9);
    PIECE(Node, robot, head, hills, eye, sleeper, camel);
    PICTURE(open);
    static constexpr int hump = 3, middle = 4, sign = 5, face = 8;
    // Ticks belong on 3, 4, 6, 7 and 8, and one too many prevents the win just like one missing.
    static constexpr std::array<bool, 9> correctAnswer = {false, false, false, true, true, false, true, true, true};

    void Start() override {
        WhenTapped(btns, [this](int i) { Toggle(i); });
    }

    void Toggle(int i) {
        bool on = !ticks[i].IsShown();
        Play(on ? "buttonClick" : "switch");
        ticks[i].SetShown(on);
        if (i == middle && !on) Say(head, "You had that one right!");
        if (i == sign && on) Say(head, "That's a sign.");
        if (i < 3 && on) Say(head, "That's weather.");
        if (i == face) eye->SetPicture(open, 0.4f);
        else if (correctAnswer[i]) hills->Punch(0.08f, 0.8f);
        // Comes before the hint below, which IsOver() holds back after a win.
        CheckWin();
        bool isHalf = ticks[hump].IsShown() && ticks[middle].IsShown() && ticks[face].IsShown();
        // Said when hump or face is tapped, not when middle completes the three.
        if (isHalf && (i == hump || i == face) && !IsOver()) Say(head, "Beep. A whole camel, please.");
    }

    void CheckWin() {
        for (int i = 0; i < ticks.size(); i++)
            if (ticks[i].IsShown() != correctAnswer[i]) return;
        Win(GetUp());
    }

    Routine GetUp() {
        Play("yawn");
        for (Node& tick : ticks) tick.Hide();
        sleeper->Hide();
        camel->Show();
        co_await camel->MoveBy({0, 90}, 1);
        Play("steps");
        co_await camel->MoveBy({600, 0}, 1.2f);
        robot->MoveBy({-480, 0}, 1);
    }
};
LEVEL(Level216);
