/*
 * Bringing the sign to the other till wins: the queue jumps over there one by one, and the boy
 * gets the front place.
 */
#include "game/levels/framework/Level.h"

// A queue goes wherever the sign says OPEN.
class Level17 : public LevelBase {
    PIECE(Node, sign, otherTill);
    PIECES(Person, queue, 5);
    PIECE(Person, boy);

    void Start() override {
        WhenBrought(sign, otherTill, [this] { Open(); });
    }

    void Open() {
        Win(2);
        Play("bell");
        Play("car");
        sign->SeatOn(otherTill);
        Vec2 place = otherTill->position + Vec2{60, -160};
        float wait = 0;
        // The fifth aims at the till plus (-220, -360) and starts after 0.4 s.
        for (Person& one : queue) {
            one.SetPose("run");
            one.JumpTo(place, 30, 0.5f).After(wait);
            place += {-70, -50};
            wait += 0.1f;
        }
        boy->SetFace("grinning-face-with-big-eyes");
        // Home(), since the first in the queue is leaving that place.
        boy->MoveTo(queue[0].Home(), 0.8f).After(0.6f);
    }
};
LEVEL(Level17);
