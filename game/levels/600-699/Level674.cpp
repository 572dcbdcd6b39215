/*
 * Rattle keeps the room hopping until the game is over, while the sweet is traded for the boy's
 * dummy and the dummy is brought to the tail to win. Swap brings the dummy into play, and worn
 * being hidden shows that the trade is done. Calm then quiets the snake.
 */
#include "game/levels/framework/Level.h"

// A dummy keeps a rattle quiet, too, and the boy gives his away for a sweet.
class Level674 : public LevelBase {
    PIECE(Node, room, snake, tail, noise, cradle, baby, boy, worn, mouth, dummy, tray, sweet, tip);
    PICTURE(peeping, smiling);
    static constexpr float pause = 1.2f, hop = 35;

    void Start() override {
        Play("snake");
        Rattle();
        WhenHeld(tail, 0.3f, [this] { Say(snake, "Oh, thank you! Can you stay until eleven?"); });
        WhenReleased(tail, [this] { Say(snake, "I'm so nervous!"); });
        WhenTapped(worn, [this] { Squeak(); });
        WhenBrought(sweet, boy, [this] { if (worn->IsShown()) Swap(); });
        WhenBrought(dummy, tail, [this] { Win(Calm()); });
    }

    Routine Rattle() {
        while (!IsOver()) {
            co_await Wait(pause);
            // The level may have ended during the wait, so that is asked again. While one of these
            // pieces is held, the loop goes back to waiting and the room stays still.
            if (IsOver() || tail->IsHeld() || sweet->IsHeld() || dummy->IsHeld()) continue;
            noise->Appear(0.8f);
            tail->Shake(12, 0.55f);
            co_await room->Nudge({0, hop}, 0.8f);
        }
    }

    void Squeak() {
        Play("mouse");
        worn->Punch(0.3f);
        baby->SetPicture(peeping, 1.5f);
    }

    Routine Swap() {
        Lock lock(dummy);
        Play("squirt");
        worn->Hide();
        dummy->Show();
        Give(sweet, boy, mouth);
        co_await dummy->JumpTo(tray->position, 120, 0.7f);
        // The tray becomes the dummy's home, so it returns there and not to where it first was.
        dummy->SetHome(dummy->position);
        sweet->ScaleTo(0.6f, 0.3f);
        Say(boy, "Mmm!");
    }

    // Who has come for it himself takes it home.
    void Give(Node& piece, Node& whom, Node& where) {
        SetDraggable(piece, false);
        // The new parent comes before the move, because the target is where's own position and has
        // to be meant relative to whom.
        piece.SetParent(whom);
        piece.MoveTo(where.position, 0.3f);
    }

    Routine Calm() {
        Play("pop");
        Give(dummy, tail, tip);
        co_await Wait(0.4f);
        Say(tail, "Mmph. Mmph.");
        co_await Wait(1);
        snake->SetMood("happy");
        baby->SetPicture(smiling);
        cradle->StartPlaying("sway", 6, 1.6f);
        co_await Wait(1);
    }
};
LEVEL(Level674);
