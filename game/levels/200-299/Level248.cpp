/*
 * Three coats go back from a gentleman to their owners, by a tap on the button or a swipe on the
 * coat, and the third one wins. Coats, buttons, ticks and owners share an index, so TakeOff serves
 * both gestures. Nut and collar are a side joke that doesn't count.
 */
#include "game/levels/framework/Level.h"

// The gentleman isn't fat, he's wearing all their coats.
class Level248 : public LevelBase {
    PIECES(Node, coats, 3);              // the last is on top
    PIECES(Node, btns, 3);
    PIECES(Node, ticks, 3);
    PIECES(Person, owners, 3);
    PIECE(Node, nut, collar, squirrel);
    PIECE(Person, gentleman);
    static constexpr Vec2 coatSize{140, 150};
    int count = 0;

    void Start() override {
        WhenTapped(btns, [this](int i) { TakeOff(i); });
        WhenSwiped(coats, [this](int i) { TakeOff(i); });
        WhenBrought(nut, collar, [this] { Feed(); });
    }

    void TakeOff(int i) {
        // Both are switched off because either one starts TakeOff, and a coat must not be counted
        // twice.
        coats[i].SetTouchable(false);
        btns[i].SetTouchable(false);
        Play("zip");
        ticks[i].PopIn();
        coats[i].ToFront();
        // Brings a coat of whatever size to 140 by 150: one 280 wide is scaled by 0.5.
        coats[i].ScaleTo({coatSize.x / coats[i].size.x, coatSize.y / coats[i].size.y}, 0.6f);
        coats[i].MoveTo(owners[i].position + Vec2{0, -36}, 0.6f);
        owners[i].StopPlaying();
        owners[i].SetFace("relieved-face");
        if (++count < coats.size()) return;
        Win();
        gentleman->SetFace("grinning-face-with-sweat");
        Say(gentleman, "I was only keeping them warm for you!");
    }

    void Feed() {
        Play("eat");
        nut->Hide();
        collar->ReplaceWith(squirrel);
    }
};
LEVEL(Level248);
