/*
 * The pencil has to come first: Write puts it in the hand and sets `hasWritten`. Meet, reached by
 * bringing the woman or by swiping the writer to the right, then wins with FallInLove, and without
 * the pencil he just grumbles. The tea changes nothing about that.
 */
#include "game/levels/framework/Level.h"

// The girl of his story has been standing beside him for a year.
class Level840 : public LevelBase {
    PIECE(Node, pencil, hand, paper, start, rest, tea);
    PIECE(Person, writer, woman);
    PIECES(Node, cups, 12);
    PIECES(Node, more, 3);
    PIECES(Node, hearts, 3);
    bool hasWritten = false;
    int drunk = 0;

    void Start() override {
        WhenBrought(pencil, Pieces{hand, paper}, [this] { Write(); });
        WhenBrought(woman, Pieces{paper, writer}, [this] { Meet(); });
        WhenSwiped(writer, "right", [this] { Meet(); });
        WhenBrought(tea, writer, [this] { Drink(); });
    }

    void Write() {
        hasWritten = true;
        // Otherwise the pencil could be pulled out of the hand and brought again.
        pencil->takesTouches = false;
        pencil->SeatOn(hand);
        Play("type");
        start->FadeIn(0.6f);
        Say(writer, "Boy meets ... who?");
    }

    void Drink() {
        Play("drink");
        // Three teas add a cup each. After that `drunk` stays at 3 and keeps the index in range,
        // while sound and thanks go on.
        if (drunk < more.size()) more[drunk++].PopIn();
        Say(writer, "Thanks. Just pop it there.");
    }

    void Meet() {
        if (hasWritten) Win(FallInLove());
        else Say(writer, "Not now! Has anybody seen my pencil?");
    }

    Routine FallInLove() {
        writer->SetFace("astonished-face");
        Say(writer, "... girl!");
        rest->PopIn();
        co_await Wait(1.2f);
        Play("music");
        writer->SetFace("smiling-face-with-heart-eyes");
        woman->SetFace("smiling-face-with-heart-eyes");
        for (Node& heart : hearts) heart.PopIn();
        for (Node& cup : cups) cup.Shake(8, 1.5f);
    }
};
LEVEL(Level840);
