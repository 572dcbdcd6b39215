#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

#include <utility>

// It isn't meat that wants to be tender, it's the evening: phone away, so that he can hold its hand, and stroke it.
class Level887 : public LevelBase {
    PIECE(Node, phone, table, steak, tough, soft, knife, glow, gravy);
    PIECES(Node, shoulders, 2);
    PIECES(Node, sleeves, 2);
    PIECES(Node, hands, 2);              // one strokes, the other has the phone
    PIECES(Node, fists, 2);
    PIECE(Person, man);
    static constexpr float toAndFro = 700;
    bool distracted = true;
    float hand = 0, stroked = 0;

    void Start() override {
        for (int i = 0; i < hands.size(); i++) {
            Line& sleeve = sleeves[i].Need<Line>();
            sleeve.startTarget = &shoulders[i];
            sleeve.endTarget = &hands[i];
        }
        WhenTapped(man, [this] { Say(man, distracted ? "Hm? Just one more message." : "So, steak ... do you come here often?"); });
        WhenDropped(phone, [this] { PutDown(); });
        WhenBrought(hands, steak, [this] { Say(steak, distracted ? "You're not even looking at me!" : "Mmm ... Did I say stop?"); });
        WhenBrought(knife, steak, [this] { Bend(); });
        WhenRubbed(steak, 1.2f, [this] { if (distracted) Say(steak, "Lovely finger. But HE only strokes his phone!"); else Win(Melt()); });
        Buzz();
    }

    Routine Buzz() {
        for (co_await Wait(reading); distracted; co_await Wait(8)) {
            Play("phone");
            phone->Shake(10, 0.8f);
        }
    }

    Routine PutDown() {
        if (!std::exchange(distracted, false)) co_return;
        Play("snap");
        man->SetFace("slightly-smiling-face");
        SetDraggable(hands[1], false);
        co_await phone->SeatOn(table);
        co_await hands[1].SeatOn(fists[1]);
        Say(steak, "Oh. That's ... new. And your other hand?");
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
        if (distracted) Spill();
        else Win(Melt());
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

    void Spill() {
        Play("squirt");
        steak->Shake(25, 0.5f);
        gravy->Appear(1.5f);
        Say(steak, "Look at me when I'm being stroked!");
    }
};
LEVEL(Level887);
