/*
 * Dresses a gnome as a traffic warden, so that the clouds drive off and the sun gets through. Cap
 * or notepad, brought to the gnome or the woman, wins at once with Patrol; moving a bush only
 * gives the clouds a fright.
 */
#include "game/levels/framework/Level.h"

// Who is parked in the wrong place moves for a traffic warden, and the cap makes one.
class Level1018 : public LevelBase {
    PIECE(Node, gnome, head, hand, cap, notepad, shade);
    PIECE(Person, woman);
    PIECES(Node, clouds, 3);
    PIECES(Node, bushes, 5);

    void Start() override {
        WhenBrought(Pieces{cap, notepad}, Pieces{gnome, woman}, [this] { Win(Patrol()); });
        WhenDropped(bushes, [this] { HoldBreath(); });
    }

    void HoldBreath() {
        Play("hmm");
        for (Node& cloud : clouds) cloud.SetMood("scared", 1.2f);
    }

    Routine Patrol() {
        Play("snap");
        // Either thing wins alone, so the ending puts both on him, whichever was brought.
        notepad->SetParent(GetNode());
        notepad->SeatOn(hand);
        co_await cap->SeatOn(head);
        Play("scratch");
        Say(gnome, "Parked here since eight. Hasn't paid. That'll be ...");
        co_await Wait(2);
        Say(clouds[0], "We were just leaving!");
        for (Node& cloud : clouds) {
            Play("cough");
            cloud.Shake(10);
            co_await Wait(0.5f);
            // A cloud left of the middle leaves to the left, the others to the right. The move
            // isn't awaited, so the next one coughs while this one is still on its way.
            cloud.MoveBy({cloud.position.x < 0 ? -800.f : 800.f, 60}, 1.2f, Ease::InQuad);
        }
        shade->FadeOut(1);
        woman->SetFace("smiling-face-with-sunglasses");
        co_await Wait(0.8f);
    }
};
LEVEL(Level1018);
