/*
 * Throws the potato by way of two posts, first foot and then top, and wins if a boy stands at
 * each. Post enters a boy in catchers, where index 0 is foot, 1 is top and null means nobody.
 * Throw goes through them in that order, turns to Miss at the first gap, and otherwise passes
 * Serve to Win.
 */
#include "game/levels/framework/Level.h"

// Whoever catches a hot potato throws it on: one of the page boys at the foot of the stairs, and one upstairs.
class Level499 : public LevelBase {
    PIECE(Node, potato, fork, foot, top);
    PIECE(Person, cook, guest);
    PIECES(Person, boys, 2);
    Person* catchers[2] = {};

    void Start() override {
        WhenTapped(Pieces{cook, potato}, [this] { Throw(); });
        WhenBrought(potato, boys, [this] { Throw(); });
        WhenBrought(boys, Pieces{foot, top}, [this](Person& boy, int place) { Post(boy, place); });
    }

    void Post(Person& boy, int place) {
        // A taken post keeps its boy, and the new one is refused before anything changes.
        if (catchers[place]) return Refuse(boy, *catchers[place], "Snap!");
        catchers[place] = &boy;
        Play("steps");
        boy.SeatOn(place ? top : foot);
        boy.SetPose("hold");
        Say(boy, "Ready! Chuck it!");
    }

    Routine Throw() {
        // Held through Miss as well, until the potato is home again.
        Lock lock(cook, potato, boys[0], boys[1]);
        Play("swish");
        cook->Nudge({-20, 0});
        for (int place : {0, 1}) {
            co_await potato->MoveTo(place ? top : foot, 0.7f, Ease::Linear);
            if (!catchers[place]) {
                co_await Miss(place);
                co_return;
            }
            Play("ouch");
            catchers[place]->SetFace("astonished-face", 1);
            catchers[place]->Nudge({0, 40}, 0.4f);
            Say(*catchers[place], "Ouch!");
        }
        Win(Serve());
    }

    Routine Miss(int place) {
        if (place) Say(guest, "There's nobody up here to catch it!");
        else Say(cook, "There's nobody there to catch it!");
        // Hops down by 140 until it's more than about 60 below foot. With foot at 0 and the potato
        // at 300 it lands at 160, 20 and -120; from foot itself one hop is enough.
        while (potato->position.y > foot->position.y - 60) {
            co_await potato->JumpTo(potato->position - Vec2{0, 140}, 60, 0.4f);
            Play("bounce");
        }
        co_await potato->GoHome();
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
