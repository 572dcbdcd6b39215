/*
 * Frees a jammed space key and has it brought to the astronaut or his question. The flag loose
 * splits the level in two: before it a press runs Jam and the screwdriver runs Lever, after it a
 * tap only gets a reminder. Lever makes the key draggable, which opens the way to Speak and the
 * win.
 */
#include "game/levels/framework/Level.h"

// It's his words that need more space, and the key for that is jammed.
class Level864 : public LevelBase {
    PIECE(Node, screwdriver, key, slot);
    PIECE(Person, astronaut);
    PIECE(Label, question);
    VALUE(std::string, spaced);
    bool loose = false;

    void Start() override {
        SetDraggable(key, false);
        WhenBrought(screwdriver, key, [this] { if (!loose) Lever(); });
        WhenPressed(key, [this] { if (!loose) Jam(); });
        WhenTapped(key, [this] { if (loose) Say(astronaut, "Itsloose!Giveittome!"); });
        WhenBrought(key, Pieces{astronaut, question}, [this](Node& goal) { Win(Speak(goal)); });
    }

    // For a blink there are gaps.
    Routine Jam() {
        Lock lock(key);
        Play("type");
        key->Shake(8);
        // Has to be read before the spaced text replaces it, as this is what goes back after 0.7
        // seconds.
        std::string narrow = question->Text();
        question->SetText(spaced);
        Say(astronaut, "Oh! What was that? Stuckagain!");
        co_await Wait(0.7f);
        question->SetText(narrow);
    }

    Routine Lever() {
        Lock lock(key);
        // Set before the wait below, so that bringing the screwdriver again can't start a second
        // Lever.
        loose = true;
        Play("crack");
        SendHome(screwdriver);
        key->TurnTo(-8, 0.3f);
        Say(astronaut, "Itsloose!Giveittome!");
        co_await key->JumpTo(slot->position, 90, 0.4f);
        // Comes after the jump, so the key can't be dragged off in mid-air.
        SetDraggable(key, true);
    }

    Routine Speak(Node& goal) {
        Play("type");
        key->SeatOn(goal);
        question->SetText(spaced);
        question->Punch(0.1f);
        astronaut->SetFace("relieved-face");
        Say(astronaut, "I need more space! Oh. Thank you.");
        co_await Wait(1.5f);
    }
};
LEVEL(Level864);
