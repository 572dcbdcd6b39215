/*
 * Grandpa's idea and the uncle's nose are screwed into two sockets, and when both are in, the row
 * of bulbs lights up. Screw handles either bulb and gets the flag to set by reference, so the
 * order doesn't matter.
 */
#include "game/levels/framework/Level.h"

// Grandpa's idea lights up, and so does the uncle's nose.
class Level252 : public LevelBase {
    PIECE(Node, idea, nose, plug);
    PIECES(Node, sockets, 2);
    PIECES(Node, bulbs, 6);
    PIECE(Person, grandpa, uncle, woman);
    bool yellow = false, red = false;

    void Start() override {
        // Either socket will do as a target, but each bulb is seated in its own, so the two can't
        // land in the same one.
        WhenBrought(idea, sockets, [this] { Screw(idea, sockets[0], yellow); });
        WhenBrought(nose, sockets, [this] { Screw(nose, sockets[1], red); });
        WhenHome(plug, [this] { Play("electric"); });
    }

    void Screw(Node& bulb, Node& socket, bool& done) {
        Play("snap");
        bulb.SeatOn(socket);
        done = true;
        if (&bulb == &nose.Get()) uncle->SetFace("relieved-face");
        else grandpa->SetFace("confused-face");
        if (yellow && red) Win(Shine());
    }

    Routine Shine() {
        Play("sparkle");
        for (int i = 0; i < bulbs.size(); i++) {
            bulbs[i].ColourTo(i % 2 == 0 ? "#ffd93b" : "#ff5a50", 0.1f);
            bulbs[i].Punch(0.3f);
            co_await Wait(0.15f);
        }
        woman->SetFace("star-struck");
        Say(grandpa, "What was I going to say?");
    }
};
LEVEL(Level252);
