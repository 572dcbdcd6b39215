#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

#include <utility>

// It isn't meat that wants to be tender, it's the evening: phone away, hold its hand, and stroke it.
class Level887 : public LevelBase {
    PIECE(Node, phone, table, steak, tough, soft, knife, glow, gravy);
    PIECES(Node, shoulders, 2);
    PIECES(Node, sleeves, 2);
    PIECES(Node, hands, 2);              // one strokes, the other is there to be held
    PIECES(Node, fists, 2);
    PIECE(Person, man);
    static constexpr int strokesNeeded = 4;
    bool distracted = true, held = false;
    int strokes = 0, side = 0;

    void Start() override {
        for (int i = 0; i < hands.size(); i++) {
            Line& sleeve = sleeves[i].Need<Line>();
            sleeve.startTarget = &shoulders[i];
            sleeve.endTarget = &hands[i];
        }
        WhenDropped(phone, [this] { PutDown(); });
        WhenBrought(hands[1], steak, [this] { TakeFist(); });
        WhenBrought(knife, steak, [this] { Bend(); });
        WhenRubbed(steak, 1.2f, [this] { if (held) Win(Melt()); else Say(steak, "And what about him?"); });
    }

    void PutDown() {
        if (!std::exchange(distracted, false)) return;
        Play("snap");
        phone->SeatOn(table);
        man->SetFace("slightly-smiling-face");
    }

    void TakeFist() {
        if (distracted) return Refuse(hands[1], steak, "With that thing still in front of you?");
        Play("snap");
        hands[1].SeatOn(fists[1]);
        held = true;
        strokes = 0;
        Say(steak, "Oh. That's ... new.");
    }

    void Bend() {
        Play("hit");
        knife->ScaleTo({-knife->scale.x, 1}, 0.2f);
        Say(steak, "Is that all you've got?");
    }

    // To and fro, to and fro.
    void Step() override {
        if (IsOver() || !hands[0].IsHeld() || std::abs(hands[0].position.x) < 110) return;
        int now = hands[0].position.x > 0;
        if (std::exchange(side, now) == now || ++strokes < strokesNeeded) return;
        strokes = 0;
        if (held) Win(Melt());
        else if (!distracted) Say(steak, "And your other hand?");
        else if (IsFirstSlip()) Say(steak, "You're not even looking at me!");
        else Res(Spill());
    }

    Routine Melt() {
        Play("purr");
        for (Node& fist : fists) fist.FadeOut(0.4f);
        tough->ReplaceWith(soft);
        steak->TurnTo(-10, 0.8f);
        glow->FadeIn(0.8f);
        man->SetFace("smiling-face-with-hearts");
        Say(steak, "Nobody has ever done that to me.");
        co_await Wait(2);
    }

    Routine Spill() {
        Play("squirt");
        steak->Shake(25, 0.5f);
        co_await gravy->PopIn();
        Say(steak, "Look at me when I'm being stroked!");
    }
};
LEVEL(Level887);
