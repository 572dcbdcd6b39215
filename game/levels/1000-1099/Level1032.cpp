/*
 * Spells CAT by setting the moon to the left of the mountain and the post to the right. Two
 * correct letters, in either order, bring on Miaow(); a swapped letter goes to Misread() and
 * counts for nothing. Tapping the boy or the milk runs Call(), which changes no state.
 */
#include "game/levels/framework/Level.h"

// The mountain is an A, the moon a C, and the signpost a T.
class Level1032 : public LevelBase {
    PIECE(Node, moon, post, left, right, mountain, hut, cat, milk);
    PIECE(Person, boy);
    int read = 0;

    void Start() override {
        WhenBrought(moon, left, [this] { Write(moon, left); });
        WhenBrought(post, right, [this] { Write(post, right); });
        WhenBrought(moon, right, [this] { Misread(moon); });
        WhenBrought(post, left, [this] { Misread(post); });
        WhenTapped(boy, [this] { Call(); });
        WhenTapped(milk, [this] { Call(); });
    }

    void Write(Node& letter, Node& place) {
        Play("snap");
        letter.SeatOn(place);
        letter.ScaleTo(1.7f, 0.3f);
        Say(mountain, "Purrr ...");
        if (++read == 2) Win(Miaow());
    }

    Routine Misread(Node& letter) {
        // The lock is a local of the routine, so it lasts through the wait until the hut has
        // answered.
        Lock lock(letter);
        SendHome(letter);
        Say(mountain, "TAC!");
        co_await Wait(1);
        Play("clock");
        Say(hut, "TIC!");
    }

    Routine Call() {
        Say(boy, "Puss, puss, puss!");
        co_await Wait(1.5f);
        Say(mountain, "Puss, puss, puss!");
    }

    Routine Miaow() {
        co_await Wait(0.6f);
        Play("cat");
        Say(mountain, "MIAOW!");
        cat->PopIn();
        co_await Wait(1);
        boy->SetFace("smiling-face-with-heart-eyes");
        co_await cat->MoveTo(milk->position + Vec2{85, 15}, 0.8f, Ease::InQuad);
        Play("drink");
    }
};
LEVEL(Level1032);
