#include "game/levels/framework/Level.h"

// The belt is a snake, and it has had lunch. Open the buckle and pull the mice out of its mouth, one after the other.
class Level940 : public LevelBase {
    PIECE(Node, buckle, head, headOut, headOn);
    PIECE(Person, woman);
    PIECES(Node, bumps, 5);
    PIECES(Node, mice, 5);
    PIECES(Node, places, 5);
    static constexpr float enough = 80;      // of a pull
    int out = 0;

    void Start() override {
        WhenTapped(buckle, [this] { Open(); });
    }

    Routine Open() {
        Play("snap");
        buckle->Hide();
        head->Show();
        co_await head->SeatOn(headOut, 0.34f);
        mice[0].PopIn(0.2f);
    }

    void Step() override {
        if (out == mice.size()) return;
        Node& mouse = mice[out];
        if (mouse.IsHeld() && mouse.FromHome() >= enough) PullOut(mouse, places[out]);
    }

    Routine PullOut(Node& mouse, const Node& place) {
        Play("plop");
        bumps[out++].Vanish();
        mouse.SetTouchable(false);
        if (out < mice.size()) mice[out].PopIn(0.2f);
        co_await mouse.JumpTo(place.position, 200, 0.62f);
        if (&mouse == &mice[4]) Close();
    }

    // Slim as ever, it bites its own tail, and its lunch walks off.
    Routine Close() {
        co_await head->SeatOn(headOn, 0.5f);
        Win(1.7f);
        Play("snap");
        head->ReplaceWith(buckle);
        woman->SetFace("grinning-face-with-smiling-eyes");
        for (Node& mouse : mice) mouse.MoveBy({900, 0}, 2.4f, Ease::InQuad);
    }
};
LEVEL(Level940);
