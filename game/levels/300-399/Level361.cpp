/*
 * A swiped sock goes to the nail with its own number, and a second after the eighth Clatter wins,
 * while a tap just nudges the sock.
 */
#include "game/levels/framework/Level.h"

// The reindeer tiptoe in the family's stockings.
class Level361 : public LevelBase {
    PIECES(Node, socks, 8);
    PIECES(Node, nails, 8);
    PIECES(Node, reindeer, 2);
    PIECE(Person, girl);
    int count = 0;

    void Start() override {
        WhenSwiped(socks, [this](int i) { TakeOff(i); });
        WhenTapped(socks, [this](Node& sock) {
            Play("swish");
            sock.Nudge({0, -20});
        });
    }

    void TakeOff(int sock) {
        Play("swish");
        // Each sock may count once: swiped twice, it would bring the count to eight with another
        // still on its foot.
        socks[sock].SetTouchable(false);
        socks[sock].ScaleTo(0.7f, 0.5f);
        socks[sock].MoveTo(nails[sock], 0.5f);
        After(0.4f, [this] { Play("knock"); });
        // The last sock needs 0.5 seconds to its nail, so it hangs there before the clatter.
        if (++count == socks.size()) After(1, [this] { Clatter(); });
    }

    void Clatter() {
        Win(2.5f);
        Play("horse");
        for (Node& one : reindeer) one.Nudge({0, 50}, 1);
        girl->SetFace("star-struck");
        Say(girl, "I can hear them!");
    }
};
LEVEL(Level361);
