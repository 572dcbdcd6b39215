/*
 * Counts the lift's buttons as they are lit and starts Ride() when all nine are. Light() takes
 * each tap and answers all but the last with the whisper of the same number. Moving the covers and
 * shaking the phone leave the count alone.
 */
#include "game/levels/framework/Level.h"

// The lift stops at every floor for those who press all of its buttons, and the baby likes the sixth.
class Level167 : public LevelBase {
    PIECES(Node, buttons, 9);
    PIECES(Node, covers, 2);
    PIECE(Person, father, baby);
    PIECE(Label, display);
    VALUE(std::vector<std::string>, whispers);                // to each button
    static constexpr int sixth = 5;
    int count = 0;

    void Start() override {
        WhenTapped(buttons, [this](int i) { Light(i); });
        WhenTapped(covers, [this](Node& cover) { Move(cover); });
        WhenShaken([this] {
            Play("bounce");
            GetNode().Shake(14);
            baby->SetFace("face-with-raised-eyebrow", 2);
        });
    }

    void Move(Node& cover) {
        Play("swish");
        // A fixed goal, so a second tap doesn't push the cover further.
        cover.MoveXTo(-45, 0.3f);
    }

    void Light(int button) {
        Play("buttonClick");
        // Otherwise nine taps on a single button would do.
        buttons[button].SetTouchable(false);
        buttons[button].SetColour("#ffd34d");
        if (button == sixth) baby->SetFace("winking-face", 2);
        // Any button can be pressed before the last, so whispers needs an entry for each of them.
        if (++count == buttons.size()) Win(Ride());
        else Say(father, whispers[size_t(button)]);
    }

    Routine Ride() {
        for (const char* floor : {"2", "3", "4"}) {
            Play("bell");
            display->SetText(floor);
            co_await Wait(0.6f);
        }
        Play("snore");
        father->SetPose("sit");
        father->SetFace("sleeping-face");
        father->SetMood("asleep");
        father->MoveBy({0, -60}, 0.4f);
        co_await Wait(1.2f);
        Play("bell");
        display->SetText("6");
        co_await Wait(0.4f);
        Play("babyLaugh");
        baby->SetFace("winking-face");
    }
};
LEVEL(Level167);
