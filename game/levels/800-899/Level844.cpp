/*
 * Tell runs against the player: after the time for reading come 3 seconds of breath and 2 of
 * sentence, and then Shush ends the try. Popcorn meeting the mouth wins with Chew, and holding the
 * mouth shut for a second wins with GiveUp. Both finish in Relax, which calms the crowd.
 */
#include "game/levels/framework/Level.h"

// Nobody gives a secret away with his mouth full, and he has the popcorn in his hand.
class Level844 : public LevelBase {
    PIECE(Node, popcorn, mouth);
    PIECE(Person, boy);
    PIECES(Person, crowd, 8);
    static constexpr float breath = 3, sentence = 2;

    void Start() override {
        WhenMeet(popcorn, mouth, [this] { Win(Chew()); });
        WhenHeld(mouth, 1, [this] { Win(GiveUp()); });
        WhenSwiped(mouth, [this] { Say(boy, "You can't zip MY lips!"); });
        WhenTapped(mouth, [this] { Say(boy, "I know who did it!"); });
        After(reading, [this] { Tell(); });
    }

    Routine Tell() {
        Play("wind");
        boy->SetFace("face-with-open-mouth");
        Say(boy, "Ooh! Ooh! I know who did it!");
        co_await Wait(breath);
        // If the boy was silenced during the breath, he must not start his sentence or frighten
        // the crowd after all.
        if (IsOver()) co_return;
        Say(boy, "The murderer is ...");
        for (Person& guest : crowd) guest.SetFace("face-screaming-in-fear");
        co_await Wait(sentence);
        Res(Shush());
    }

    Routine Shush() {
        Say(crowd[7], "SHHHHH! Can't somebody stop him?");
        co_await Wait(1);
    }

    Routine Chew() {
        Play("eat");
        boy->SetFace("hushed-face");
        Say(boy, "The murderer is mmph mmph!");
        co_await Wait(2);
        Relax();
    }

    Routine GiveUp() {
        Say(boy, "Mmmmmph! All right.");
        co_await Wait(1.5f);
        Relax();
    }

    void Relax() {
        Play("wind");
        for (Person& guest : crowd) guest.SetFace("relieved-face");
    }
};
LEVEL(Level844);
