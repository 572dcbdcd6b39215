/*
 * Turns a striped picture into a deckchair. Swiping it, pinching it or bringing the boy wins with
 * Unfold, which swaps the picture for the chair, seats the boy and then adds rope, crowd and
 * price. Letting go of the picture only makes it creak, and the two paintings can be tilted for a
 * moment.
 */
#include "game/levels/framework/Level.h"

// That isn't art, that's a folded deckchair.
class Level539 : public LevelBase {
    PIECE(Node, stripes, chair, seat, rope, crowd);
    PIECE(Label, price);
    PIECE(Person, boy, guard);
    PIECES(Node, paintings, 2);

    void Start() override {
        Play("hmm");
        WhenSwiped(stripes, [this] { Win(Unfold()); });
        WhenPinched(stripes, 1.2f, [this] { Win(Unfold()); });
        WhenBrought(boy, stripes, [this] { Win(Unfold()); });
        WhenReleased(stripes, [this] { Creak(); });
        WhenSwiped(paintings, [&, this](Node& painting) { Straighten(painting); });
    }

    Routine Creak() {
        Play("crack");
        co_await stripes->TurnTo(5, 0.15f);
        // Back to a fixed 0 rather than by -5, so repeated creaks don't add up to a slant.
        co_await stripes->TurnTo(0, 0.3f);
    }

    Routine Straighten(Node& painting) {
        // Held for the 0.3 + 0.5 + 0.3 seconds until the painting hangs straight again, so that a
        // second swipe can't cut in.
        Lock lock(painting);
        Play("slide");
        co_await painting.TurnTo(14, 0.3f);
        co_await Wait(0.5f);
        Say(guard, "Tsk!");
        co_await painting.TurnTo(0, 0.3f);
    }

    Routine Unfold() {
        Play("knock");
        stripes->ReplaceWith(chair);
        chair->Punch(0.2f);
        co_await Wait(0.3f);
        Play("knock");
        co_await Wait(0.7f);
        Play("laugh");
        boy->SetPose("sit");
        boy->SetFace("relieved-face");
        boy->SeatOn(seat);
        co_await Wait(0.8f);
        rope->PopIn();
        co_await Wait(0.5f);
        Play("steps");
        crowd->PopIn();
        price->SetText("2,000,000");
        price->Punch(0.3f);
        Say(crowd, "So lifelike!");
    }
};
LEVEL(Level539);
