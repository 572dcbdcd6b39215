/*
 * Lets the sponge soak up two puddles, each of which leaves something behind, and wins when the
 * ring reaches the bride. The count in soaked, not the choice of puddle, decides what turns up.
 */
#include "game/levels/framework/Level.h"

// Both snowmen are still here, only rather flat. The first one has but a nose to give.
class Level1005 : public LevelBase {
    PIECES(Node, puddles, 2);
    PIECE(Node, sponge, carrot, ring, finger, arms);
    PIECE(Person, bride, groom);
    int soaked = 0;

    void Start() override {
        // A soaked puddle is hidden, so it can't yield a second find.
        WhenBrought(sponge, puddles, [&, this](Node& puddle) { if (puddle.IsShown()) Soak(puddle); });
        WhenBrought(ring, bride, [this] { Win(Marry()); });
    }

    Routine Soak(Node& puddle) {
        Lock lock(sponge, puddle);
        // The old count decides: 0 gives the carrot, anything later the ring.
        Node& found = soaked++ ? ring : carrot;
        Play("squirt");
        co_await sponge->MoveTo(puddle, 0.2f);
        puddle.ScaleTo(0.1f, 0.8f, Ease::InQuad);
        // The puddle shrinks in the same 0.8 seconds, so this one wait covers both.
        co_await sponge->ScaleTo(1.4f, 0.8f);
        puddle.Hide();
        found.SetPlace(puddle.Place());
        // The find now belongs where it appeared, and GoHome would bring it back there.
        found.SetHome(found.position);
        Play("snap");
        found.PopIn();
        sponge->ScaleTo(1, 0.5f);
        sponge->GoHome();
        if (&found == &carrot.Get()) Say(bride, "I said a ring! Not a nose!");
        else bride->SetFace("star-struck");
        co_await Wait(0.5f);
    }

    Routine Marry() {
        SendHome(bride);
        // Made a child of the bride first, so the ring goes along with her while she is still on
        // her way home.
        ring->SetParent(bride);
        ring->ScaleTo(0.6f, 0.25f);
        co_await ring->SeatOn(finger);
        Play("sparkle");
        bride->SetFace("smiling-face-with-heart-eyes");
        Say(bride, "Yes!");
        co_await Wait(0.8f);
        groom->SetParent(GetNode());
        groom->SetPose("jump");
        groom->SetFace("grinning-face");
        Play("jump");
        co_await groom->JumpTo(arms->position, 180, 0.9f);
        groom->SetPose("hug");
        Play("kiss");
        bride->SetMood("in love");
    }
};
LEVEL(Level1005);
