/*
 * A swipe on the star wins and opens the flap, and the soldiers drop out of it and run off one by
 * one.
 */
#include "game/levels/framework/Level.h"

// The star is the bolt of the flap in the wooden horse's belly.
class Level182 : public LevelBase {
    PIECE(Node, star, flap, horse);
    PIECE(Person, guard);
    PIECES(Person, soldiers, 3);
    PICTURE(relieved);

    void Start() override {
        WhenSwiped(star, [this] { Win(Open()); });
    }

    Routine Open() {
        Play("swish");
        star->MoveBy({110, 30}, 0.2f);
        // The negative scale turns the flap over its own origin, so it ends up hanging the other
        // way.
        co_await flap->ScaleTo(Vec2{1, -0.8f}, 0.4f);
        horse->SetPicture(relieved);
        guard->SetFace("astonished-face");
        for (Person& soldier : soldiers) {
            Play("plop");
            soldier.Show();
            soldier.JumpTo({soldier.position.x, -430}, 60, 0.5f).Then([&soldier] { soldier.MoveBy({-900, 0}, 1.2f, Ease::InQuad); });
            // The next soldier starts after 0.4 s, while this one is still in his jump of 0.5 s.
            co_await Wait(0.4f);
        }
    }
};
LEVEL(Level182);
