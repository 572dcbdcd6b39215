#include "game/levels/framework/Level.h"

#include <algorithm>

// It's the only shade in town, so whoever is put there stays, and a hat has room for five.
class Level750 : public LevelBase {
    PIECES(Person, bandits, 5);
    PIECES(Node, spots, 5);
    PIECE(Node, hat, chain, shadow, dust, drink, top);
    PIECE(Person, sheriff);
    int inside = 0;

    void Start() override {
        WhenBrought(bandits, shadow, [&, this](Person& bandit) { Cool(bandit); });
        for (Node& part : Pieces(hat, chain)) {
            WhenTapped(part, [this] { Drop(); });
            WhenSwiped(part, [this] { Drop(); });
        }
    }

    void Cool(Person& bandit) {
        bandit.SeatOn(spots[inside++]);
        bandit.SetFace("relieved-face");
        Say(bandit, "Aaah!");
    }

    void Drop() {
        if (inside == bandits.size()) Win(Arrest());
        else if (inside == 0) Flop("Nobody in.");
        else if (IsFirstSlip()) Flop("Wait! There's room for all five!");
        else Res(Escape());
    }

    Routine Fall() {
        Play("fall");
        hat->ToFront();
        co_await hat->MoveTo(top, 0.3f, Ease::InQuad);
        Play("hit");
        dust->Appear(0.8f);
    }

    Routine Flop(std::string comment) {
        Lock lock(hat, chain);
        co_await Fall();
        co_await Wait(0.5f);
        Say(sheriff, comment);
        co_await hat->GoHome();
    }

    Routine Escape() {
        co_await Fall();
        Say(*std::ranges::find_if(bandits, [this](Person& bandit) { return !bandit.Meets(shadow); }), "Are you in there?");
        co_await Wait(1);
        co_await hat->GoHome();
        Play("laugh");
        for (Person& bandit : bandits) {
            bandit.SetPose("run");
            bandit.MoveBy({bandit.position.x < 0 ? -500.f : 500.f, 0}, 1.2f, Ease::InQuad);
        }
        co_await Wait(1);
    }

    Routine Arrest() {
        co_await Wait(0.3f);
        co_await Fall();
        for (Person& bandit : bandits) bandit.Hide();
        Say(hat, "Who's turned off the sun?");
        co_await Wait(2);
        sheriff->ToFront();
        sheriff->SetPose("sit");
        sheriff->SetFace("relieved-face");
        co_await sheriff->JumpTo(hat->position + Vec2{0, 190}, 160, 0.7f);
        co_await drink->PopIn();
        co_await Wait(1);
    }
};
LEVEL(Level750);
