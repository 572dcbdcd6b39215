#include "game/levels/framework/Level.h"

// Somebody has drawn on the steamed-up mirror, and the teapot steams as well as the shower did.
class Level329 : public LevelBase {
    PIECE(Node, teapot, steam, mirror, fog);
    PIECES(Node, drawings, 3);
    PIECE(Person, detective);
    static constexpr float timerMax = 3;
    Sound hissing;

    void Start() override {
        WhenMeet(teapot, mirror, [this] { Steam(); });
        WhenApart(teapot, mirror, [this] { Rest(); });
        WhenDropped(teapot, [this] { if (!teapot->Meets(mirror)) SendHome(teapot); });
    }

    // What has settled on the mirror stays there.
    void Steam() {
        hissing = Repeat("hiss", 1);
        steam->Show();
        fog->FadeTo(1, (1 - fog->opacity) * timerMax, Ease::Linear).Then([this] { Win(Reveal()); });
    }

    void Rest() {
        hissing.Stop();
        steam->Hide();
        fog->KillTweens();
    }

    Routine Reveal() {
        Rest();
        SendHome(teapot);
        for (Node& drawing : drawings) {
            Play("scratch");
            drawing.FadeIn(0.5f);
            co_await Wait(0.5f);
        }
        detective->SetFace("star-struck");
        Say(detective, "He's left his address!");
    }
};
LEVEL(Level329);
