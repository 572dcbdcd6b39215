/*
 * The lift goes up and down until the man is tapped, at whatever height it is. Train moves it in a
 * loop, and Rest takes it over for the last push to the top.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

// The lift is a weightlifter's, and he's seen when it's up.
class Level310 : public LevelBase {
    PIECE(Node, lift, top, lady);
    PIECE(Person, man);
    PIECES(Node, arms, 2);
    PIECES(Node, shoulders, 2);
    PIECES(Node, corners, 2);
    static constexpr float oneWay = 5;

    void Start() override {
        for (int i = 0; i < arms.size(); i++) {
            // Each arm is a line from a shoulder to a corner, so it's tied to two nodes and needs
            // no tween of its own.
            Line& arm = arms[i].Need<Line>();
            arm.startTarget = &shoulders[i];
            arm.endTarget = &corners[i];
        }
        WhenTapped(man, [this] { Win(Rest()); });
        Train();
    }

    Routine Train() {
        while (!IsOver()) {
            co_await lift->MoveTo(top, oneWay, Ease::InOutQuad);
            // Asked again, since the tap may come during the way up.
            if (!IsOver()) co_await lift->MoveTo(lift->Home(), oneWay, Ease::InOutQuad);
        }
    }

    Routine Rest() {
        // Train's tween may still be running, and two moves would pull at the same lift.
        lift->KillTweens();
        co_await lift->MoveTo(top, Speed{900});
        man->SetFace("grinning-face-with-sweat");
        Say(man, "Ninety-nine ... a hundred!");
        lady->Shake(12, 1);
    }
};
LEVEL(Level310);
