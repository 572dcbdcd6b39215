/*
 * The bale can roll out only when the photographer has left the path, and the bouquet is what
 * moves him. Catch sets clear at its very end, and until then each swipe on the bale ends in Bump.
 * While the bale moves, LateStep stretches the straw after it, so Unroll needs to move nothing but
 * the bale before the bride walks.
 */
#include "game/levels/framework/Level.h"

// Whoever catches the bouquet is the next to marry, and has other things on his mind than photos. Then the bale can roll.
class Level972 : public LevelBase {
    PIECE(Node, reveal, bale, baleEnd, bouquet, camera, ground, aside, path, door);
    PIECE(Person, photographer, bride);
    bool clear = false;

    void Start() override {
        // Bump sends the bale back to this place, however far the swipe has taken it.
        bale->SetHome(bale->position);
        WhenBrought(bouquet, camera, [this] { Catch(); });
        WhenSwiped(bale, [this] { if (clear) Unroll(); else Bump(); });
    }

    // The straw lies as far as the bale has gone.
    void LateStep() override { reveal->size.y = bale->position.y - reveal->position.y; }

    Routine Catch() {
        Play("camera");
        // It lasts to the end of the routine, and Bump reads it to tell a dizzy photographer from
        // one who hasn't caught anything yet.
        Lock lock(photographer);
        bouquet->SetParent(photographer);
        bouquet->SeatOn(camera);
        bouquet->SetTouchable(false);
        // The bouquet now goes along with the photographer, but the camera hangs on the level
        // itself and stays on the ground when he walks off.
        camera->SetParent(GetNode());
        camera->JumpTo(ground->position, 60, 0.45f);
        camera->TurnBy(-150, 0.45f);
        photographer->SetFace("face-with-spiral-eyes");
        Say(photographer, "Me? Next?");
        Teach(photographer, "tap", "Next? So who's the lucky one?");
        co_await Wait(1.4f);
        Play("steps");
        co_await photographer->MoveTo(aside, 0.9f, Ease::InOutSine);
        photographer->SetHome(aside->position);
        clear = true;
    }

    void Bump() {
        Say(photographer, photographer->IsLocked() ? "Hang on! I'm still dizzy." : "Oi! I'd only leave for my own wedding.");
        photographer->Shake(6, 0.3f);
        bale->JumpTo(bale->Home(), 14, 0.3f);
    }

    Routine Unroll() {
        Play("roll");
        // No second swipe may start another roll while this one runs.
        bale->SetTouchable(false);
        bale->TurnBy(-500, 0.9f);
        bale->ScaleTo(baleEnd->scale, 0.9f);
        co_await bale->MoveTo(baleEnd, 0.9f);
        bale->Hide();
        Win(1.4f);
        bride->SetFace("smiling-face-with-hearts");
        bride->ScaleTo(0.4f, 2.4f, Ease::Linear);
        // Walking and shrinking take the same 2.4 seconds, so she is smallest at the door, and is
        // hidden there.
        bride->MoveAlong({path->position, door->position}, 2.4f, Ease::Linear).Then([this] { bride->Hide(); });
    }
};
LEVEL(Level972);
