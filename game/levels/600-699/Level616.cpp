/*
 * A sleeping dog is woken by a tap or by its lead and then fed one bun after another. Feed turns a
 * bun down until the dog shows its awake picture; after that, gone counts the buns and picks the
 * child who frowns. The fourth bun wins, and Run awaits Eat for it before the children run off and
 * the headmaster comes for what is left.
 */
#include "game/levels/framework/Level.h"

// Everybody wants the last one. The dog sees to the others.
class Level616 : public LevelBase {
    PIECE(Node, dog, lead, tray, under, mouth);
    PIECE(Person, girl, headmaster);
    PIECES(Person, children, 4);
    PIECES(Node, buns, 5);
    PICTURE(awake);
    int gone = 0;

    void Start() override {
        WhenTapped(dog, [this] { Wake(); });
        WhenBrought(lead, dog, [this] { Wake(); });
        WhenBrought(buns, Pieces{under, dog}, [this](Node& bun) { Feed(bun); });
    }

    void Wake() {
        if (dog->Shows(awake)) return Say(dog, "Woof! Bun!");
        Play("dog");
        dog->SetPicture(awake);
        dog->SetMood("happy", 1.5f);
        Say(dog, "Walkies?");
        Teach(lead, "tap", "Woof! Bun!");
    }

    void Feed(Node& bun) {
        if (!dog->Shows(awake)) return Refuse(bun, dog, "Mmm ... Zzz ...");
        // gone is still the old count here, so the first bun goes with children[0] and the fourth
        // with children[3].
        children[gone].SetFace("face-with-raised-eyebrow");
        if (++gone == children.size()) return Win(Run(bun));
        // True when gone is 3: five buns less three leaves the two she speaks of.
        if (gone == children.size() - 1) Say(children[1], "Only two left?");
        Eat(bun);
    }

    Routine Eat(Node& bun) {
        Lock lock(tray);
        co_await bun.MoveTo(mouth, 0.5f);
        Play("eat");
        bun.Vanish();
        dog->Punch(0.1f);
        co_await Wait(0.3f);
    }

    Routine Run(Node& last) {
        co_await Eat(last);
        Say(children[1], "The last one?");
        co_await Wait(1);
        Play("steps");
        for (Person& child : children) {
            child.SetPose("run");
            child.MoveBy({-70, -50}, 1);
        }
        headmaster->Show();
        headmaster->SetPose("run");
        co_await headmaster->MoveXTo(150, 0.8f);
        headmaster->SetPose("hold");
        // Eat has made four of the five vanish by now, so the one still shown goes to him.
        for (Node& bun : buns)
            if (bun.IsShown()) bun.MoveTo(headmaster, 0.3f);
        Say(headmaster, "I'll take it. Somebody has to.");
        girl->SetFace("star-struck");
    }
};
LEVEL(Level616);
