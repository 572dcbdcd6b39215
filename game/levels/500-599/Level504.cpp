#include "game/levels/framework/Level.h"

// Anybody can snore. Who ducks when a pillow comes isn't asleep.
class Level504 : public LevelBase {
    PIECE(Node, pillow, iceCream);
    PIECE(Person, boy);
    PIECES(Node, beds, 3);
    PIECES(Person, children, 3);
    static constexpr int awake = 1;
    bool isTested[3] = {}, asked[3] = {}, foundOut = false;

    void Start() override {
        WhenDropped(pillow, [this] { Throw(); });
        for (int i = 0; i < beds.size(); i++) {
            WhenTapped(Pieces{beds[i], children[i]}, [this, i] { Wake(i); });
            WhenBrought(iceCream, beds[i], [this, i] { Smell(i); });
        }
    }

    // At the bed that is as high as the pillow.
    Routine Throw() {
        Lock lock(pillow);
        int i = 0;
        for (int other : {1, 2})
            if (std::abs(beds[other].position.y - pillow->position.y) < std::abs(beds[i].position.y - pillow->position.y)) i = other;
        Test(i);
        Play("swish");
        if (i == awake) children[i].Nudge({70, -40}, 1);
        co_await pillow->MoveTo(children[i], 0.35f, Ease::Linear);
        if (i == awake) {
            Play("hit");
            Say(children[i], "Zzz ...?");
        } else {
            Play("punch");
            children[i].Shake(8);
            Say(children[i], "Zzz!");
        }
        co_await Wait(0.4f);
        co_await pillow->GoHome();
    }

    void Test(int i) {
        isTested[i] = true;
        if (i == awake || (isTested[0] && isTested[2])) foundOut = true;
    }

    void Smell(int i) {
        if (foundOut && i == awake) return Win(Confess());
        Test(i);
        Play(i == awake ? "swallow" : "snore");
        Say(children[i], i == awake ? "Zzz ... gulp." : "Zzz!");
    }

    void Wake(int i) {
        if (foundOut && i == awake) Win(Confess());
        else if (std::exchange(asked[i], true)) Res(Snore(i));
        else Say(boy, "Shhh! I mustn't wake the wrong one!");
    }

    Routine Confess() {
        children[awake].SetFace("winking-face");
        Say(children[awake], "Zzz ... all right.");
        co_await Wait(1.2f);
        co_await iceCream->MoveTo(children[awake], 0.6f);
        Play("eat");
        iceCream->Vanish();
        children[awake].SetFace("face-savoring-food");
        for (int i : {0, 2}) {       // good night, you two
            co_await pillow->MoveTo(children[i], 0.35f);
            Play("punch");
            children[i].Shake(8);
        }
        boy->SetPose("cheer");
        co_await Wait(0.4f);
    }

    Routine Snore(int i) {
        Play("snore");
        Say(children[i], "ZZZ!");
        co_await Wait(0.8f);
        Say(boy, "Oh! Pardon me.");
        co_await Wait(0.8f);
        iceCream->SetParent(boy);
        co_await boy->MoveBy({-300, 0}, 0.8f);
    }
};
LEVEL(Level504);
