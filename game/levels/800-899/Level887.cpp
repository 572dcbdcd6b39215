/*
 * Three things turn an evening: the phone put down, one hand held and the other stroking. PutDown
 * clears distracted, which HoldHands requires before it sets holding. Four strokes, or rubbing the
 * steak, call Decide, and that wins with Melt if holding is set or goes to Spill and Res if not.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

#include <utility>

// It isn't meat that wants to be tender, it's the evening: phone away, one hand to hold, and the other to stroke it.
class Level887 : public LevelBase {
    PIECE(Node, phone, table, steak, tough, soft, knife, glow, gravy);
    PIECES(Node, shoulders, 2);
    PIECES(Node, sleeves, 2);
    PIECES(Node, hands, 2);              // one strokes, the other has the phone
    PIECES(Node, fists, 2);
    PIECES(Node, ends, 2);               // of a stroke
    PIECE(Person, man);
    static constexpr int enough = 4;
    bool distracted = true, holding = false;
    int end = 0, strokes = 0;

    void Start() override {
        // Ties each sleeve to its shoulder and hand, so the line has its two ends on them.
        for (int i = 0; i < hands.size(); i++) {
            Line& sleeve = sleeves[i].Need<Line>();
            sleeve.startTarget = &shoulders[i];
            sleeve.endTarget = &hands[i];
        }
        WhenTapped(man, [this] { Say(man, distracted ? "Hm? Just one more message." : "So, steak ... do you come here often?"); });
        WhenDropped(phone, [this] { PutDown(); });
        WhenBrought(hands[0], steak, [this] { Say(steak, distracted ? "You're not even looking at me!" : "Mmm ... Did I say stop?"); });
        WhenBrought(hands[1], steak, [this] { HoldHands(); });
        // A stroke counts when the hand reaches the end it wasn't at last. As end starts at 0,
        // passing 1, 0, 1, 0 makes four, while 1, 1 makes one.
        WhenPasses(hands[0], ends, [this](int at) { if (std::exchange(end, at) != at && ++strokes == enough) Decide(); });
        WhenBrought(knife, steak, [this] { Bend(); });
        WhenRubbed(steak, 1.2f, [this] { Decide(); });
        Buzz();
    }

    Routine Buzz() {
        // The condition is checked after each wait, so a phone put down in between doesn't buzz
        // again.
        for (co_await Wait(reading); distracted; co_await Wait(8)) {
            Play("phone");
            phone->Shake(10, 0.8f);
        }
    }

    Routine PutDown() {
        // The exchange lets the first drop through and turns later ones away.
        if (!std::exchange(distracted, false)) co_return;
        Play("snap");
        man->SetFace("slightly-smiling-face");
        co_await phone->SeatOn(table);
        Say(steak, "Oh. That's ... new. And your other hand?");
    }

    // What was stroked before doesn't count.
    void HoldHands() {
        if (distracted) return Say(steak, "You're not even looking at me!");
        Play("kiss");
        // The hand stays where it is put, so it can't be brought again and reset the strokes.
        SetDraggable(hands[1], false);
        hands[1].SeatOn(fists[1]);
        steak->SetMood("in love", 1.5f);
        holding = true;
        strokes = 0;
    }

    void Bend() {
        Play("hit");
        // Negating the current x scale mirrors the knife, so another try bends it back.
        knife->ScaleTo({-knife->scale.x, 1}, 0.2f);
        Say(steak, "Is that all you've got?");
    }

    // holding alone is enough to ask, because it can't be set while he is distracted, and
    // distracted isn't set again.
    void Decide() { holding ? Win(Melt()) : Res(Spill()); }

    Routine Melt() {
        Play("purr");
        for (Node& fist : fists) fist.FadeOut(0.4f);
        tough->ReplaceWith(soft);
        steak->TurnTo(-10, 0.8f);
        glow->FadeIn(0.8f);
        man->SetFace("smiling-face-with-hearts");
        Say(steak, "Nobody's ever done that to me.");
        co_await Wait(2);
    }

    Routine Spill() {
        Play("squirt");
        gravy->Appear(1.5f);
        // If he isn't distracted here, what was lacking is the held hand.
        Say(steak, distracted ? "Look at me when you're stroking me!" : "Is that all you've got?");
        co_await steak->Shake(25, 0.5f);
    }
};
LEVEL(Level887);
