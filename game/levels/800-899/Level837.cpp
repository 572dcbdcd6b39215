#include "game/levels/framework/Level.h"

// The cook is round and white, and he's got the buttons.
class Level837 : public LevelBase {
    PIECE(Node, cook, carrot, broom, nose, besom, sieve, snow, above, flour, child, bird, drop);
    PIECE(Person, director, head);
    static constexpr float seconds = 3;
    float snowed = 0;

    void Start() override {
        WhenBrought(carrot, cook, [this] { Give(carrot, nose); });
        WhenBrought(broom, cook, [this] { Give(broom, besom); });
        WhenBrought(sieve, cook, [this] { Say(director, IsDressed() ? "More! More snow!" : "That's a cook with dandruff!"); });
    }

    bool IsDressed() const { return nose->IsShown() && besom->IsShown(); }

    void Step() override {
        if (IsOver()) return;
        bool snows = sieve->IsHeld() && sieve->Meets(above);
        snow->SetShown(snows);
        if (!snows || !IsDressed()) return;
        snowed += FrameSeconds();
        flour->opacity = 0.6f * snowed / seconds;
        if (snowed >= seconds) Win(Film());
    }

    void Give(Node& found, Node& worn) {
        Play("pop");
        found.Hide();
        worn.PopIn();
        if (!IsDressed()) return Say(director, "Hm!");
        director->SetFace("star-struck");
        Say(director, "Hm! HM! But it doesn't look like winter yet.");
    }

    Routine Film() {
        SendHome(sieve);
        snow->Hide();
        Play("bell");
        Say(director, "Action!");
        head->SetFace("flushed-face");
        co_await Wait(1);
        child->PopIn();
        Play("bird");
        co_await bird->PopIn();
        co_await Wait(0.8f);
        drop->Show();
        co_await drop->MoveYTo(10, 1.2f, Ease::InQuad);
        Say(director, "Wonderful! He's even melting!");
    }
};
LEVEL(Level837);
