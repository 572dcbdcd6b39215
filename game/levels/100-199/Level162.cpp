/*
 * Frees each bush only after the gnome with the same number has gone. Tapped gnomes Slip()
 * outwards, while tapped bushes just Cling() as long as their dragging is off. When a gnome meets
 * a side, LoseGnome() switches dragging on for its bush; when a bush meets one, LoseBush() counts
 * it, and the last one starts Kiss().
 */
#include "game/levels/framework/Level.h"

// The gnomes are little boys, and the bushes their mothers: they run after them. The tree stays.
class Level162 : public LevelBase {
    PIECES(Node, gnomes, 2);
    PIECES(Node, bushes, 2);
    PIECES(Node, sides, 2);
    PIECES(Person, couple, 2);
    PIECE(Node, heart, tree);
    int bushesOut = 0;

    void Start() override {
        Play("laugh");
        for (int i = 0; i < bushes.size(); i++) {
            SetDraggable(bushes[i], false);
            WhenTapped(bushes[i], [this, i] { bushes[i].Need<Drag>().IsOn() ? Slip(bushes[i]) : Cling(i); });
            WhenTapped(gnomes[i], [this, i] { Slip(gnomes[i]); });
            for (Node& side : sides) {
                WhenMeet(gnomes[i], side, [this, i] { LoseGnome(i); });
                WhenMeet(bushes[i], side, [this, i] { LoseBush(i); });
            }
        }
    }

    void Cling(int bush) {
        bushes[bush].Nudge({0, 40}, 0.8f);
        Say(bushes[bush], "I'm a bush! And I'm not leaving without my boy.");
    }

    // The exact middle counts as right. In Slip() a piece at -100 goes to -170, one at 100 to 170.
    static float Outwards(const Node& piece) { return piece.position.x < 0 ? -1 : 1; }

    void Slip(Node& piece) {
        Play("steps");
        piece.MoveBy({70 * Outwards(piece), 0}, 0.3f);
    }

    Routine Leave(Node& piece) {
        // Untouchable first, so that no tap interferes while it runs out.
        piece.SetTouchable(false);
        Play("steps");
        co_await piece.MoveBy({300 * Outwards(piece), 0}, 1);
        piece.Hide();
    }

    void LoseGnome(int gnome) {
        Leave(gnomes[gnome]);
        SetDraggable(bushes[gnome], true);
        Say(bushes[gnome], "Wait for Mummy!");
        bushes[gnome].MoveBy({0, 50}, 0.3f);
        bushes[gnome].StartPlaying("shake", 5, 0.3f);
    }

    void LoseBush(int bush) {
        Leave(bushes[bush]);
        // Leave() isn't awaited, so the win doesn't wait until the last bush is out of sight.
        if (++bushesOut == bushes.size()) Win(Kiss());
    }

    Routine Kiss() {
        for (int kisses = 0; kisses < 3; kisses++) {
            Play("kiss");
            couple[0].Nudge({20, 0});
            couple[1].Nudge({-20, 0});
            heart->Appear(0.6f);
            co_await Wait(1);
        }
        tree->Shake(8);
        Say(tree, "Ahem! Home by ten!");
    }
};
LEVEL(Level162);
