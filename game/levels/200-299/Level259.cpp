/*
 * Waits for a shot by tap, and judges it by where the goat is at that moment. The goat can be
 * carried to the stand or lured there by a snack, and both ways end on the same seat. Shoot() then
 * picks Hit() or Miss(), and a miss puts the arrow back for another try.
 */
#include "game/levels/framework/Level.h"

// The target is in the goat, so the goat goes on to the stand. For a pizza she jumps there herself.
class Level259 : public LevelBase {
    PIECE(Node, bow, arrow, goat, stand, seat, shoot, rings);
    PIECE(Person, boy);
    PIECES(Node, snacks, 2);
    static constexpr float arrowSpeed = 300;

    void Start() override {
        for (Node& own : Pieces{bow, arrow}) own.SetParent(boy);         // who may stoop to aim
        WhenTapped(Pieces{shoot, bow, boy}, [this] { Shoot(); });
        WhenBrought(goat, stand, [this] {
            Play("snap");
            goat->MoveTo(seat, 0.2f);
        });
        WhenBrought(snacks, stand, [this](Node& snack) { Eat(snack); });
    }

    void Shoot() {
        Play("swish");
        // The arrow hangs on the boy, so its own position is relative to him. Place() is what can
        // be compared with the goat.
        Vec2 away = goat->position - arrow->Place();
        // For a goat 200 high, a height difference of 99 is a hit and 100 is a miss. A goat to the
        // left of the arrow is out of sight.
        bool inSight = away.x > 0 && std::abs(away.y) < goat->size.y / 2;
        if (inSight || goat->Meets(stand)) Win(Hit());
        else Miss();
    }

    Routine Eat(Node& snack) {
        // Held until the routine ends, so it outlasts the jump.
        Lock lock(shoot, boy);
        Play("eat");
        snack.Vanish();
        co_await goat->JumpTo(seat->position, 80, 0.5f);
    }

    Routine Miss() {
        Lock lock(shoot, boy);
        Vec2 start = arrow->position;
        co_await arrow->MoveBy({1200, 200}, 1);
        Say(boy, "I can only shoot straight ahead!");
        arrow->position = start;
        arrow->PopIn();
    }

    Routine Hit() {
        arrow->SetParent(GetNode());
        rings->Show();
        Vec2 way = rings->Place() - arrow->position;
        // Stops half the arrow's width short of the rings. With 500 to go and an arrow 100 wide
        // the factor is 0.9, so it flies 450 in 1.5 seconds.
        co_await arrow->MoveTo(arrow->position + way * (1 - arrow->size.x / 2 / Length(way)), Speed{arrowSpeed});
        Play("plop");
        boy->SetFace("star-struck");
        Say(goat, "Hee hee! Where's my cup?");
    }
};
LEVEL(Level259);
