/*
 * Three names can be brought to the boat, and each gets its own answer: rosa makes the iceberg
 * blink, sale is refused, and unsinkable wins with Ram. Bringing unsinkable to the iceberg itself
 * is just a hint and sends it home again.
 */
#include "game/levels/framework/Level.h"

// Icebergs wait for ships that can't sink. The paper boat only needs the right name.
class Level45 : public LevelBase {
    PIECE(Node, iceberg, oneEye, boat, name, rosa, unsinkable, sale, gull);
    PIECES(Node, eyes, 2);
    PIECES(Node, walruses, 3);
    PIECES(Node, hats, 3);
    PIECES(Node, ashore, 3);

    void Start() override {
        WhenBrought(unsinkable, boat, [this] { Win(Ram()); });
        WhenBrought(rosa, boat, [this] { Blink(); });
        WhenBrought(sale, boat, [this] { Refuse(sale, gull, "A paper one? No, thanks!"); });
        WhenBrought(unsinkable, iceberg, [this] { LookRound(); });
        WhenTapped(walruses, [this] { Paddle(); });
    }

    void Blink() {
        SendHome(rosa);
        oneEye->Appear(1.5f);
        Say(iceberg, "Oh. It's only Rosa.");
    }

    void LookRound() {
        SendHome(unsinkable);
        for (Node& eye : eyes) eye.Appear(2);
        Say(iceberg, "Unsinkable? Where?");
    }

    void Paddle() {
        Play("splash");
        for (Node& hat : hats) hat.Nudge({-50, -180}, 0.8f);
        Say(walruses[1], "Heave! Ho!");
    }

    Routine Ram() {
        Play("snap");
        // The name becomes part of the boat before the boat goes home, so it travels along and is
        // squashed with it later.
        unsinkable->SetParent(boat);
        unsinkable->ScaleTo(0.7f, 0.25f);
        unsinkable->SeatOn(name);
        boat->GoHome();
        for (Node& eye : eyes) eye.PopIn();
        Say(iceberg, "Full speed ahead!");
        co_await Wait(1.2f);
        Play("horn");
        // The wait lets the iceberg arrive before anything breaks.
        co_await iceberg->MoveBy({210, 0}, 0.75f, Ease::InQuad);
        Play("crack");
        boat->StopPlaying();
        boat->MoveBy({0, -50}, 0.15f);
        boat->ScaleTo(Vec2{1.2f, 0.2f}, 0.15f);
        for (int i = 0; i < walruses.size(); i++) {
            walruses[i].SetParent(GetNode());
            Play("jump");
            // They land in reverse order: walrus 0 at place 2, 1 at 1, and 2 at 0. Each waits for
            // the one before, and the 2 has to change if there are ever more of them.
            co_await walruses[i].JumpTo(ashore[2 - i].position, 80, 0.4f);
        }
    }
};
LEVEL(Level45);
