#include "game/levels/framework/Level.h"

// Whatever comes down the chimney is black, and not all of it is coal.
class Level155 : public LevelBase {
    PIECE(Node, coal, diamond);
    PIECE(Person, girl, santa);

    void Start() override {
        WhenTapped(coal, [this] { Win(Wipe()); });
    }

    Routine Wipe() {
        Play("sparkle");
        coal->ReplaceWith(diamond);
        girl->SetFace("astonished-face");
        co_await diamond->Punch(0.3f);
        co_await Wait(0.7f);
        Play("tada");
        girl->SetFace("star-struck");
        girl->SetPose("cheer");
        santa->SetFace("astonished-face");
        Say(santa, "Ho ... oh! Wrong child! Give it back!");
    }
};
LEVEL(Level155);
