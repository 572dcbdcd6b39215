/*
 * Lets the girls blink until the level is over, and wins once both paper eyes have been torn off
 * and have gone to the teacher.
 */
#include "game/levels/framework/Level.h"

// Those wide open eyes are made of paper.
class Level273 : public LevelBase {
    PIECES(Node, eyes, 2);
    PIECES(Node, teachersEyes, 2);
    PIECES(Person, girls, 2);
    PIECE(Person, boy, teacher);
    PIECE(Node, fly, minuteHand);
    int tornOff = 0;

    void Start() override {
        WhenSwiped(eyes, [this](int i) { TearOff(i); });
        for (Person& girl : girls) Blink(girl);
    }

    Routine Blink(Person& girl) {
        // Runs once for each girl with her own random pauses. The end is noticed after a wait, so
        // one more blink may follow it.
        while (!IsOver()) {
            co_await Wait(Random(1.f, 3.f));
            girl.SetFace("relieved-face", 0.2f);
        }
    }

    void TearOff(int eye) {
        Play("paper");
        // An eye that's on its way can't be swiped again, or it would be counted twice.
        eyes[eye].SetTouchable(false);
        eyes[eye].MoveTo(teachersEyes[eye], 1);
        eyes[eye].ScaleTo(0.5f, 1);
        fly->MoveBy({300, 500}, 1);
        if (++tornOff < eyes.size()) return;
        Win(2.5f);
        Play("snore");
        boy->SetFace("sleeping-face");
        teacher->SetFace("sleeping-face");
    }
};
LEVEL(Level273);
