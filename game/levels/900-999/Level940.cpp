#include "game/levels/framework/Level.h"

// So that is where all the single socks go. Take off the tube and pull them out, one after the other.
class Level940 : public LevelBase {
    PIECE(Node, tube, tubeAside, tubeOn, joint);
    PIECE(Person, woman);
    PIECES(Node, socks, 5);
    PIECES(Node, places, 5);
    static constexpr float enough = 80;      // of a pull
    int out = 0;

    void Start() override {
        WhenPressed(joint, [this] { TakeOff(); });
    }

    Routine TakeOff() {
        Play("snap");
        joint->Hide();
        co_await tube->SeatOn(tubeAside, 0.34f);
        socks[0].PopIn(0.2f);
    }

    void Step() override {
        if (out == socks.size()) return;
        Node& sock = socks[out];
        if (sock.IsHeld() && Distance(sock.position, sock.Home()) >= enough) PullOut(sock, places[out]);
    }

    Routine PullOut(Node& sock, const Node& place) {
        Play("plop");
        out++;
        sock.SetTouchable(false);
        if (out < socks.size()) socks[out].PopIn(0.2f);
        sock.TurnTo(place.angle, 0.62f);
        co_await sock.JumpTo(place.position, 200, 0.62f);
        if (&sock == &socks[4]) PutBack();
    }

    Routine PutBack() {
        co_await tube->SeatOn(tubeOn, 0.5f);
        Win(1.7f);
        Play("vacuum");
        woman->SetFace("grinning-face-with-smiling-eyes");
        tube->Shake(12, 1.2f);
    }
};
LEVEL(Level940);
