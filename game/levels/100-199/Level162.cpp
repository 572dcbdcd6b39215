#include "game/levels/framework/Level.h"

// The gnomes are her little brothers, and the bushes their mothers: they run after them.
class Level162 : public LevelBase {
    PIECES(Node, gnomes, 2);
    PIECES(Node, bushes, 2);
    PIECES(Node, shoes, 2);
    PIECES(Node, sides, 2);
    PIECES(Person, couple, 2);
    PIECE(Node, heart);
    int bushesOut = 0;

    void Start() override {
        Play("laugh");
        for (int side = 0; side < sides.size(); side++) {
            SetDraggable(bushes[side], false);
            WhenTapped(bushes[side], [this, side] { if (!bushes[side].Need<Drag>().IsOn()) Cling(side); });
            WhenMeet(gnomes[side], sides[side], [this, side] { LoseGnome(side); });
            WhenMeet(bushes[side], sides[side], [this, side] { LoseBush(side); });
        }
    }

    void Cling(int side) {
        bushes[side].Nudge({0, 40}, 0.8f);
        shoes[side].Appear(0.8f);
        Say(gnomes[side], "Shhh!");
    }

    Routine Leave(Node& piece, int side) {
        piece.SetTouchable(false);
        Play("steps");
        co_await piece.MoveBy({side == 0 ? -300.f : 300.f, 0}, 1);
        piece.Hide();
    }

    void LoseGnome(int side) {
        Leave(gnomes[side], side);
        SetDraggable(bushes[side], true);
        shoes[side].Show();
        bushes[side].MoveBy({0, 50}, 0.3f);
        bushes[side].StartPlaying("shake", 5, 0.3f);
    }

    void LoseBush(int side) {
        Leave(bushes[side], side);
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
    }
};
LEVEL(Level162);
