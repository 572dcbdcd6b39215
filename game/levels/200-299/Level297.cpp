/*
 * Tapping the button wins through Wake: the horn stops, the bubbles and the dream go, and a second
 * later the rockets fire and the wheel turns. Tapping the dream itself only changes its scene
 * between beach and meadow.
 */
#include "game/levels/framework/Level.h"

// The dream is a window that has popped up, and those have a little x.
class Level297 : public LevelBase {
    PIECE(Node, btn, dream, beach, meadow, wheel);
    PIECE(Person, pilot);
    PIECES(Node, rockets, 2);
    PIECES(Node, bubbles, 2);
    Sound horn;

    void Start() override {
        horn = Repeat("horn", 10);
        WhenTapped(btn, [this] { Win(Wake()); });
        WhenTapped(dream, [this] { NextDream(); });
    }

    void NextDream() {
        Play("plop");
        // Read once before either scene changes, so that exactly one of them is shown afterwards.
        bool atBeach = beach->IsShown();
        beach->SetShown(!atBeach);
        meadow->SetShown(atBeach);
    }

    Routine Wake() {
        Play("switch");
        horn.Stop();
        for (Node& bubble : bubbles) bubble.Hide();
        dream->Vanish(0.15f);
        pilot->SetFace("astonished-face");
        pilot->SetPose("carry");
        co_await Wait(1);
        Play("rocket");
        wheel->TurnBy(-120, 0.6f);
        for (int i = 0; i < rockets.size(); i++) rockets[i].MoveBy({i == 0 ? -400.f : 400.f, 60}, 1);
    }
};
LEVEL(Level297);
