/*
 * Both lids have to be up at the same moment for WakeUp to win. Until then, Step gives each lid a
 * sound as it opens or closes, and letting go of a lid that is open makes the nose comment on the
 * view.
 */
#include "game/levels/framework/Level.h"

// We look out of his own head: the snorer is himself, and the fringes are his lashes.
class Level298 : public LevelBase {
    PIECES(Node, lids, 2);
    PIECE(Node, sockets, nose, zzz, yeti);
    static constexpr float open = 150;               // how far a lid has to be pulled up
    bool isUp[2] = {};
    bool hasPeeped = false;
    Sound snoring;

    void Start() override {
        snoring = Repeat("snore", 2.5f);
        WhenTapped(zzz, [this] { Pop(); });
        When([this] { return IsOpen(lids[0]) && IsOpen(lids[1]); }, [this] { WakeUp(); });
        WhenDropped(lids, [&](Node& lid) { if (IsOpen(lid)) Peep(); });
    }

    // Measured from the lid's home and strictly greater: with a home at 100, it is still shut at
    // 250 and open at 251.
    static bool IsOpen(const Node& lid) { return lid.position.y - lid.Home().y > open; }

    void Peep() {
        // The exchange sets the flag and returns its old value, so the snow is mentioned on the
        // first peep only.
        Say(nose, std::exchange(hasPeeped, true) ? "I can only ever see it with one eye!" : "Something white. That must be snow.");
    }

    void Pop() {
        Play("pop");
        zzz->PopIn();
    }

    void Step() override {
        for (int i = 0; i < lids.size(); i++) {
            bool isOpen = IsOpen(lids[i]);
            // Stores the new state and compares the old one with it, so a lid sounds once per
            // change and not on every step.
            if (std::exchange(isUp[i], isOpen) != isOpen) Play(isOpen ? "pop" : "plop");
        }
    }

    void WakeUp() {
        Win(3);
        snoring.Stop();
        Play("yawn");
        zzz->Hide();
        for (Node& lid : lids) lid.FadeOut(0.3f);
        sockets->FadeOut(0.6f);
        nose->FadeOut(0.6f);
        After(1, [this] { Say(yeti, "Er ... good morning."); });
    }
};
LEVEL(Level298);
