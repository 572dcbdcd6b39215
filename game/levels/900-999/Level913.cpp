#include "game/levels/framework/Level.h"

// Six is more than five: the second sign only stands the wrong way round.
class Level913 : public LevelBase {
    PIECE(Node, leftSign, rightSign, mark);
    PICTURE(star);
    static constexpr float tapped = 5;           // so little is no turn, but shows that it can be turned

    void Start() override {
        WhenPressed(rightSign, [this] { rightSign->KillTweens(); });
        WhenReleased(rightSign, [this] {
            float turned = std::abs(Signed(rightSign->angle));
            if (turned >= 90) Win(Correct());
            else if (turned < tapped) Wriggle();
            else rightSign->TurnTo(0, 0.22f);
        });
    }

    void Wriggle() {
        Say(rightSign, "Me? Turn me round, then!");
        rightSign->TurnTo(60, 0.22f).Then([this] { rightSign->TurnTo(0, 0.3f); });
    }

    Routine Correct() {
        co_await rightSign->TurnTo(180, 0.28f);
        rightSign->Punch(0.18f, 0.4f);
        mark->SetPicture(star);
        co_await mark->PopIn();
        Say(leftSign, "What about me? I was right all along!");
    }
};
LEVEL(Level913);
