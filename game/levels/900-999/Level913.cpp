#include "game/levels/framework/Level.h"

// Six is more than five: the second sign only stands the wrong way round.
class Level913 : public LevelBase {
    PIECE(Node, rightSign, mark);
    PICTURE(star);

    void Start() override {
        WhenPressed(rightSign, [this] { rightSign->KillTweens(); });
        WhenReleased(rightSign, [this] {
            if (std::abs(Signed(rightSign->angle)) < 90) rightSign->TurnTo(0, 0.22f);
            else Win(Correct());
        });
    }

    Routine Correct() {
        co_await rightSign->TurnTo(180, 0.28f);
        rightSign->Punch(0.18f, 0.4f);
        mark->SetPicture(star);
        mark->PopIn();
    }
};
LEVEL(Level913);
