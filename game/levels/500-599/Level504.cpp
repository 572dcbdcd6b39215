/*
 * One of three children in bed only pretends to sleep, and a thrown pillow shows which. Throw
 * notes in isTested whom it was thrown at; Wake, reached by a tap or by the ice cream, accepts the
 * right child only once those notes prove it. Too early, or at a wrong bed, it hands Snore to Res
 * instead of Confess to Win.
 */
#include "game/levels/framework/Level.h"

// Anybody can snore. Who ducks when a pillow comes isn't asleep.
class Level504 : public LevelBase {
    PIECE(Node, pillow, iceCream);
    PIECE(Person, boy);
    PIECES(Node, beds, 3);
    PIECES(Person, children, 3);
    static constexpr int awake = 1;
    bool isTested[3] = {};

    void Start() override {
        WhenDropped(pillow, [this] { Throw(); });
        WhenTapped(beds, [this](int i) { Wake(i); });
        WhenTapped(children, [this](int i) { Wake(i); });
        WhenBrought(iceCream, beds, [this](int i) { Wake(i); });
    }

    // At the bed that is as high as the pillow.
    Routine Throw() {
        Lock lock(pillow);
        int i = 0;
        // The bed nearest in height is taken, and on a tie the one found earlier stays. With beds
        // at 200, 0 and -200 and the pillow at -150 the distances are 350, 150 and 50, so it's bed
        // 2.
        for (int other : {1, 2})
            if (std::abs(beds[other].position.y - pillow->position.y) < std::abs(beds[i].position.y - pillow->position.y)) i = other;
        isTested[i] = true;
        Play("swish");
        // Not awaited, so he ducks while the pillow is still flying.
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

    void Wake(int i) {
        // Either he has ducked, or both others have been tested and only he is left.
        bool foundOut = isTested[awake] || (isTested[0] && isTested[2]);
        if (foundOut && i == awake) Win(Confess());
        else Res(Snore(i));
    }

    Routine Confess() {
        children[awake].SetFace("winking-face");
        Say(children[awake], "Zzz ... oh, all right.");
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
        Say(children[i], i == awake ? "Zzz ... gulp." : "ZZZ!");
        co_await Wait(0.8f);
        Say(boy, "Oh! I'm so sorry.");
        co_await Wait(0.8f);
        iceCream->SetParent(boy);
        co_await boy->MoveBy({-300, 0}, 0.8f);
    }
};
LEVEL(Level504);
