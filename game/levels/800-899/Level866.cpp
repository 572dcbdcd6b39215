#include "game/levels/framework/Level.h"

// At an eclipse the moon only stands in the way, and it isn't the only thing that is round and dark.
class Level866 : public LevelBase {
    PIECE(Node, sun, pan, shadow, night, ring);
    PIECE(Label, clock);
    PIECES(Node, visitors, 3);
    static constexpr int seconds = 5;
    static constexpr float total = 1.4f;         // so large it covers all of the sun

    void Start() override {
        WhenBrought(pan, sun, [this] { Win(Eclipse()); });
        WhenPressed(sun, [this] {
            shadow->Show();
            Say(visitors[1], "Nine years for a thumb?");
        });
        WhenReleased(sun, [this] { shadow->Hide(); });
        CountDown();
    }

    Routine CountDown() {
        co_await Wait(reading);
        for (int left = seconds; left > 0 && !IsOver(); left--) {
            clock->SetText(std::to_string(left));
            Play("tick");
            co_await Wait(1);
        }
        Res(Grumble());
    }

    Routine Grumble() {
        clock->SetText("0");
        for (Node& visitor : visitors) visitor.SetMood("angry");
        Say(visitors[1], "We want our money back!");
        co_await Wait(1);
    }

    Routine Eclipse() {
        co_await pan->SeatOn(sun);
        pan->ScaleTo(total, 0.4f);
        Play("magic");
        ring->FadeIn(0.4f);
        co_await night->FadeIn(0.8f);
        Play("wow");
        for (Node& visitor : visitors) visitor.SetMood("in love");
        Say(visitors[1], "Ooooh!");
        co_await Wait(1.5f);
        Say(visitors[2], "Does the moon always smell of bacon?");
    }
};
LEVEL(Level866);
