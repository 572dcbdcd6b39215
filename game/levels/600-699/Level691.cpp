/*
 * Bringing the bag or the leek to either seat wins, and Chat plays the ending; tapping the driver
 * brings only a crack, a shake and a line.
 */
#include "game/levels/framework/Level.h"

// Of all the seats on an empty bus everybody wants the one with a bag on it.
class Level691 : public LevelBase {
    PIECES(Node, seats, 2);
    PIECE(Node, bag, leek, bus);
    PIECE(Person, man, driver, lady);

    void Start() override {
        WhenBrought(Pieces{bag, leek}, seats, [this](Node& thing, Node& seat) { Win(Chat(thing, seat)); });
        WhenTapped(driver, [this] {
            Play("crack");
            bus->Shake(12);
            Say(driver, "A hedge! Not while I'm driving!");
        });
    }

    Routine Chat(Node& thing, Node& seat) {
        co_await thing.MoveTo(seat, 0.2f);
        // She is set 8 to the right of the chosen seat before she pops in, so the same scene fits
        // either seat.
        lady->position.x = seat.position.x + 8;
        co_await Wait(0.6f);
        Play("pop");
        lady->PopIn();
        thing.MoveBy({44, 50}, 0.3f);
        Say(lady, "Excuse me, is this seat taken?");
        co_await Wait(2);
        man->SetFace("beaming-face-with-smiling-eyes");
        Play("talk");
        Say(man, "Do sit down! Let me tell you about my knee.");
    }
};
LEVEL(Level691);
