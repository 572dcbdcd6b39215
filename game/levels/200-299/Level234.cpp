#include "game/levels/framework/Level.h"

// A fifth star is on its way, and the board has room for it.
class Level234 : public LevelBase {
    PIECE(Node, star, sheet, board, gap, ground, hole);
    PIECE(Person, owner);

    void Start() override {
        WhenMeet(star, sheet, [this] { Bounce(); });
        WhenMeet(star, board, [this] { Catch(); });
        WhenMeet(star, ground, [this] { Burn(); });
        Fall();
    }

    // From so far up that the question can be read meanwhile.
    void Fall() { star->MoveYTo(ground->position.y, reading + 2, Ease::InCubic); }

    void Bounce() {
        Play("bounce");
        star->KillTweens();
        star->MoveYTo(star->Home().y, 1, Ease::OutCubic).Then([this] { Fall(); });
    }

    Routine Burn() {
        Lock lock(board);
        star->KillTweens();
        Play("sizzle");
        hole->Show();
        Say(owner, "And that's the pool?");
        co_await Wait(1);
        Wrong(hole, [this] {
            hole->Hide();
            for (Node& one : Pieces{star, sheet, board}) one.position = one.Home();
            Fall();
        });
    }

    void Catch() {
        Win();
        star->KillTweens();
        Play("bell");
        star->SeatOn(gap);
        owner->SetFace("star-struck");
        owner->SetPose("cheer");
    }
};
LEVEL(Level234);
