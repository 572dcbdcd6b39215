/*
 * Four noisy people are given seats, and then a tap on them, the bench or the conductor starts the
 * concert. Seat fills the seats in order of arrival, and IsComplete decides whether GiveConcert
 * may begin. Conducting too early runs Knock instead, after which the noisy ones can also be
 * seated by a tap. Pressing one of the quiet ones hands Roar to Res.
 */
#include "game/levels/framework/Level.h"

// Whoever is a conductor needs an orchestra, and four people are making a noise already.
class Level510 : public LevelBase {
    PIECES(Person, noisy, 4);
    PIECES(Person, quiet, 3);
    PIECES(Node, seats, 4);
    PIECES(Node, notes, 4);
    PIECE(Node, bench, punch);
    PIECE(Person, conductor);
    VALUE(std::vector<std::string>, praise);
    int seated = 0;
    bool called = false;                 // to order

    void Start() override {
        for (Person& one : noisy) {
            WhenBrought(one, Pieces{bench, conductor}, [&, this] { Seat(one); });
            WhenTapped(one, [&, this] {
                // A tap seats somebody only after the first knock, and only while that person can
                // still be dragged.
                if (IsComplete()) Win(GiveConcert());
                else if (called && one.Get<Drag>()->IsOn()) Seat(one);
            });
        }
        WhenPressed(quiet, [this](Person& one) { Res(Roar(one)); });
        WhenTapped(bench, [this] { if (IsComplete()) Win(GiveConcert()); });
        WhenTapped(conductor, [this] { Conduct(); });
        WhenSwiped(conductor, [this] { Conduct(); });
    }

    bool IsComplete() const { return seated == noisy.size(); }

    void Conduct() {
        if (IsComplete()) Win(GiveConcert());
        else Knock();
    }

    void Seat(Person& one) {
        Play("pop");
        // seated is the index of the next free seat, 0 to 3, and picks the praise too, so it
        // mustn't go up before the line below.
        Say(conductor, praise[seated]);
        one.SeatOn(seats[seated++]);
    }

    Routine Knock() {
        called = true;
        Lock lock(conductor);
        Play("bell");
        conductor->SetPose("cheer");
        punch->MoveBy({56, 92}, 0.1f);
        Say(conductor, "Look at me, please! No, over here!");
        co_await Wait(1.5f);
        // It goes to its home and not back by the same step, so knocking again and again can't
        // shift it.
        punch->MoveTo(punch->Home(), 0.1f);
        conductor->SetPose("hold");
    }

    Routine Roar(Person& one) {
        Play("lion");
        one.SetFace("face-with-symbols-on-mouth");
        Say(one, "QUIET!");
        co_await one.Punch(0.3f);
        Say(conductor, "That was the loudest so far.");
    }

    Routine GiveConcert() {
        Play("bell");
        conductor->SetFace("smiling-face-with-smiling-eyes");
        conductor->SetPose("cheer");
        punch->MoveBy({56, 92}, 0.1f);
        Say(conductor, "And ...");
        co_await Wait(1);
        for (Person& one : quiet) {
            one.SetFace("partying-face");
            one.SetPose("jump");
        }
        float step = 30;
        // Eight sounds at 0.38 make about 3 seconds, and step swings the three listeners by 30 and
        // -30 in turn.
        for (const char* sound : {"snore", "eat", "drum", "whoopee", "snore", "eat", "drum", "horn"}) {
            Play(sound);
            notes[int(Random(4))].Appear(0.9f);
            conductor->Nudge({0, 14}, 0.3f);
            for (Person& one : quiet) one.Nudge({step, 16}, 0.35f);
            step = -step;
            co_await Wait(0.38f);
        }
        Say(conductor, "It's a tango!");
    }
};
LEVEL(Level510);
