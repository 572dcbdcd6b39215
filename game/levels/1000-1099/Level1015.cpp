/*
 * Matches socks to feet by number: fitting names the sock for a foot, and PutOn compares it with
 * the one that was dropped. A shown ring of worn marks a foot as done, and the eighth warm foot
 * starts Dance.
 */
#include "game/levels/framework/Level.h"

// The rings of wool round his feet are what's left of his socks, so each foot gets the sock that goes with its ring.
class Level1015 : public LevelBase {
    PIECES(Node, feet, 8);
    PIECES(Node, worn, 8);
    PIECES(Node, socks, 8);
    PIECE(Node, groom, octopus, frown, smile);
    PIECE(Person, bride);
    // Indexed by foot. Sock 1 serves the feet 0, 3 and 7, sock 0 the feet 1 and 4, sock 4 the feet
    // 5 and 6; the socks 3, 5, 6 and 7 fit nobody.
    static constexpr int fitting[] = {1, 0, 2, 1, 0, 4, 4, 1};
    int warm = 0;

    void Start() override {
        WhenBrought(socks, feet, [this](int sock, int foot) { PutOn(sock, foot); });
    }

    void PutOn(int sock, int foot) {
        // Sent back in any case, since the same sock may be needed for another foot.
        SendHome(socks[sock]);
        // Asked first, so a warm foot is neither counted twice nor taken for a mistake.
        if (worn[foot].IsShown()) {
            Say(octopus, "That one's warm already!");
        } else if (fitting[foot] != sock) {
            Play("squirt");
            Say(octopus, "Odd socks? At my own wedding?");
            Res();
        } else {
            Play("snap");
            feet[foot].StopPlaying();
            worn[foot].PopIn();
            if (++warm == feet.size()) Win(Dance());
        }
    }

    Routine Dance() {
        octopus->StopPlaying();
        frown->ReplaceWith(smile);
        Play("music");
        Say(octopus, "Dum, dum, da-dum!");
        for (Node& foot : feet) {
            foot.StartPlaying("bob", 14, 0.5f);
            // Starts the feet one after another, which makes the bobbing run along them as a wave.
            co_await Wait(0.12f);
        }
        bride->SetFace("smiling-face-with-heart-eyes");
        bride->SetPose("cheer");
        co_await groom->MoveBy({-50, 0}, 1.2f, Ease::InOutSine);
    }
};
LEVEL(Level1015);
