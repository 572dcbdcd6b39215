/*
 * The submarine can dive once five floating toys have been popped on the fish. Two are held back:
 * RollOut brings the ball out from under the captain's belly, and the whale stays out of reach
 * until the smelly sock has driven the sailor away in RunAway. Pop counts them and starts Dive at
 * the fifth. The peg and the push downwards change nothing that Pop looks at.
 */
#include "game/levels/framework/Level.h"

// Nothing dives with that much air on board, and the captain and the sailor are hiding some more of it.
class Level622 : public LevelBase {
    PIECE(Person, captain, sailor);
    PIECE(Node, submarine, belly, peg, fish, ring, ball, whale, sock, smell, bang, bubbles);
    PIECES(Node, armbands, 2);
    int popped = 0;

    void Start() override {
        WhenBrought(Pieces{ring, armbands[0], armbands[1], ball, whale}, fish, [this](Node& toy) { Pop(toy); });
        WhenTapped(captain, [this] { RollOut(); });
        WhenBrought(fish, captain, [this] { RollOut(); });
        WhenBrought(sock, captain, [this] { PutOnPeg(); });
        WhenBrought(sock, sailor, [this] { RunAway(); });
        // Sent home as soon as it is picked up, while the sailor is there.
        WhenTaken(whale, [this] { if (sailor->IsShown()) KeepSecret(); });
        WhenSwiped(submarine, "down", [this] { PushDown(); });
    }

    void KeepSecret() {
        Play("mouse");
        SendHome(whale);
        Say(sailor, "There's nothing behind me!");
    }

    void Pop(Node& toy) {
        // Compared by address, since the toys share one handler and the whale alone has a guard.
        if (&toy == &whale.Get() && sailor->IsShown()) return KeepSecret();
        Play("pop");
        bang->SetPlace(toy.Place());
        bang->ToFront();
        bang->Appear(0.3f);
        toy.Hide();
        captain->SetFace("face-screaming-in-fear", 1);
        // Has to match the number of pieces in the first list in Start, or Dive would come too
        // early or not at all.
        constexpr int toys = 5;
        if (++popped == toys) Win(Dive());
        else if (popped == 3) Say(captain, "Still afloat! We've got reserves.");
    }

    void RollOut() {
        // The hidden belly is the sign that the ball is already out, so it rolls out once.
        if (!belly->IsShown()) return Say(captain, "That's all me.");
        Play("slide");
        belly->Hide();
        ball->Show();
        ball->TurnBy(300, 0.45f);
        // Set before the move, which reads it back as its target; later returns end there too.
        ball->SetHome({-305, -75});
        ball->MoveTo(ball->Home(), 0.45f);
        Say(captain, "Not my tummy!");
    }

    void PutOnPeg() {
        Play("snap");
        peg->Show();
        Say(captain, "Dat's bedder.");
        SendHome(sock);
    }

    Routine RunAway() {
        Lock lock(sock, sailor);
        Play("scream");
        SendHome(sock);
        sailor->SetPose("scared");
        sailor->SetFace("nauseated-face");
        co_await Wait(0.5f);
        smell->FadeOut(0.22f);
        co_await sailor->JumpTo({560, -200}, 120, 0.7f);
        Play("splash");
        // The whale's guard ends here, about 1.2 seconds after the sock, and not when the sailor
        // takes fright.
        sailor->Hide();
    }

    // Plop, it's up again.
    void PushDown() {
        Play("plop");
        Pieces afloat{submarine, captain, sailor, whale, sock, ring, ball, armbands[0], armbands[1]};
        for (Node& piece : afloat) piece.Nudge({0, -60}, 0.9f);
        Say(captain, "See? Unsinkable!");
    }

    Routine Dive() {
        Say(captain, "Don't be scared! I'm right here.");
        captain->SetFace("relieved-face");
        co_await captain->MoveTo(Vec2{-110, 40}, 0.4f);
        captain->SetPose("point");
        co_await Wait(1);
        Play("water");
        bubbles->PopIn(1);
        for (Node& piece : Pieces{submarine, captain, sock}) piece.MoveBy({0, -400}, 3, Ease::InSine);
        // The moves above aren't awaited, so this wait of the same length keeps the routine going
        // until they are down.
        co_await Wait(3);
    }
};
LEVEL(Level622);
