/*
 * Spreads a secret: the baker tells one customer, and the level is won once that one meets another
 * customer or another one is tapped. knows points to whoever was told and stays null until then;
 * Tell sets it a single time. Itch and Spread use it without a check, so they may be called just
 * when somebody knows.
 */
#include "game/levels/framework/Level.h"

// Nothing is as fast as a secret: whoever is told can't keep it.
class Level99 : public LevelBase {
    PIECES(Person, customers, 3);
    PIECES(Node, phones, 3);
    PIECE(Person, baker);
    PIECE(Node, psst, poodle, queue);
    Node* knows = nullptr;

    void Start() override {
        // The handlers keep references to the customers themselves, not to the loop's variables,
        // so they stay good after Start returns.
        for (Person& one : customers) {
            WhenDropped(one, [&, this] { if (&one == knows) Itch(); });
            WhenTapped(one, [&, this] { if (knows && &one != knows) Win(Spread()); });
            WhenBrought(psst, one, [&, this] { Tell(one); });
            WhenBrought(baker, one, [&, this] { Tell(one); });
            // Registered for both orders of a pair, so it doesn't matter who is carried to whom.
            for (Person& other : customers)
                if (&other != &one) WhenBrought(one, other, [&, this] { if (&one == knows || &other == knows) Win(Spread()); });
        }
    }

    void Tell(Person& one) {
        if (knows) return Say(baker, "I've already told somebody. Nobody else must know!");
        knows = &one;
        Play("hmm");
        psst->Vanish();
        Teach(baker, "tap", "I only told one person. It'll go no further.");
        LookUp(one);
        Say(one, "No! ... I won't tell a soul. Well, maybe one.");
        After(reading, [this] { Itch(); });
    }

    void Itch() {
        // Tell calls this with a delay, and the level may have been won by then.
        if (!IsOver()) Say(*knows, "I mustn't tell anybody. Well, just my neighbour ...");
    }

    void LookUp(Person& one) {
        one.SetFace("face-with-hand-over-mouth");
        // Shows the child named "ears" and hides the others.
        for (Node* child : one.Children()) child->SetShown(child->name == "ears");
    }

    Routine Spread() {
        Say(*knows, "You didn't hear it from me, but ...");
        co_await Wait(2);
        for (int i = 0; i < customers.size(); i++) {
            Play("phone");
            LookUp(customers[i]);
            phones[i].PopIn();
            co_await Wait(0.4f);
        }
        Play("dog");
        Say(poodle, "Woof! Woof!");
        co_await Wait(1);
        Play("steps");
        queue->PopIn();
        baker->SetFace("star-struck");
        baker->SetPose("cheer");
    }
};
LEVEL(Level99);
