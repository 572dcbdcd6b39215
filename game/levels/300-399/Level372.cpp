#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <optional>
#include <utility>

// One of the two kings is always upside down. Turned over again and again, or laid on its side, the card is fair to both.
class Level372 : public LevelBase {
    PIECE(Node, card, played);
    PIECES(Node, blushes, 2);            // the lower king's comes first
    PIECES(Node, crowns, 2);
    PIECES(Person, kings, 2);
    PIECE(Person, girl);
    static constexpr float full = 16, patience = 10, rest = 2.5f, level = 20;
    float blood = full / 2;              // in the lower one's head; the other has the rest
    float resting = 0;                   // on its side, for so long
    std::optional<float> began;          // who holds the phone on its side from the start has done nothing yet
    bool hasWarned[2] = {};
    bool wasTurned = false, isPlaying = false;

    void Start() override {
        WhenReleased(card, [this] { if (!isPlaying) Say(kings[0], "Anything but upside down!"); });
    }

    void Step() override {
        float frame = FrameSeconds();
        float angle = Signed(card->angle + Phone().Tilt());
        if (!began) began = angle;
        bool turned = IsUpsideDown(card), isOnItsSide = std::abs(std::abs(angle) - 90) < level && std::abs(Signed(angle - *began)) > level;
        if (IsOver()) return;
        if (turned != std::exchange(wasTurned, turned)) Complain(turned);
        resting = isOnItsSide ? resting + frame : 0;
        if (resting > rest) return LieDown();
        if (turned && !std::exchange(isPlaying, true)) After(patience, [this] { if (!IsOver()) PlayCard(); });
        if (!isPlaying || isOnItsSide) return;
        blood += turned ? -frame : frame;
        for (int i : {0, 1}) {
            float share = i == 0 ? blood / full : 1 - blood / full;
            blushes[i].opacity = 0.55f * share;
            kings[i].SetFace(share > 0.7f ? "persevering-face" : "unamused-face");
            if (share < 0.6f) hasWarned[i] = false;
            else if (share > 0.75f && !std::exchange(hasWarned[i], true)) Say(kings[i], "My head's about to burst!");
            if (share >= 1 && turned == (i == 1)) Res(LoseCrown(i));
        }
    }

    void Complain(bool turned) {
        Play("snap");
        Say(kings[turned], turned ? "Hey! And what about me?" : "Me again?");
    }

    Routine LoseCrown(int king) {
        girl->SetFace("astonished-face");
        co_await crowns[king].MoveBy({0, 120}, 0.4f, Ease::InQuad);
        Play("drum");
    }

    void LieDown() {
        PlayCard();
        Say(kings[0], "Aaah! Why didn't we lie down before?");
    }

    void PlayCard() {
        Win();
        Play("clap");
        for (Node& blush : blushes) blush.FadeTo(0, 0.3f);
        for (Person& king : kings) king.SetFace("relieved-face");
        girl->SetFace("star-struck");
        card->TurnTo(90 - Phone().Tilt(), 0.4f);
        card->ScaleTo(0.7f, 0.4f);
        card->MoveTo(played, 0.4f);
    }
};
LEVEL(Level372);
