#include "game/levels/framework/Level.h"

#include <utility>

// One of the two kings is always below, where the blood runs to his head. They take turns until she has thought it over.
class Level372 : public LevelBase {
    PIECE(Node, card, played);
    PIECES(Node, blushes, 2);            // the lower king's comes first
    PIECES(Person, kings, 2);
    PIECE(Person, girl);
    static constexpr float thinking = 15, enough = 6;    // seconds
    static constexpr float loose = 10;           // degrees: a card that stands askew hasn't been turned over yet
    float timePassed = 0, timeLeft = enough;     // until he who is below sees red
    bool hasBegun = false, wasTurned = false;

    void Start() override {
        After(reading, [this] { if (!hasBegun) Begin(); });
    }

    void Begin() {
        hasBegun = true;
        Redden();
    }

    void Step() override {
        if (IsOver()) return;
        const bool isUpright = std::abs(std::abs(Signed(card->angle)) - 90) > 90 - loose;
        if (isUpright && IsUpsideDown(card) != wasTurned) TurnOver();
        if (!hasBegun) return;
        timePassed += FrameSeconds();
        timeLeft -= FrameSeconds();
        if (timePassed > thinking) Win(PlayCard());
        else if (timeLeft < 0) Res(SeeRed());
    }

    // As in an hourglass, only what has run down can run back.
    void TurnOver() {
        wasTurned = !wasTurned;
        Play("snap");
        Say(kings[wasTurned], wasTurned ? "Hey! What about me?" : "Me again?");
        if (hasBegun) timeLeft = enough - timeLeft;
        Begin();
    }

    void Redden() {
        blushes[wasTurned].FadeTo(0.6f, timeLeft, Ease::Linear);
        blushes[!wasTurned].FadeTo(0, timeLeft, Ease::Linear);
        kings[wasTurned].SetFace("persevering-face");
        kings[!wasTurned].SetFace("relieved-face");
    }

    Routine SeeRed() {
        Play("fall");
        kings[wasTurned].SetFace("face-with-spiral-eyes");
        Say(kings[wasTurned], "I'm seeing red ... and little hearts ...");
        co_await card->Shake(14, 0.6f);
    }

    Routine PlayCard() {
        for (Node& blush : blushes) blush.FadeOut(0.3f);
        for (Person& king : kings) king.SetFace("relieved-face");
        Play("clap");
        girl->SetFace("star-struck");
        card->ScaleTo(0.7f, 0.4f);
        co_await card->MoveTo(played, 0.4f);
    }
};
LEVEL(Level372);
