/*
 * Three doors each let somebody out once. Open marks the door's place as Out, starts Leave and
 * checks whether the girl and a cat are outside together; if so, Chase goes to Res. Otherwise
 * Leave waits at the perch, marks the place as Gone and counts whoever has reached an exit. The
 * third to get away starts MeetDog through Win.
 */
#include "game/levels/framework/Level.h"

// The little girl loves cats far too much: they have to be gone before she comes, or she before them.
class Level801 : public LevelBase {
    PIECES(Node, doors, 3);
    PIECES(Node, cats, 2);
    PIECES(Node, perches, 3);
    PIECES(Node, exits, 3);
    PIECE(Node, dog, bonnet, kiss, pram);
    PIECE(Person, girl);
    enum Place { In, Out, Gone };
    enum { Girl = 1 };
    Place places[3] = {};
    int gone = 0;

    void Start() override {
        WhenTapped(doors, [=, this](int i) { Open(i); });
        WhenTapped(cats[0], [this] { Open(0); });
        WhenTapped(cats[1], [this] { Open(2); });
    }

    // Places 0 and 2 are cats 0 and 1, since 2 / 2 is 1; place 1 is the girl.
    Node& Who(int i) { return i == Girl ? girl : cats[i / 2]; }

    void Open(int i) {
        if (places[i] != In) return;
        // Set before the check below, which has to see the newcomer as Out too.
        places[i] = Out;
        Play("door");
        doors[i].ScaleTo(Vec2{0.15f, 1}, 0.25f);
        Leave(i);
        for (int cat : {0, 2})
            if (places[Girl] == Out && places[cat] == Out) Res(Chase(Who(cat)));
    }

    // Up the tree, a look round, and over the wall.
    Routine Leave(int i) {
        Play(i == Girl ? "steps" : "cat");
        if (i == Girl) Say(girl, "Kitty?");
        co_await Who(i).MoveTo(perches[i], 0.8f);
        co_await Wait(2);
        // A chase may have begun during the wait, and then nobody may walk off.
        if (IsOver()) co_return;
        // Gone already on the way to the exit, so a door opened from now on starts no chase.
        places[i] = Gone;
        co_await Who(i).MoveTo(exits[i], 0.8f, Ease::InQuad);
        if (++gone == doors.size()) Win(MeetDog());
        else if (gone == 2 && places[Girl] == In) Say(girl, "Where's everybody going?");
    }

    Routine Chase(Node& cat) {
        for (Node& one : Pieces{girl, cat}) one.KillTweens();
        Say(girl, "KITTY!");
        co_await girl->MoveTo(cat, 0.7f);
        Play("kiss");
        kiss->SetPlace(cat.Place());
        kiss->Appear(1);
        co_await Wait(0.5f);
        co_await cat.MoveTo(pram->position + Vec2{0, 50}, 0.5f);
        Play("cat");
        bonnet->SetPlace(cat.Place() + Vec2{-40, 50});
        co_await bonnet->PopIn();
        Say(girl, "There! Pretty kitty!");
    }

    Routine MeetDog() {
        dog->Show();
        co_await dog->MoveTo({-180, -170}, 0.8f);
        Play("dog");
        girl->MoveTo({20, -170}, 0.8f);
        Say(girl, "DOGGY!");
        co_await Wait(1);
        Play("kiss");
        bonnet->SetPlace(dog->Place() + Vec2{50, 60});
        co_await bonnet->PopIn();
    }
};
LEVEL(Level801);
