/*
 * Wins at the first press on the satnav, while everything else in the room is a diversion. The
 * door opens on a wall, the lamp brought to the bed or a tap makes the man turn, and holding the
 * device upside down tips him out of bed. The handlers share the bubble and the count in turns.
 */
#include "game/levels/framework/Level.h"

// It's the satnav from his car that wants to turn round: it stands with its face to the wall.
class Level919 : public LevelBase {
    PIECE(Node, door, satnav, back, front, cat, lamp, bed);
    PIECE(Label, bubble);
    PIECE(Person, man);
    int turns = 40;

    void Start() override {
        WhenTapped(door, [this] { Open(); });
        WhenSwiped(door, [this] { Open(); });
        WhenPressed(satnav, [this] { Win(Arrive()); });
        WhenTapped(man, [this] { TurnRound(); });
        WhenBrought(lamp, bed, [this] { TurnRound(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { FallOut(); });
        WhenTapped(bubble, [this] { Pop(); });
        WhenDropped(cat, [this] { LieDown(); });
    }

    void Open() {
        Play("door");
        door->SetTouchable(false);
        door->ScaleTo({0.16f, 1}, 0.4f);
        bubble->SetText("Nothing but wall! Please turn round!");
        bubble->Show();
        bubble->Punch(0.15f);
    }

    void TurnRound() {
        Play("swish");
        man->ScaleTo({-man->scale.x, man->scale.y}, 0.4f);
        // Counted before it is spoken, so the first turn says 41.
        Say(man, std::to_string(++turns) + "!");
        bubble->Punch(0.15f);
    }

    Routine FallOut() {
        Lock lock(man);
        // Measured from his home, to which he returns below.
        co_await man->JumpTo(man->Home() + Vec2{120, -230}, 60, 0.5f);
        Play("ouch");
        co_await Wait(0.6f);
        man->GoHome();
        TurnRound();
    }

    Routine Pop() {
        Play("pop");
        bubble->Hide();
        co_await Wait(0.7f);
        // The level may be won during the wait, and Arrive has then hidden the bubble for good.
        if (!IsOver()) bubble->PopIn();
    }

    Routine LieDown() {
        Lock lock(cat);
        // Six flips are an even number, so the cat ends up facing as before.
        for (int i = 0; i < 6; i++) co_await cat->ScaleTo({-cat->scale.x, 1}, 0.15f);
        Play("purr");
        cat->SetMood("asleep", 2);
    }

    Routine Arrive() {
        bubble->Hide();
        Play("switch");
        co_await satnav->ScaleTo({0, 1}, 0.2f);
        // Swapped at zero width, where nobody sees it.
        back->ReplaceWith(front);
        co_await satnav->ScaleTo({1, 1}, 0.2f);
        Say(satnav, "You have reached your destination.");
        co_await Wait(2);
        Play("snore");
        man->SetFace("sleeping-face");
        satnav->SetMood("asleep");
    }
};
LEVEL(Level919);
