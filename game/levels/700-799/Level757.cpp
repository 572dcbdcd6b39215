/*
 * Turns the snake into a dancer, has her bite a second hole in the belt and then fastens it. Dance
 * swaps snake for dancer, bringing her to belt or cowboy runs Bite, and Bite shows hole. Whether
 * hole is shown is the state the rest depends on: Bite won't start again once it is, and Fasten
 * wins only then.
 */
#include "game/levels/framework/Level.h"

// The snake would bite the hole that his belt needs, if music made her forget the post.
class Level757 : public LevelBase {
    PIECE(Node, snake, dancer, harmonica, belt, pin, spot, hole);
    PIECE(Person, cowboy, bandit, caught, boy);
    static constexpr float chewing = 1.5f;

    void Start() override {
        WhenBrought(Pieces{boy, harmonica}, Pieces{snake, cowboy}, [this] { Dance(); });
        WhenTapped(Pieces{boy, harmonica}, [this] { Dance(); });
        WhenBrought(dancer, Pieces{belt, cowboy}, [this] { Bite(); });
        WhenBrought(pin, spot, [this] { Fasten(); });
        WhenTapped(pin, [this] { Fasten(); });
        // A pin dropped anywhere will do once there is a hole; before that, this handler stays
        // silent.
        WhenDropped(pin, [this] { if (hole->IsShown()) Fasten(); });
    }

    void Dance() {
        Play("music");
        if (!snake->IsShown()) return Say(dancer, "Sss-la-la! What can I bite now?");
        snake->ReplaceWith(dancer);
        Say(dancer, "Sss-la-la! Oh! I'm free!");
    }

    Routine Bite() {
        if (hole->IsShown()) co_return Say(cowboy, "Two's plenty! Now the pin!");
        Lock lock(dancer, cowboy);
        dancer->MoveTo(spot, 0.2f);
        Play("eat");
        co_await dancer->Shake(10, chewing);
        // Shown only after the awaited shake, so the pin can't win the level while she's still
        // chewing.
        hole->PopIn();
        Say(cowboy, "Two holes! Now the pin!");
        dancer->GoHome();
    }

    void Fasten() {
        if (hole->IsShown()) Win(Duel());
        else Say(cowboy, "There isn't a hole to put it in!");
    }

    Routine Duel() {
        Play("snap");
        pin->SeatOn(hole);
        co_await belt->ScaleTo(0.72f, 0.4f);
        cowboy->SetPose("hips");
        cowboy->SetFace("smiling-face-with-sunglasses");
        Say(cowboy, "It fits! Hands up!");
        co_await Wait(1.8f);
        Play("slide");
        bandit->ReplaceWith(caught);
        Say(caught, "Oh no!");
    }
};
LEVEL(Level757);
