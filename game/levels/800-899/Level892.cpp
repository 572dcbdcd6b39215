/*
 * The cap brought to the postman, or the bag let go where it meets him, leads to the same win
 * through Chase. Tapping him or seating the cat on the bench just gives a reaction. Chase dresses
 * him, sends him running and then starts one Follow for each dog.
 */
#include "game/levels/framework/Level.h"

// Only one thing is dearer to a dog than a sausage: the postman, and he's on his lunch break without his cap.
class Level892 : public LevelBase {
    PIECE(Node, cap, bag, head, cat, bench, away);
    PIECE(Person, postman, guest);
    PIECES(Node, dogs, 3);

    void Start() override {
        WhenBrought(cap, postman, [this] { Win(Chase()); });
        WhenDropped(bag, [this] { if (bag->Meets(postman)) Win(Chase()); });
        WhenTapped(postman, [this] { dogs[1].Nudge({0, 14}); });
        WhenBrought(cat, bench, [this] { Say(guest, "Now four of them are staring!"); });
    }

    Routine Chase() {
        co_await postman->GoHome();
        bag->GoHome();
        co_await cap->SeatOn(head);
        // Parented once SeatOn has finished, so that the cap goes along when he runs off.
        cap->SetParent(postman);
        for (Node& dog : dogs) dog.SetMood("surprised", 1);
        postman->SetFace("fearful-face");
        Play("dog");
        co_await Wait(1);
        postman->SetPose("run");
        postman->MoveTo(away, 1.4f, Ease::InQuad);
        co_await Wait(0.3f);
        for (Node& dog : dogs) {
            // Not awaited: a jump takes 0.5 s and the next dog starts 0.2 s later, so the jumps
            // overlap.
            Follow(dog);
            co_await Wait(0.2f);
        }
        guest->SetFace("face-savoring-food");
        Say(guest, "Mmm. Now, nice and slow.");
        co_await Wait(1);
    }

    Routine Follow(Node& dog) {
        Play("dog");
        co_await dog.JumpTo(dog.position + Vec2{-60, -330}, 90, 0.5f);
        dog.MoveTo(away, 0.9f, Ease::InQuad);
    }
};
LEVEL(Level892);
