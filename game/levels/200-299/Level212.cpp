/*
 * A tap on the letter wins: it is swapped for the key, which flies to the hand. The places are
 * wrong guesses, each showing its contents briefly before Wrong() is called with the glint as its
 * follow-up.
 */
#include "game/levels/framework/Level.h"

// The bent little thing is an L, and the question has one.
class Level212 : public LevelBase {
    PIECE(Node, letterL, glint, key, hand, shelf);
    PIECES(Node, places, 4);
    PIECES(Node, contents, 4);
    PIECE(Person, man);

    void Start() override {
        WhenTapped(letterL, [this] { Win(Build()); });
        WhenTapped(places, [this](int i) { Search(i); });
    }

    Routine Search(int place) {
        // Lives until the coroutine ends, so it spans the pause too.
        Lock lock(GetNode());
        Play("slide");
        if (place == 2) Play("bounce");
        contents[place].PopIn();
        co_await Wait(1.2f);
        contents[place].Vanish();
        Wrong(places[place], [this] { glint->Appear(1.5f); });
    }

    Routine Build() {
        Play("sparkle");
        letterL->Hide();
        key->position = letterL->position;
        key->Show();
        key->ScaleTo(2.5f, 0.6f);
        // Takes as long as the growing, so both end together.
        co_await key->MoveTo(hand, 0.6f);
        man->SetFace("star-struck");
        key->TurnBy(720, 1);
        Play("drum");
        places[3].Vanish();
        shelf->PopIn(0.8f);
    }
};
LEVEL(Level212);
