#include "game/levels/framework/Level.h"

// Whoever catches a hot potato throws it on, and one of the page boys has to be upstairs.
class Level499 : public LevelBase {
    PIECE(Node, potato, fork, stairs, top);
    PIECE(Person, cook, guest);
    PIECES(Person, boys, 2);
    Person* upstairs = nullptr;

    void Start() override {
        WhenTapped(Pieces{cook, potato}, [this] { Throw(); });
        WhenBrought(potato, boys, [this] { Throw(); });
        WhenBrought(boys, top, [this](Person& boy) { Climb(boy); });
    }

    void Climb(Person& boy) {
        if (upstairs) return Refuse(boy, *upstairs, "Snap!");
        upstairs = &boy;
        Play("steps");
        boy.SeatOn(top);
        boy.SetPose("hold");
        Say(boy, "Ready! Throw!");
    }

    // From hand to hand, wherever they are.
    Routine Throw() {
        Lock lock(cook, potato, boys[0], boys[1]);
        Play("swish");
        cook->Nudge({-20, 0});
        for (Person& boy : boys)
            if (&boy != upstairs) co_await Catch(boy);
        if (upstairs) {
            co_await Catch(*upstairs);
            co_return Win(Serve());
        }
        co_await potato->MoveTo(top, 0.7f, Ease::Linear);
        Say(guest, "There's nobody up here to catch it!");
        for (float height : {-150.f, -300.f, -450.f}) {
            co_await potato->JumpTo({stairs->position.x, height}, 60, 0.4f);
            Play("bounce");
        }
        co_await potato->GoHome();
    }

    Routine Catch(Person& boy) {
        co_await potato->MoveTo(boy, 0.7f, Ease::Linear);
        Play("ouch");
        boy.SetFace("astonished-face", 1);
        boy.Nudge({0, 40}, 0.4f);
        Say(boy, "Ouch!");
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
