#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <utility>

// One of the two kings is always upside down. Turned over again and again, both last until the card is played.
class Level372 : public LevelBase {
    PIECE(Node, card, played);
    PIECES(Node, blushes, 2);            // the lower king's comes first
    PIECES(Person, kings, 2);
    PIECE(Person, girl);
    static constexpr float full = 6, patience = 15;
    float blood = 0;                     // in the lower one's head
    double before = 0;

    void Start() override {
        After(reading + patience, [this] { if (!IsOver()) PlayCard(); });
    }

    void Step() override {
        double now = GetScene().waits.Now();
        float frame = float(now - std::exchange(before, now));
        if (IsOver() || now < reading) return;
        bool held = GetScene().engine.device.GetPose() == Device::Pose::UpsideDown;
        bool turned = (std::abs(Signed(card->angle)) > 90) != held;
        blood += turned ? -frame : frame;
        for (int i : {0, 1}) {
            float share = i == 0 ? blood / full : 1 - blood / full;
            blushes[i].opacity = 0.55f * share;
            kings[i].SetFace(share > 0.7f ? "persevering-face" : "unamused-face");
            if (share >= 1 && turned == (i == 1)) LoseCrown();
        }
    }

    void LoseCrown() {
        Res(0.5f);
        Play("drum");
        girl->SetFace("astonished-face");
    }

    void PlayCard() {
        Win();
        Play("clap");
        for (Node& blush : blushes) blush.FadeTo(0, 0.3f);
        for (Person& king : kings) king.SetFace("relieved-face");
        girl->SetFace("star-struck");
        card->TurnTo(90, 0.4f);
        card->ScaleTo(0.7f, 0.4f);
        card->MoveTo(played, 0.4f);
    }
};
LEVEL(Level372);
