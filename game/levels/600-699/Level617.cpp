/*
 * Two pieces must be in place before the girl can climb. Place marks each one in isPlaced and
 * seats it, and whichever comes second, in either order, finds both flags set and starts Climb.
 */
#include "game/levels/framework/Level.h"

// The high C hangs on the wall, so she has to get up there.
class Level617 : public LevelBase {
    PIECES(Node, pieces, 2);                     // the chair, and the books that go on it
    PIECES(Node, sockets, 2);
    PIECE(Node, cupboard, letter, top, hand);
    PIECE(Person, girl, teacher);
    bool isPlaced[2] = {};

    void Start() override {
        // Either piece may go to any of these targets: Place picks the socket by the piece's own
        // number, not by where it was brought.
        WhenBrought(pieces, Pieces{sockets[0], girl, cupboard}, [this](int i) { Place(i); });
        WhenBrought(pieces[1], pieces[0], [this] {
            if (isPlaced[0]) Place(1);
            else Refuse(pieces[1], girl, "Nice and high! But I'm singing over here.");
        });
        WhenBrought(letter, girl, [this] { Refuse(letter, teacher, "No helping!"); });
    }

    void Place(int piece) {
        // exchange sets the flag and hands back the old one, so a piece brought twice gets the
        // words but isn't seated or counted again.
        if (std::exchange(isPlaced[piece], true)) return Say(girl, "Higher!");
        Play("snap");
        pieces[piece].SeatOn(sockets[piece]);
        if (isPlaced[0] && isPlaced[1]) Win(Climb());
        else Say(girl, "Higher!");
    }

    Routine Climb() {
        co_await Wait(0.4f);
        girl->ToFront();
        Play("jump");
        co_await girl->JumpTo(top->position, 60, 0.6f);
        letter->SeatOn(hand);
        girl->SetPose("cheer");
        girl->SetFace("grinning-face-with-big-eyes");
        Play("sing");
        co_await Wait(0.6f);
        teacher->SetFace("loudly-crying-face");
        Say(teacher, "Bravo! A perfect C!");
    }
};
LEVEL(Level617);
