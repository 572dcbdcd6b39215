/*
 * Step turns four birds on a flat ellipse, at whatever speed the other methods last set. Rush and
 * Cool change it for a few seconds. Bringing the birds or the pilot to the helicopter wins with
 * TakeOff, which makes the birds the rotor and raises the speed twice. With the umbrella, Hop gets
 * the helicopter up only for a moment.
 */
#include "game/levels/framework/Level.h"

// What is spinning are the birds round his head. They make a fine rotor.
class Level454 : public LevelBase {
    PIECE(Node, helicopter, pole, birds, umbrella, broom, ice, cockpit);
    PIECE(Person, pilot);
    PIECES(Node, flock, 4);
    static constexpr float usual = 140, slow = 50, fast = 420;       // degrees a second
    static constexpr Vec2 orbit{118, 32};
    float speed = usual, turn = 0;

    void Start() override {
        WhenBrought(Pieces{birds, pilot}, helicopter, [this] { Win(TakeOff()); });
        WhenBrought(umbrella, helicopter, [this] { Hop(); });
        WhenBrought(ice, pilot, [this] { Cool(); });
        WhenBrought(broom, birds, [this] { Rush("Not so fast! I'm taking off!"); });
        WhenTapped(pilot, [this] { Rush("Which of you three was that?"); });
    }

    void Step() override {
        turn += speed * FrameSeconds();
        for (int i = 0; i < flock.size(); i++) {
            // The birds keep 90 degrees apart: at turn 0, bird 0 is at (118, 0) and bird 1 at (0,
            // 32). At the usual 140 a lap takes about 2.6 seconds.
            Vec2 way = Turned({1, 0}, turn + 90 * float(i));
            flock[i].position = {orbit.x * way.x, orbit.y * way.y};
            flock[i].scale.x = way.y > 0 ? 1.f : -1.f;               // they look where they fly
        }
    }

    void Rush(const char* words) {
        speed = fast;
        Say(pilot, words);
        // Without the check, a timer left from before the win would slow the rotor during TakeOff.
        After(2, [this] { if (!IsOver()) speed = usual; });
    }

    void Cool() {
        SendHome(ice);
        speed = slow;
        pilot->SetFace("relieved-face", 2);
        Say(pilot, "Aah!");
        flock[0].Shake(6, 1.5f);
        After(3, [this] { if (!IsOver()) speed = usual; });
    }

    Routine Hop() {
        Lock lock(umbrella);
        umbrella->MoveTo(pole, 0.2f);
        Play("wind");
        co_await helicopter->MoveBy({0, 40}, 0.5f);
        Play("pop");
        umbrella->ScaleTo(Vec2{1, -1}, 0.2f);
        co_await helicopter->GoHome();
        Say(pilot, "Nearly!");
        co_await Wait(0.6f);
        umbrella->ScaleTo(Vec2{1, 1}, 0.2f);
        co_await umbrella->GoHome();
    }

    Routine TakeOff() {
        birds->SetParent(helicopter);
        birds->MoveTo(pole, 0.4f);
        Play("bird");
        pilot->SetFace("star-struck");
        speed = fast;
        co_await Wait(0.6f);
        speed = 2 * fast;
        Play("jump");
        pilot->ScaleTo(0.4f, 0.5f);
        // The goal is given in the level node's coordinates, so he joins the helicopter only after
        // landing.
        co_await pilot->JumpTo(cockpit->PlaceIn(GetNode()), 120, 0.5f);
        pilot->SetParent(helicopter);
        pilot->ToBack();
        Repeat("bird", 0.5f);
        helicopter->TurnTo(-8, 0.5f);
        co_await helicopter->MoveBy({60, 130}, 1.5f);
        Say(pilot, "Tweet!");
    }
};
LEVEL(Level454);
