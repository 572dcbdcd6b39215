/*
 * The dog's fill decides everything: Eat raises count by one for each new slice, and PutOut
 * compares it with the number of slices. All three give Water and the win, fewer give Drip, where
 * the fire ends up bigger. Both begin with StepUp.
 */
#include "game/levels/framework/Level.h"

#include <set>

// There's water in a melon, and it has to come out of the dog again.
class Level589 : public LevelBase {
    PIECES(Node, slices, 3);
    PIECE(Node, dog, bin, fire, jet, hydrant);
    PIECE(Person, fireman);
    std::set<Node*> eaten;
    int count = 0;

    void Start() override {
        WhenBrought(slices, dog, [this](Node& slice) { Eat(slice); });
        WhenBrought(slices, bin, [this](Node& slice) { Refuse(slice, fireman, "Grilled melon? Not bad!"); });
        WhenBrought(dog, bin, [this] { PutOut(); });
        WhenBrought(dog, hydrant, [this] {
            if (count) Refuse(dog, fireman, "Not on that! On the fire!");
            else Refuse(dog, hydrant, "Nothing's coming out of either of us.");
        });
    }

    void PutOut() {
        if (count == slices.size()) Win(Water());
        else Res(Drip());
    }

    void Eat(Node& slice) {
        // insert reports false for a slice already in the set, so none counts twice and count
        // stays within the three words below.
        if (!eaten.insert(&slice).second) return;
        Play("eat");
        slice.Vanish();
        dog->Punch(0.15f);
        const char* words[] = {"Slurp!", "Is there a tree round here?", "I've really got to go!"};
        Teach(dog, "tap", words[count]);
        // Teach above has to read the same entry first, since count moves on here: the second
        // slice says words[1] and leaves count at 2.
        Say(dog, words[count++]);
        if (count == slices.size()) dog->StartPlaying("shake", 5, 0.3f);
    }

    // Hands back the move only; the turn is shorter, 0.2 against 0.3 seconds, so it's done by the
    // time a caller's wait ends.
    Tween StepUp() {
        dog->TurnTo(-10, 0.2f);
        return dog->MoveTo(bin->position + Vec2{-170, -10}, 0.3f);
    }

    Routine Drip() {
        co_await StepUp();
        if (count) {
            Play("squirt");
            jet->Show();
            co_await fire->ScaleTo(0.8f, 0.7f);
            jet->Hide();
        }
        Say(dog, count ? "That's all I've got. More melon!" : "Not even a drop. Sorry.");
        Play("fire");
        co_await fire->ScaleTo(1.6f, 0.6f);
    }

    Routine Water() {
        dog->StopPlaying();
        co_await StepUp();
        jet->Show();
        Play("water");
        co_await fire->Vanish(2);
        Play("sizzle");
        fireman->SetFace("face-with-open-mouth");
        co_await Wait(1);
        jet->Hide();
        dog->TurnTo(0, 0.2f);
        dog->SetMood("happy");
        Say(dog, "Aaaaah.");
    }
};
LEVEL(Level589);
