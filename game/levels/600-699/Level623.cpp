/*
 * Pouring the glass over the jacket runs Pour and then TakeOff, which lays the jacket on the floor
 * and brings out the price tag. Dropping the tag, or tapping the jacket while the tag shows, wins
 * with Laugh. Cutting the sack open is a sideline that leads to neither.
 */
#include "game/levels/framework/Level.h"

// He takes the jacket off only when it is wet, and then everybody sees that he has left the price on it.
class Level623 : public LevelBase {
    PIECE(Node, jacket, stain, floor, priceTag, glass, tilted, water);
    PIECE(Node, knife, sack, cutSack);
    PIECE(Person, man);
    PIECES(Person, friends, 2);
    PIECES(Node, apples, 5);

    void Start() override {
        WhenBrought(glass, jacket, [this] { Pour(); });
        WhenPasses(knife, sack, [this] { CutOpen(); });
        WhenDropped(priceTag, [this] { Win(Laugh()); });
        WhenTapped(jacket, [this] { if (priceTag->IsShown()) Win(Laugh()); });
    }

    Routine Pour() {
        Play("pour");
        Play("ouch");
        man->SetFace("pouting-face");
        co_await glass->SeatOn(tilted, 0.45f);
        water->FadeIn(0.1f);
        co_await stain->FadeIn(0.35f);
        // The glass is turned upright and sent home after the water has faded, so the stream
        // doesn't hang in the air without it.
        co_await water->FadeOut(0.35f);
        glass->TurnTo(0, 0.3f);
        glass->GoHome();
        TakeOff();
    }

    Routine TakeOff() {
        Play("swish");
        // Not awaited: the jacket turns during the 0.7 seconds of its move.
        jacket->TurnTo(floor->angle, 0.7f);
        co_await jacket->MoveTo(floor, 0.7f, Ease::InOutQuad);
        stain->FadeOut(0.5f);
        priceTag->PopIn();
        Say(friends[1], "Is that a price tag?");
        Teach(man, "tap", "Don't look at the jacket. Please!");
    }

    Routine Laugh() {
        Play("laugh");
        man->SetFace("flushed-face");
        for (Person& one : friends) one.SetFace("face-with-tears-of-joy");
        co_await Wait(0.8f);
        Say(man, "Shhh! It's going back to the shop on Monday.");
    }

    // This helps nobody, but it had to be tried.
    Routine CutOpen() {
        Play("scissors");
        SendHome(knife);
        sack->ReplaceWith(cutSack);
        for (Node& apple : apples) {
            // Each apple already lies where it is to land. That spot is kept, the apple is put at
            // the sack, and then it jumps back.
            Vec2 place = apple.position;
            apple.position = sack->position;
            apple.Show();
            apple.JumpTo(place, 80, 0.35f);
            // Shorter than the jump of 0.35 seconds, so up to three apples are in the air
            // together.
            co_await Wait(0.12f);
        }
    }
};
LEVEL(Level623);
