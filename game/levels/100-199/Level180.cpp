/*
 * Shaking only stirs up dust, while a tip of the moustache that meets the nose wins and sets off
 * the sneeze that sends the sheep flying.
 */
#include "game/levels/framework/Level.h"

// Nothing gets through the glass, but his own moustache is long enough to tickle him.
class Level180 : public LevelBase {
    PIECES(Node, moustache, 2);
    PIECES(Node, tips, 2);
    PIECES(Node, sheep, 3);
    PIECE(Node, nose, steam, smile, dust);
    PIECE(Person, duke, cleaner);

    void Start() override {
        for (int i : {0, 1}) {
            WhenMeet(tips[i], nose, [this] { Win(Sneeze()); });
            WhenReleased(moustache[i], [this, i] { LetGo(i); });
        }
        WhenShaken([this] { Dust(); });
    }

    void LetGo(int side) {
        // The hint follows the way this half was bent: a tip above its own moustache piece
        // tickles, one at the same height or below doesn't.
        Say(duke, tips[side].Place().y > moustache[side].Place().y ? "Aah ..." : "Oh.");
    }

    void Dust() {
        dust->Appear(1);
        Play("sneeze");
        cleaner->SetFace("sneezing-face", 1.5f);
        Say(duke, "Lucky you!");
    }

    Routine Sneeze() {
        duke->SetFace("face-with-open-mouth");
        co_await Wait(0.4f);
        Play("sneeze");
        duke->SetFace("relieved-face");
        duke->Punch(0.2f);
        for (Node& one : sheep) one.MoveBy({900, 250}, 1);
        co_await Wait(0.5f);
        // Awaited, so that the smile starts to appear only when the steam is completely there.
        co_await steam->FadeIn(0.6f);
        Play("scratch");
        smile->FadeIn(0.6f);
    }
};
LEVEL(Level180);
