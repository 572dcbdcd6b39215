/*
 * Bringing the wig to the waiter wins at once, while the other heaps are tried on and slide off
 * again. Combing the wig is optional: it shows a parting that tells which heap is hair, but
 * nothing checks for it.
 */
#include "game/levels/framework/Level.h"

// Where one hair is, the others can't be far: one of the heaps is his wig.
class Level886 : public LevelBase {
    PIECE(Node, wig, comb, crown, single, brow, parting);
    PIECES(Node, heaps, 3);
    PIECES(Node, meatballs, 3);
    PIECE(Person, waiter, guest);

    void Start() override {
        WhenBrought(wig, waiter, [this] { Win(Dress()); });
        WhenBrought(comb, wig, [this] { Part(); });
        WhenBrought(heaps, waiter, [this](Node& heap) { Try(heap); });
    }

    void Part() {
        Play("brush");
        parting->Show();
        Say(guest, "What a lovely parting!");
    }

    Routine Try(Node& heap) {
        // Both stay locked until the heap is home again, so a second one can't be tried on this
        // waiter meanwhile.
        Lock lock(heap, waiter);
        Play("plop");
        co_await heap.MoveTo(single, 0.2f);
        Say(waiter, "Curls! Ow! Hot curls!");
        co_await Wait(1);
        Play("slide");
        co_await heap.MoveTo(brow, 1.4f, Ease::InQuad);
        co_await heap.GoHome();
    }

    Routine Dress() {
        Play("magic");
        // He may have been moved, so he goes home first, and the wig is then seated on a crown
        // that stands still.
        co_await waiter->GoHome();
        co_await wig->SeatOn(crown);
        wig->SetParent(waiter);
        waiter->SetFace("star-struck");
        waiter->SetPose("hips");
        Say(waiter, "There you all are!");
        co_await Wait(1);
        Play("swish");
        wig->StartPlaying("sway", 8, 0.4f);
        Node& stray = meatballs[0];
        stray.SetPlace(wig->Place());
        stray.ToFront();
        // Both points are relative to where the stray starts, at the wig. The flight isn't
        // awaited, but the next wait has the same length, so the sound comes on landing.
        stray.MoveAlong({stray.position + Vec2{-160, 130}, stray.position + Vec2{-330, -60}}, 0.8f);
        co_await Wait(0.8f);
        Play("plop");
        guest->SetFace("astonished-face");
        co_await Wait(0.8f);
    }
};
LEVEL(Level886);
