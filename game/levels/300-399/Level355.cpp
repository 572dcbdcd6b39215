/*
 * Bringing the whistle to the head or the woman to the whistle wins through the same routine,
 * Blow.
 */
#include "game/levels/framework/Level.h"

// What works with the dog works with him.
class Level355 : public LevelBase {
    PIECE(Node, whistle, head, puff);
    PIECE(Person, woman, husband);

    void Start() override {
        WhenBrought(whistle, head, [this] { Win(Blow()); });
        WhenBrought(woman, whistle, [this] { Win(Blow()); });
    }

    Routine Blow() {
        // When the woman was brought to the whistle it hasn't reached her mouth yet, so it is
        // seated here for both ways.
        whistle->SeatOn(head);
        woman->SetFace("kissing-face");
        Play("whistle");
        co_await Wait(1);
        Play("steps");
        woman->SetFace("smiling-face-with-heart-eyes");
        puff->Appear(1);
        husband->PopIn();
        Say(husband, "Pant ... pant ... Woof?");
    }
};
LEVEL(Level355);
