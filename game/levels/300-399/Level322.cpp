#include "game/levels/framework/Level.h"

// When no seat is free, somebody has to get up: when the music plays, everybody does.
class Level322 : public LevelBase {
    PIECES(Node, rounds, 3);
    PIECES(Node, free, 3);               // the right seat of each round; in the last one it is the piano
    PIECES(Person, seated, 6);
    PIECE(Person, girl);
    VALUE(std::string, taken, waiting);

    void Start() override {
        for (int i = 0; i < free.size(); i++) {
            WhenTapped(free[i], [this, i] { SitDown(i); });
            WhenBrought(girl, free[i], [this, i] { SitDown(i); });
        }
        for (Person& child : seated) {
            WhenTapped(child, [this, &child] { Refused(child); });
            WhenBrought(girl, child, [this, &child] { Refused(child); });
        }
    }

    void SitDown(int round) {
        if (round == 2) return GetUp();
        Play("tada");
        girl->SetFace("grinning-face-with-big-eyes", 1);
        rounds[round].ReplaceWith(rounds[round + 1]);
    }

    void Refused(Person& child) {
        Say(child, &child == &seated[5] ? waiting : taken);
    }

    void GetUp() {
        Win();
        Play("piano");
        Person& boy = seated[5];
        boy.SetPose("stand");
        boy.SetFace("astonished-face");
        Vec2 seat = boy.position;
        boy.JumpTo(seat + Vec2{170, 0}, 90, 0.4f);
        girl->SetPose("sit");
        girl->SetFace("grinning-face-with-smiling-eyes");
        girl->JumpTo(seat, 90, 0.5f);
    }
};
LEVEL(Level322);
