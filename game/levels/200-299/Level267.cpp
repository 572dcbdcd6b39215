/*
 * Yawns until the question itself is brought to the table or the man, then plays out the scene in
 * the waiting room.
 */
#include "game/levels/framework/Level.h"

// There is something to read: the question.
class Level267 : public LevelBase {
    PIECE(Label, question);
    PIECE(Node, table, door, openDoor);
    PIECE(Person, man, woman, nurse);

    void Start() override {
        Repeat("yawn", 5);
        WhenBrought(question, Pieces{table, man}, [this] { Win(Read()); });
    }

    Routine Read() {
        // Comes before the paper sound, so that it's the yawning that is silenced.
        StopSounds();
        Play("paper");
        question->ScaleTo(0.36f, 0.3f);
        question->SeatOn(table);
        man->SetFace("smiling-face-with-smiling-eyes");
        woman->SetFace("grinning-face");
        co_await Wait(1);
        Play("door");
        door->ReplaceWith(openDoor);
        nurse->Show();
        Say(nurse, "Next, please!");
        co_await Wait(1.2f);
        Say(man, "Shhh!");
        Say(woman, "Shhh!");
    }
};
LEVEL(Level267);
