#include "game/levels/framework/Level.h"

// Two whoopee cushions throw him back into the plane. He only falls once the first one lies there.
class Level564 : public LevelBase {
    PIECE(Node, faller, shadow, plane, more, sausages, note, lap);
    PIECE(Person, man, pilot);
    PIECES(Person, pupils, 2);
    PIECES(Node, cushions, 2);
    PIECES(Node, places, 2);             // on the ground, where he comes down first and next
    static constexpr float fall = 7, flight = 3, height = 250;
    bool falling = false, laid[2] = {};
    int next = 0;                        // where he's falling to

    void Start() override {
        for (Node& cushion : cushions) {
            WhenTapped(cushion, [&, this] { Toot(cushion); });
            WhenReleased(cushion, [&, this] { if (cushion.scale.x > 1) Toot(cushion); });
            WhenBrought(cushion, places, [&, this](int place) { Lay(cushion, place); });
            WhenBrought(cushion, man, [&, this] { Lay(cushion, next); });
        }
        WhenDropped(sausages, [this] { Pull(); });
    }

    void Toot(Node& cushion) {
        Play("whoopee");
        cushion.Punch(0.25f);
        cushion.ScaleTo(1, 0.2f);
        pilot->SetFace("face-with-tears-of-joy", 1.5f);
        Say(pilot, "Hee hee hee!");
    }

    void Pull() {
        Play("pop");
        more->IsShown() ? note->Appear(2) : more->Show();
    }

    // There's room for one under him. The other hops to where he comes down next.
    void Lay(Node& cushion, int place) {
        if (laid[place]) place = 1 - place;
        laid[place] = true;
        Play("snap");
        cushion.SeatOn(places[place]);
        if (!std::exchange(falling, true)) Fall();
    }

    Vec2 Above(int place) const { return places[place].position + Vec2{0, 130}; }

    Routine Fall() {
        Play("fall");
        co_await faller->MoveTo(Above(0), fall, Ease::Linear);
        if (!laid[0]) co_return Res(Land());
        next = 1;
        Toot(places[0]);
        shadow->MoveTo(places[1], 0.5f);
        co_await faller->JumpTo(Above(1), height, flight);
        laid[1] ? Win(FlyUp()) : Res(Land());
    }

    Routine Land() {
        Play("hit");
        man->SetFace("face-with-spiral-eyes");
        man->SetPose("sit");
        co_await Wait(0.6f);
        Play("bell");
        Say(pupils[0], "Break!");
        Say(pilot, "Encore! Encore!");
    }

    Routine FlyUp() {
        Toot(places[1]);
        shadow->Hide();
        plane->ToFront();
        for (Node& string : Pieces{sausages, more}) string.Vanish();
        co_await faller->JumpTo(lap->position, height, 1);
        Play("ouch");
        man->SetFace("grinning-face");
        pilot->SetFace("astonished-face");
        for (Person& pupil : pupils) Say(pupil, "Not me! Ask him!");
    }
};
LEVEL(Level564);
