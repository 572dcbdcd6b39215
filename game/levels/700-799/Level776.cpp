/*
 * Drops the loose 5 off the clock and gets it to the clerk. Pressing it or tapping one of the
 * figures runs Drop, and only at the end of that can it be dragged. Brought to the clerk it goes
 * straight to Serve; brought to somebody on the bench it goes through Wave, which ends in Serve
 * too.
 */
#include "game/levels/framework/Level.h"

// Nobody on the bench has the 5. The clock has, and it is loose.
class Level776 : public LevelBase {
    PIECE(Node, five, floor, drawer);
    PIECES(Node, figures, 11);
    PIECE(Person, clerk);
    PIECES(Person, people, 3);
    bool fallen = false;

    void Start() override {
        SetDraggable(five, false);
        WhenPressed(five, [this] { Drop(); });
        WhenTapped(figures, [this] { Drop(); });
        WhenBrought(five, clerk, [this] { Win(Serve()); });
        WhenBrought(five, people, [this](Person& person) { Win(Wave(person)); });
        WhenBrought(people, five, [this](Person& person) {
            if (fallen) Win(Wave(person));
            else Refuse(person, clerk, "Do sit down! Though that's the one I want.");
        });
        WhenBrought(people, clerk, [this](Person& person) { Refuse(person, clerk, "I said five!"); });
    }

    Routine Drop() {
        // exchange sets fallen and returns what it was, so a second tap, even in mid-fall, ends
        // here.
        if (std::exchange(fallen, true)) co_return;
        Lock lock(five);
        Play("snap");
        co_await five->MoveTo(floor, 0.7f, Ease::InQuad);
        Play("bounce");
        SetDraggable(five, true);
        Say(people[0], "Look what's fallen off!");
    }

    Routine Wave(Person& person) {
        person.GoHome();
        // Whoever it is may still be on the way back, so the 5 heads for the seat.
        co_await five->MoveTo(person.Home() + Vec2{60, 60}, 0.2f);
        Say(person, "Here! Five! I've got it!");
        co_await Wait(1.5f);
        co_await Serve();
    }

    Routine Serve() {
        co_await five->MoveTo(drawer, 0.4f);
        Play("hammer");
        clerk->SetFace("beaming-face-with-smiling-eyes");
        Say(clerk, "Number five! At last!");
        co_await Wait(1.8f);
        five->Vanish();
        Say(clerk, "Number six, please!");
        people[0].SetPose("walk");
        Play("bird");
        co_await people[0].MoveBy({30, 70}, 2, Ease::Linear);
    }
};
LEVEL(Level776);
