/*
 * Empties a boot until a crab appears, then brings the pincers to her. Balls come out one by one
 * or, by shaking or turning the device over, all at once; both ways end in TakeOut, which keeps
 * count in out. The last ball brings the crab, and with her the target for Meet.
 */
#include "game/levels/framework/Level.h"

// It isn't the boot that pinches, it's a lonely crab, and the pincers look just like her.
class Level877 : public LevelBase {
    PIECE(Node, boot, openBoot, crab, pincers);
    PIECE(Person, man);
    PIECES(Node, balls, 3);
    PIECES(Node, spots, 3);              // on the floor
    std::vector<bool> out = {false, false, false};

    void Start() override {
        WhenTapped(boot, [this] { Open(); });
        WhenDropped(balls, [this](int i) { TakeOut(i); });
        WhenShaken([this] { Empty(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { Empty(); });
        WhenBrought(pincers, crab, [this] { Win(Meet()); });
    }

    void Open() {
        Play("zip");
        boot->ReplaceWith(openBoot);
        for (Node& ball : balls) ball.PopIn();
    }

    void Empty() {
        // The boot piece is visible only while closed. Opening comes first, because that's what
        // makes the balls appear.
        if (boot->IsShown()) Open();
        for (int i = 0; i < balls.size(); i++) TakeOut(i);
    }

    void TakeOut(int i) {
        // Empty asks for every ball, even those already out. Without this a second shake would
        // bring the crab in again.
        if (out[size_t(i)]) return;
        out[size_t(i)] = true;
        Play("paper");
        balls[i].MoveTo(spots[i], 0.35f);
        // Goes no further while a single false is left, so the crab waits for the third ball.
        if (std::find(out.begin(), out.end(), false) != out.end()) return;
        Play("snap");
        crab->PopIn();
        Say(crab, "Click!");
        After(1.2f, [this] {
            // The hint is pointless once the player has the pincers in hand or the level is over.
            if (IsOver() || pincers->IsHeld()) return;
            Play("snap");
            pincers->Punch(0.3f);
            Say(pincers, "Click?");
        });
    }

    Routine Meet() {
        co_await pincers->MoveTo({crab->position.x - 110, crab->position.y + 10}, 0.3f);
        Play("snap");
        Say(crab, "Click?");
        co_await Wait(1);
        Play("snap");
        Say(pincers, "Click, click!");
        crab->SetMood("in love");
        co_await Wait(1.2f);
        Play("steps");
        for (Node& one : Pieces{crab, pincers}) one.MoveBy({600, -60}, 1.4f, Ease::InQuad);
        openBoot->ReplaceWith(boot);
        man->SetFace("relieved-face");
        Say(man, "It fits! It really fits!");
        // As long as the walk above, which isn't awaited, so the two are gone before the routine
        // ends.
        co_await Wait(1.4f);
    }
};
LEVEL(Level877);
