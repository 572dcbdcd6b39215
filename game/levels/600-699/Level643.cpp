/*
 * Needs two things in either order, the text hung elsewhere and the block put inside. Hang sets
 * textMoved and Offer sets blockInside, and the one that comes second finds the other flag set and
 * starts Feast. Miss and Swap are side effects that touch neither flag.
 */
#include "game/levels/framework/Level.h"

// DO NOT hangs above the wrong sign. Everybody does what the signs say.
class Level643 : public LevelBase {
    PIECE(Node, text, textTrigger, textTarget, feed, disturb, tent, fish, block, blockTarget, drum);
    PIECES(Node, bears, 2);
    PIECES(Node, napkins, 2);
    PIECE(Person, ranger, lady, man);
    bool textMoved = false, blockInside = false;

    void Start() override {
        WhenBrought(text, Pieces{textTrigger, disturb, tent, ranger}, [this] { Hang(); });
        WhenBrought(Pieces{block, lady}, bears, [this] { Offer(); });
        WhenBrought(feed, textTrigger, [this] { Swap(); });
        WhenDropped(disturb, [this] { if (!textMoved) Miss(); });
    }

    Routine Hang() {
        textMoved = true;
        Play("snap");
        text->SeatOn(textTarget, 0.5f);
        drum->StopPlaying();
        for (Node& one : Pieces{disturb, ranger, man}) one.SetTouchable(false);
        co_await Wait(0.5f);
        ranger->SetFace("sleeping-face");
        man->SetFace("flushed-face");
        Say(man, "Oh. Shhh!");
        // The lady offered the block earlier and had to refuse, so nothing more is asked of the
        // player.
        if (blockInside) Win(Feast());
        // Added only after the text has moved. Until then the block or the lady has to be brought
        // to the bears, and from now on a tap will do.
        WhenTapped(Pieces{lady, block, feed}, [this] { Offer(); });      // she always does what it says
    }

    void Offer() {
        // The block goes in even when she then says no, and blockInside remembers it for Hang.
        block->SeatOn(blockTarget);
        blockInside = true;
        if (textMoved) return Win(Feast());
        Play("no");
        Say(lady, "Sorry! It says DO NOT.");
    }

    // Without his sign the ranger sleeps for two seconds.
    Routine Miss() {
        Play("snore");
        ranger->SetFace("sleeping-face", 2);
        co_await Wait(1.2f);
        // The text may have been hung during the wait, and then the man has other words to say in
        // Hang.
        if (!textMoved) Say(man, "You dropped this!");
    }

    void Swap() {
        SendHome(feed);
        Play("eat");
        fish->Appear(1.5f);
        Say(ranger, "Mmpf! I'm not a bear!");
    }

    Routine Feast() {
        man->SetPose("walk");
        man->MoveBy({420, 0}, 2, Ease::InQuad);
        Play("eat");
        for (int i = 0; i < bears.size(); i++) {
            napkins[i].PopIn();
            bears[i].SetMood("in love");
        }
        co_await Wait(1);
        Play("snore");
        Say(ranger, "Zzz ...");
    }
};
LEVEL(Level643);
