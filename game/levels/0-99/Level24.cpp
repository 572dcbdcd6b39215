/*
 * The ghost answers a wrong number with a hint, and the right one lights the cake.
 */
#include "game/levels/framework/TypeAnswer.h"

#include <cstdlib>

// Born in 1452, a ghost since 1519: he was 67 then, and he still is.
class Level24 : public TypeAnswer {
    PIECE(Node, cake, flames);
    PIECE(Person, ghost);

    void Missed(const std::string& candles) override { Say(ghost, Reply(std::atoi(candles.c_str()))); }

    static const char* Reply(int candles) {
        // atoi also gives 0 for text that doesn't start with a number.
        if (candles == 0) return "None? But I love candles!";
        if (candles == 64) return "Plus the three on the cake? Clever! But I count them all.";
        // Has to come before the test for 100: 600 would pass both, while 200 only passes the
        // second.
        if (candles > 550) return "Do I look that old?";
        if (candles > 100) return "I was dead for some of that!";
        return candles == 66 ? "One more!" : candles == 68 ? "One too many!" : "Somebody else's cake, surely.";
    }

    void Solved() override {
        Win();
        Play("tada");
        flames->Show();
        ghost->SetFace("partying-face");
        cake->Punch(0.1f);
        Say(ghost, "Who'll blow them out? I've given up breathing.");
    }
};
LEVEL(Level24);
