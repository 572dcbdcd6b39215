/*
 * A purse hangs on three threads, and has to be cut down onto the arrow before the arrow is shot.
 * Presses, a swipe down and the passing arrow all go through Cut, which counts the threads. When
 * the target meets the line, that count picks Share, which wins, or Miss.
 */
#include "game/levels/framework/Level.h"

// The arrow gets across the river, so the rich man's purse has to sit on it.
class Level468 : public LevelBase {
    PIECE(Node, purse, arrow, seat, target, line);
    PIECES(Node, threads, 3);
    PIECES(Node, coins, 6);
    PIECE(Person, rich, poor);
    int cut = 0;

    void Start() override {
        WhenPressed(purse, [this] { Cut(); });
        // Cut raises the count each time, so this ends with the last thread.
        WhenSwiped(purse, "down", [this] { while (cut < threads.size()) Cut(); });
        WhenPasses(arrow, purse, [this] {
            SendHome(arrow);
            Cut();
        });
        WhenMeet(target, line, [this] { cut == threads.size() ? Win(Share()) : Res(Miss()); });
    }

    void Cut() {
        if (cut == threads.size()) return;
        Play("snap");
        threads[cut].Hide();
        purse->Nudge({0, -12});
        if (++cut < threads.size()) return;
        // From here the arrow stays put, as the purse is coming down to sit on it.
        SetDraggable(arrow, false);
        purse->SeatOn(seat, 0.4f);
        Play("coin");
    }

    Routine Miss() {
        co_await Shoot();
        poor->SetFace("confounded-face");
        Say(poor, "Crunch. I can't eat an arrow.");
    }

    Routine Shoot() {
        Play("shoot");
        co_await arrow->MoveTo(target, 0.4f, Ease::Linear);
        Play("hit");
        target->Shake(10);
    }

    Routine Share() {
        // As the arrow's child the purse flies along with it.
        purse->SetParent(arrow);
        co_await Shoot();
        purse->Vanish();
        for (Node& coin : coins) {
            Play("coin");
            coin.Show();
            coin.MoveBy({0, -420}, 0.7f, Ease::InQuad);
            // The coins start 0.12 seconds apart and fall for 0.7, so the first has just landed
            // when the loop over six ends.
            co_await Wait(0.12f);
        }
        poor->SetFace("star-struck");
        poor->SetPose("cheer");
        rich->SetFace("astonished-face");
        Say(rich, "My purse! Where's my purse?");
    }
};
LEVEL(Level468);
