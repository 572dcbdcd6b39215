#include "game/screens/Screen.h"

// Flies up from its place as soon as it is shown, and comes down.
class Confetti : public Screen {
    PIECES(Node, scrap, 5);

    void Start() override {
        Play("konfeti");
        for (int n = 0; n < 40; n++) Throw(scrap[n % scrap.size()].Copy("flying"));
    }

    void Throw(Node& one) {
        float seconds = Random(1.2f, 2.2f);
        one.Show();
        one.angle = Random(0, 360);
        one.TurnBy(Random(-720, 720), seconds);
        one.ScaleTo(Vec2{1, -1}, seconds);
        one.JumpTo({Random(-420, 420), Random(-900, -500)}, Random(350, 800), seconds).Then([&one] { one.Destroy(); });
    }
};
SCRIPT(Confetti);
