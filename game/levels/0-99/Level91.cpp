/*
 * Wins when the record is held for maxTime seconds; a mere tap gives a scratch and the start of a
 * word as a hint. Listen then seats the record in the hands, sets it spinning and plays three
 * sounds with their words one after another, the waits leaving time to read them.
 */
#include "game/levels/framework/Level.h"

// The record with the whole world on it only has to be held.
class Level91 : public LevelBase {
    PIECE(Node, record, hands, notes);
    PIECE(Person, astronaut);
    static constexpr float maxTime = 2;

    void Start() override {
        WhenHeld(record, maxTime, [this] { Win(Listen()); });
        WhenTapped(record, [this] {
            Play("scratch");
            Say(record, "Hel...");
        });
    }

    Routine Listen() {
        astronaut->SetPose("cheer");
        record->SeatOn(hands);
        record->StartPlaying("spin", 360, 3);
        notes->PopIn();
        Play("rain");
        Say(record, "Pitter-patter ...");
        co_await Wait(1.6f);
        Play("frog");
        Say(record, "Ribbit!");
        co_await Wait(1.4f);
        Play("babyLaugh");
        Say(record, "Hello! Is anybody there?");
        astronaut->SetFace("face-holding-back-tears");
        co_await Wait(1);
    }
};
LEVEL(Level91);
