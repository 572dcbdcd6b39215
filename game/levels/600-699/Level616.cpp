#include "game/levels/framework/Level.h"

// Everybody wants the last one. The dog sees to the others.
class Level616 : public LevelBase {
    PIECE(Node, dog, lead, tray, under, mouth);
    PIECE(Person, girl, headmaster);
    PIECES(Person, children, 4);
    PIECES(Node, buns, 5);
    PIECES(Node, spots, 4);
    PICTURE(awake);
    std::vector<Node*> hidden;           // below the table
    int gone = 0;

    void Start() override {
        WhenTapped(dog, [this] { Wake(); });
        WhenBrought(lead, dog, [this] { Wake(); });
        WhenBrought(buns, Pieces{under, dog}, [&, this](Node& bun) { TakeAway(bun); });
    }

    void Wake() {
        if (dog->Shows(awake)) return Say(dog, "Woof! Bun!");
        Play("dog");
        dog->SetPicture(awake);
        dog->SetMood("happy", 1.5f);
        Say(dog, "Walkies?");
        Eat();
    }

    void TakeAway(Node& bun) {
        Play("plop");
        hidden.push_back(&bun);
        bun.SeatOn(spots[gone]);
        children[gone].SetFace("face-with-raised-eyebrow");
        if (++gone == spots.size() - 1) Say(children[1], "Only two left?");
        if (dog->Shows(awake)) Eat();
        else if (gone == spots.size()) Slip();
        else Say(dog, "Mmh ... Zzz ...");
    }

    // Nobody has woken him, and there's nothing left to hold the lead.
    Routine Slip() {
        Play("slide");
        co_await lead->SeatOn(dog, 0.5f);
        Wake();
    }

    Routine Eat() {
        Lock lock(tray);
        for (; !hidden.empty(); hidden.erase(hidden.begin())) {
            co_await hidden.front()->MoveTo(mouth, 0.5f);
            Play("eat");
            hidden.front()->Vanish();
            dog->Punch(0.1f);
            co_await Wait(0.3f);
        }
        if (gone == spots.size()) Win(Run());
    }

    Routine Run() {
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
        for (Node& bun : buns)
            if (bun.IsShown()) bun.MoveTo(headmaster, 0.3f);
        Say(headmaster, "I'll take it. Somebody has to.");
        girl->SetFace("star-struck");
    }
};
LEVEL(Level616);
