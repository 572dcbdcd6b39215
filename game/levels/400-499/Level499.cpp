#include "game/levels/framework/Level.h"

// Whoever catches a hot potato throws it on: one page boy at the foot of the stairs, one at the top.
class Level499 : public LevelBase {
    PIECE(Node, potato, fork, door);
    PIECES(Node, posts, 2);                      // the foot of the stairs, and the top
    PIECE(Person, cook, guest);
    PIECES(Person, boys, 2);
    Person* at[2] = {};

    void Start() override {
        WhenTapped(Pieces{cook, potato}, [this] { Throw(); });
        WhenBrought(potato, boys, [this](Person& boy) { PassRound(boy); });
        for (Person& boy : boys)
            for (int post : {0, 1}) WhenBrought(boy, posts[post], [&boy, post, this] { Post(boy, post); });
    }

    bool IsReady() const { return at[0] && at[1]; }

    void Post(Person& boy, int post) {
        if (at[post]) return Refuse(boy, *at[post], "Snap!");
        Play("snap");
        at[post] = &boy;
        boy.SeatOn(posts[post]);
        boy.SetPose("hold");
        if (!potato->IsLocked() && IsReady()) Throw();
    }

    Routine Throw() {
        Lock lock(cook, potato);
        co_await Wait(0.4f);
        Play("swish");
        cook->Nudge({-20, 0});
        if (at[0]) co_await Catch(*at[0]);
        if (IsReady()) {
            co_await Catch(*at[1]);
            co_return Win(Serve());
        }
        Tween flight = at[0] ? FlyUp() : FlyOut();
        co_await flight;
        potato->Hide();
        potato->position = potato->Home();
        co_await Wait(1);
        potato->PopIn();
        if (IsReady()) Throw();
    }

    Routine Catch(Person& boy) {
        co_await potato->MoveTo(boy, 0.7f, Ease::Linear);
        Play("ouch");
        boy.SetFace("astonished-face", 1);
        boy.Nudge({0, 40}, 0.4f);
        Say(boy, "Ouch!");
    }

    // Nobody keeps it, wherever he is.
    Routine PassRound(Person& first) {
        Lock lock(cook, potato);
        co_await Catch(first);
        co_await Catch(&first == &boys[0] ? boys[1] : boys[0]);
        co_await potato->GoHome();
        Say(cook, "They can't hold on to anything! But how they throw!");
        if (IsReady()) Throw();
    }

    Tween FlyUp() { return potato->MoveYTo(900, 0.9f, Ease::Linear); }

    // They duck without looking up from their cards.
    Tween FlyOut() {
        for (Person& boy : boys) boy.Nudge({0, -40}, 0.8f);
        After(0.8f, [this] { Say(door, "Ouch! ... Ouch! ... Ouch!"); });
        return potato->MoveXTo(-700, 1.2f, Ease::Linear);
    }

    Routine Serve() {
        co_await potato->MoveTo(fork, 0.7f, Ease::Linear);
        Play("plop");
        guest->SetFace("face-savoring-food");
        Say(guest, "Still hot! Bravo!");
        cook->SetPose("cheer");
    }
};
LEVEL(Level499);
