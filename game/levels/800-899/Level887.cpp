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
    static constexpr float toAndFro = 700;
    bool distracted = true, held = false;
    float hand = 0, stroked = 0;

    void Start() override {
        for (int i = 0; i < hands.size(); i++) {
            Line& sleeve = sleeves[i].Need<Line>();
            sleeve.startTarget = &shoulders[i];
            sleeve.endTarget = &hands[i];
        }
        WhenTapped(man, [this] { Say(man, distracted ? "Hm? Just one more message." : "So, steak ... do you come here often?"); });
        WhenDropped(phone, [this] { PutDown(); });
        WhenBrought(hands[0], steak, [this] { Say(steak, Wish()); });
        WhenBrought(hands[1], steak, [this] { TakeFist(); });
        WhenBrought(knife, steak, [this] { Bend(); });
        WhenRubbed(steak, 1.2f, [this] { if (held) Win(Melt()); else Say(steak, "Lovely finger. But I'm having dinner with HIM."); });
    }

    std::string Wish() {
        if (distracted) return "You're not even looking at me!";
        return held ? "Mmm ... Did I say stop?" : "And your other hand?";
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
        SetDraggable(hands[1], false);
        hands[1].SeatOn(fists[1]);
        held = true;
        stroked = 0;
        Say(steak, "Oh. That's ... new.");
    }

    void Bend() {
        Play("hit");
        knife->ScaleTo({-knife->scale.x, 1}, 0.2f);
        Say(steak, "Is that all you've got?");
    }

    void Step() override {
        float way = std::abs(hands[0].position.x - std::exchange(hand, hands[0].position.x));
        if (IsOver() || !hands[0].IsHeld() || !hands[0].Meets(steak) || (stroked += way) < toAndFro) return;
        stroked = 0;
        if (held) Win(Melt());
        else if (distracted) Res(Spill());
        else Say(steak, Wish());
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
