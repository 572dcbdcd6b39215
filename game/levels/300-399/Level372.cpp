#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <optional>
#include <utility>

// One of the two kings is always upside down, unless they lie down, or she turns them over again and again.
class Level372 : public LevelBase {
    PIECE(Node, card, played);
    PIECES(Node, blushes, 2);            // the lower king's comes first
    PIECES(Person, kings, 2);
    PIECE(Person, girl);
    static constexpr float rest = 1.2f, level = 20;
    static constexpr float fair = 15, patience = 5;      // seconds of turning them over; on the same head
    float resting = 0;                   // on its side, for so long
    float hanging = 0, turning = 0;
    std::optional<float> began;          // who holds the phone on its side from the start has done nothing yet
    bool wasTurned = false, hasTurned = false;

    void Start() override {
        Redden(false);
        WhenReleased(card, [this] { if (!hasTurned && resting == 0) Say(kings[0], "Anything but upside down!"); });
    }

    void Step() override {
        if (IsOver()) return;
        float angle = Signed(card->angle + Phone().Tilt());
        if (!began) began = angle;
        bool turned = IsUpsideDown(card), isOnItsSide = std::abs(std::abs(angle) - 90) < level && std::abs(Signed(angle - *began)) > level;
        resting = isOnItsSide ? resting + FrameSeconds() : 0;
        hanging += FrameSeconds();
        turning = hasTurned && hanging < patience ? turning + FrameSeconds() : 0;
        if (resting > rest || turning > fair) return Win(LieDown());
        if (turned == std::exchange(wasTurned, turned)) return;
        hanging = 0;
        hasTurned = true;
        Play("snap");
        Say(kings[turned], turned ? "Hey! And what about me?" : "Me again?");
        Redden(turned);
    }

    // The blood goes to the head of who is below.
    void Redden(bool turned) {
        blushes[turned].FadeTo(0.55f, 8);
        blushes[!turned].FadeTo(0, 2);
        kings[turned].SetFace("persevering-face");
        kings[!turned].SetFace("unamused-face");
    }

    Routine LieDown() {
        for (Node& blush : blushes) blush.FadeTo(0, 0.3f);
        for (Person& king : kings) king.SetFace("relieved-face");
        card->TurnTo(90 - Phone().Tilt(), 0.4f);
        Say(kings[0], "Aaah! Why didn't we lie down before?");
        co_await Wait(2);
        Play("clap");
        girl->SetFace("star-struck");
        card->ScaleTo(0.7f, 0.4f);
        co_await card->MoveTo(played, 0.4f);
    }
};
LEVEL(Level372);
