/*
 * Keeps a fridge shivering until the scarf is brought to it, the only way to win. The shake runs
 * at full strength from the start, drops to a third while a finger presses, and returns with
 * Chatter on release. Rubbing and the plug lead only to remarks, and PullOut sends the plug home
 * at its end.
 */
#include "game/levels/framework/Level.h"

// It's freezing in a fridge, day and night. The poor thing shivers, and wants a scarf.
class Level986 : public LevelBase {
    PIECE(Node, fridge, scarf, worn, eggs, plug);
    PIECES(Person, bakers, 2);
    static constexpr float shiver = 9, beat = 0.12f, warm = 0.8f;

    void Start() override {
        fridge->StartPlaying("shake", shiver, beat);
        WhenBrought(scarf, fridge, [this] { Win(WarmUp()); });
        WhenRubbed(fridge, warm, [this] { Say(fridge, "Aaah."); });
        WhenPressed(fridge, [this] { fridge->StartPlaying("shake", shiver / 3, beat); });
        WhenReleased(fridge, [this] { Chatter(); });
        WhenTapped(plug, [this] { PullOut(); });
    }

    void Chatter() {
        fridge->StartPlaying("shake", shiver, beat);
        Play("tick");
        eggs->Appear(1.5f);
        Say(bakers[1], "Even the eggs are chattering!");
    }

    Routine PullOut() {
        Lock lock(plug);
        Play("electric");
        co_await plug->MoveBy({0, -70}, 0.3f);
        Say(fridge, "Brrrr!");
        co_await Wait(1.6f);
        Say(bakers[0], "So it's not the electrics.");
        co_await plug->GoHome();
    }

    Routine WarmUp() {
        Play("magic");
        scarf->Hide();
        worn->PopIn();
        fridge->StopPlaying();
        plug->Hide();
        Say(fridge, "Aaah.");
        for (Person& baker : bakers) baker.SetFace("relieved-face");
        co_await Wait(1.6f);
        Play("steps");
        for (int step = 0; step < 6; step++) {
            fridge->TurnTo(step % 2 ? 4.f : -4.f, 0.15f);
            // Waiting for each hop lets the next one count from where it landed: six of 110 make
            // 660. The tilt takes 0.15 seconds and so fits into the hop's 0.25.
            co_await fridge->JumpTo(fridge->position + Vec2{110, 0}, 24, 0.25f);
        }
        Play("door");
        Say(bakers[1], "It's climbed into the oven!");
        co_await Wait(1);
    }
};
LEVEL(Level986);
