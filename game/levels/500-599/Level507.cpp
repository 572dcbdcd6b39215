/*
 * A thought bubble with a chicken in it can be brought to the guests, the dog and the waiter, and
 * ThinkOfFood sends it home each time. Remember wins, whether the bubble comes to the photo or the
 * photo to the waiter, and puts another thought in the chicken's place.
 */
#include "game/levels/framework/Level.h"

// The old lady in the photo has his ears: mothers always think of their sons.
class Level507 : public LevelBase {
    PIECE(Node, bubble, chicken, photo, overHer, dog);
    PIECES(Person, guests, 3);
    PIECE(Person, waiter, thought);

    void Start() override {
        WhenBrought(bubble, photo, [this] { Win(Remember()); });
        WhenBrought(photo, waiter, [this] { Win(Remember()); });
        WhenBrought(bubble, guests, [this](Person& guest) { ThinkOfFood(guest, "Chicken!"); });
        WhenBrought(bubble, dog, [this] { ThinkOfFood(dog, "Two chickens!"); });
        WhenBrought(bubble, waiter, [this] { ThinkOfFood(waiter, "I haven't had lunch!"); });
        WhenBrought(waiter, bubble, [this] { Refuse(waiter, waiter, "They'd only order me with chips!"); });
    }

    // Takes a Node and not a Person, since the dog has thoughts too.
    void ThinkOfFood(Node& who, const std::string& words) {
        SendHome(bubble);
        Play("pop");
        chicken->Punch(0.3f);
        Say(who, words);
    }

    Routine Remember() {
        Play("sparkle");
        co_await bubble->SeatOn(overHer, 0.6f);
        // Not awaited, so the chicken fades while the thought is coming in.
        chicken->FadeOut(0.5f);
        co_await thought->FadeIn(0.6f);
        Play("kiss");
        waiter->SetFace("smiling-face-with-tear");
        Say(waiter, "Mum!");
    }
};
LEVEL(Level507);
