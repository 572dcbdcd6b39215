#include "game/levels/framework/Level.h"

// The fence ends below the question, and a cookie may fly over that.
class Level11_Cookie : public LevelBase {
    PIECE(Node, cookie, fence, cow);

    void Start() override {
        WhenPasses(cookie, fence, [this] {
            Play("electric");
            fence->Shake(12);
            SendHome(cookie);
            Say(cow, "I didn't order it toasted!");
        });
        WhenPasses(cookie, cow, [this] {
            Play("eat");
            cookie->Vanish();
            cow->Punch(0.1f);
            Win(1);
        });
    }
};
LEVEL(Level11_Cookie);
