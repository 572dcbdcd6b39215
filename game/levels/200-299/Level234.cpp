#include "game/levels/framework/Level.h"

// A fifth star is on its way, and the board has room for it. The ghosts only throw it up again.
class Level234 : public LevelBase {
    PIECE(Node, star, sheet, board, gap, ground, hole);
    PIECE(Person, owner, inspector);
    static constexpr float fallSeconds = 5;

    void Start() override {
        WhenMeet(star, sheet, [this] { if (!star->IsHeld()) Bounce(); });
        WhenMeet(star, board, [this] { if (!star->IsHeld()) Win(Catch()); });
        WhenBrought(star, board, [this] { Win(Catch()); });
        WhenMeet(star, ground, [this] { Res(Burn()); });
        WhenTaken(star, [this] { star->KillTweens(); });
        WhenDropped(star, [this] { star->Meets(sheet) ? Bounce() : Fall(fallSeconds); });
        Fall(reading + 2);
    }

    void Fall(float seconds) { star->MoveYTo(ground->position.y, seconds, Ease::InCubic); }

    Routine Burn() {
        Play("sizzle");
        star->Hide();
        hole->Appear(2);
        Say(owner, "Well, that's the pool dug.");
        co_await Wait(1);
    }

    void Bounce() {
        Play("bounce");
        sheet->Punch(0.2f);
        Say(owner, "Up, up! Join the other four!");
        star->MoveBy({0, 250}, 1, Ease::OutCubic).Then([this] { Fall(fallSeconds); });
    }

    // The board has come off the castle for it, and hangs there again.
    Routine Catch() {
        star->KillTweens();
        Play("bell");
        owner->SetFace("star-struck");
        owner->SetPose("cheer");
        co_await star->SeatOn(gap);
        star->SetParent(board);
        co_await board->GoHome();
        Say(inspector, "And who gave you that one?");
        co_await Wait(2);
        Say(owner, "Somebody higher up.");
    }
};
LEVEL(Level234);
