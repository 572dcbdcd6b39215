#include "game/levels/framework/Level.h"

// The shell she stands on makes a perfect screen.
class Level284 : public LevelBase {
    PIECE(Node, shellFlat, shellUpright, glare);
    PIECE(Person, lady);
    PIECES(Node, flashes, 4);
    static constexpr Vec2 dir{-0.72f, -0.69f};
    int count = 0;

    void Start() override {
        WhenSwiped(shellFlat, "up", [this] { RaiseShell(); });
        for (Node& flash : flashes) {
            WhenMeet(flash, shellUpright, [this, &flash] { Bounce(flash); });
            WhenMeet(flash, lady, [this, &flash] { Res(Flare(flash)); });
        }
        After(reading, [this] { if (!shellUpright->IsShown()) Fly(Speed{100}); });
    }

    void Fly(Speed speed) {
        for (Node& flash : flashes) flash.MoveTo(flash.position + dir * 5000, speed);
    }

    void RaiseShell() {
        Play("roll");
        shellFlat->Hide();
        shellUpright->PopIn(0.5f);
        Fly(Speed{250});
    }

    Routine Flare(Node& flash) {
        Play("camera");
        flash.Hide();
        glare->SetPlace(flash.Place());
        co_await glare->PopIn();
        co_await glare->FadeOut(0.3f);
    }

    void Bounce(Node& flash) {
        Flare(flash);
        if (++count < flashes.size()) return;
        Win(2);
        lady->SetFace("relieved-face");
        Say(lady, "Has anybody got a hairdryer?");
    }
};
LEVEL(Level284);
