/*
 * Both treats get the same pair of rules from Offer: brought to the woman they turn into their
 * empty picture, and brought to the bin they go in only if empty. A full one sends her in after it
 * with Dive. Bin counts the photo and the two empties, and the third starts Laugh. The picture a
 * treat shows is the only record of whether it has been finished.
 */
#include "game/levels/framework/Level.h"

// He's to blame, and the chocolates aren't: they go into her, and only what is left of them goes into the bin.
class Level681 : public LevelBase {
    PIECE(Node, photo, moustache, chocolates, lemonade, bin, lid);
    PIECE(Person, woman);
    PICTURE(emptyBox, emptyBottle);
    int binned = 0;

    void Start() override {
        Offer(chocolates, emptyBox, "eat", "Mmm! None of this is your fault.", "But THEY didn't do anything! And they smell so good!");
        Offer(lemonade, emptyBottle, "drink", "Aaah! You're sweeter than he ever was.",
            "Not that! I'm parched from crying!");
        WhenBrought(photo, bin, [this] { Bin(photo); });
        WhenBrought(photo, woman, [this] { Paint(); });
    }

    void Offer(Node& treat, const Picture& empty, const char* sound, const char* thanks, const char* plea) {
        // These handlers outlive the call to Offer, so the text pointers are copied. The treat and
        // its empty picture are captured by reference, which works because they are members of the
        // level.
        WhenBrought(treat, woman, [&, sound, thanks, this] {
            if (treat.Shows(empty)) return Say(woman, "Not a crumb left. Not a drop.");
            Play(sound);
            treat.SetPicture(empty);
            // One face without a time and one for two seconds: the order matters, as the short one
            // is meant to lie over the lasting one.
            woman->SetFace("pensive-face");
            woman->SetFace("face-savoring-food", 2);
            Say(woman, thanks);
        });
        WhenBrought(treat, bin, [&, plea, this] {
            // Only a full treat makes her jump. The photo never comes this way, as Start sends it
            // straight to Bin.
            if (treat.Shows(empty)) Bin(treat);
            else Res(Dive(treat, plea));
        });
    }

    void Paint() {
        Play("scratch");
        moustache->PopIn();
        woman->SetFace("smirking-face", 2);
        Say(woman, "Much better.");
    }

    void Bin(Node& rubbish) {
        Play("swish");
        // Out of reach at once, so that the same piece can't be dropped in again and counted
        // twice.
        rubbish.SetTouchable(false);
        rubbish.MoveTo(bin, 0.25f);
        rubbish.Vanish(0.4f);
        bin->Punch(0.1f);
        // Three is the photo, the empty box and the empty bottle, in whatever order they come.
        if (++binned == 3) Win(Laugh());
        else Say(woman, "Ha!");
    }

    Routine Dive(Node& treat, const char* plea) {
        treat.Vanish();
        woman->SetFace("face-screaming-in-fear");
        Play("scream");
        Say(woman, plea);
        co_await Wait(1.5f);
        woman->ToFront();
        // After the woman, so that the bin covers her when she lands in it head first.
        bin->ToFront();
        woman->TurnTo(180, 0.5f);
        co_await woman->JumpTo(bin->position + Vec2{0, 150}, 200, 0.6f);
        Play("crack");
        bin->Shake(20);
    }

    Routine Laugh() {
        // Lets the last piece finish its 0.4 seconds of vanishing before the lid comes down.
        co_await Wait(0.5f);
        Play("boom");
        lid->Show();
        co_await lid->MoveYTo(104, 0.2f, Ease::InQuad);
        co_await Wait(0.4f);
        Play("burp");
        woman->SetFace("flushed-face");
        Say(woman, "Burp!");
        co_await Wait(1.2f);
        Play("laugh");
        woman->SetFace("grinning-squinting-face");
    }
};
LEVEL(Level681);
