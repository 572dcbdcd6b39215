/*
 * The level is won when the tower no longer touches the way, and then Open lets the boy out.
 * Nearly everything else leads to Rattle, which shows the door hitting the tower: a tap on it, a
 * dropped tower, the football, and the kitten by way of Lure. The cake and the mother only add to
 * the story.
 */
#include "game/levels/framework/Level.h"

// He can't get out: the door opens outwards, and all his dinners stand in front of it.
class Level682 : public LevelBase {
    PIECE(Node, door, handle, way, tower, top, football, kitten, cake, boy);
    PIECE(Person, mother);

    void Start() override {
        WhenApart(tower, way, [this] { Win(Open()); });
        WhenDropped(tower, [this] { Rattle(); });
        WhenTapped(door, [this] { Rattle(); });
        WhenTapped(mother, [this] { Call(); });
        const Pieces goals{door, tower};
        WhenBrought(football, goals, [this] { Rattle(); });
        WhenBrought(kitten, goals, [this] { Lure(); });
        WhenBrought(cake, goals, [this] { Serve(); });
    }

    Routine Rattle() {
        // Keeps the door from being tapped again while it's still moving.
        Lock lock(door);
        handle->TurnTo(-30, 0.15f);
        // Narrowed to 92 percent, the door seems to open a crack. The clink and the tower's
        // shaking come when it gets there, and then it falls shut.
        co_await door->ScaleTo(Vec2{0.92f, 1}, 0.2f);
        Play("glass");
        tower->Shake(8);
        co_await door->ScaleTo(Vec2{1, 1}, 0.15f);
        handle->TurnTo(0, 0.15f);
    }

    Routine Lure() {
        Say(kitten, "Miaow!");
        co_await Wait(0.5f);
        // Awaited, so that she draws her conclusion only after the door has rattled.
        co_await Rattle();
        Say(mother, "See? He's just not interested.");
    }

    void Serve() {
        Say(mother, "He'll be hungry.");
        // From here on the cake belongs to the tower and is dragged away with it.
        cake->SetParent(tower);
        cake->SeatOn(top);
    }

    Routine Call() {
        Lock lock(mother);
        Say(mother, "Darling?");
        co_await Wait(1.2f);
        Play("knock");
        Say(door, "Mmmph! Mmmph!");
        co_await Wait(1.2f);
        Say(mother, "He's in one of his moods again.");
    }

    Routine Open() {
        Play("door");
        handle->Hide();
        // The width runs from 1 through 0 to -0.5, so the door ends up mirrored and half as wide,
        // as if swung open.
        co_await door->ScaleTo(Vec2{-0.5f, 1}, 0.5f);
        boy->Show();
        boy->ToFront();
        Play("fall");
        co_await boy->JumpTo(boy->position + Vec2{20, -110}, 40, 0.4f);
        mother->SetFace("astonished-face");
        Say(boy, "At last! I've been knocking for five years, and I'm out of crisps!");
    }
};
LEVEL(Level682);
