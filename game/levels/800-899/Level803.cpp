/*
 * Swapping places in the harness calls Pull, which compares neighbours and decides how far the
 * train gets. A hunter chases only if he stands exactly one place above his prey. All three chases
 * together win with Race, one or two pairs just nudge the train, and none rocks it.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// They run if each has somebody to catch: mouse, cat, dog, and the man whose slipper it is.
class Level803 : public LevelBase {
    PIECES(Node, team, 4);
    PIECE(Node, train, hat);
    PIECE(Person, girl);
    enum { Cat, Mouse, Dad, Dog };
    Slots* harness = nullptr;
    // Pull compares with this to tell a real swap from a tap.
    std::vector<int> order = {0, 1, 2, 3};       // each one's place

    void Start() override {
        harness = &SwapPlaces("team", [this] { Pull(); });
        harness->whenLetGo = true;
        WhenTapped(girl, [this] {
            Rock();
            Say(girl, "Mush!");
        });
    }

    bool Chases(int hunter, int prey) const { return harness->Of(hunter) == harness->Of(prey) + 1; }

    void Pull() {
        std::vector<int> before = order;
        for (int i = 0; i < team.size(); i++) order[size_t(i)] = harness->Of(i);
        if (order == before) return;             // only tapped
        bool catRuns = Chases(Cat, Mouse), dadRuns = Chases(Dad, Dog);
        // Only mouse 0, cat 1, dog 2, dad 3 fulfils all three.
        if (catRuns && dadRuns && Chases(Dog, Cat)) return Win(Race());
        if (!catRuns && !dadRuns) return Rock();
        Play("slide");
        train->Nudge({-40, 0}, 0.7f);
        // Two pairs in the wrong order: dog 0, dad 1, mouse 2, cat 3. The dog would need place 4
        // to chase the cat.
        if (catRuns && dadRuns) Say(girl, "Two pairs! But who's chasing the cat?");
        else Say(girl, catRuns ? "Whoa! Those two can run!" : "Whoa! Dad can run!");
    }

    void Rock() {
        Play("bounce");
        train->Shake(6);
    }

    Routine Race() {
        Play("mouse");
        team[Mouse].SetMood("scared");
        Say(team[Mouse], "Eeek!");
        co_await Wait(1);
        Play("dog");
        hat->Show();
        hat->MoveYTo(-40, 0.2f);
        co_await train->MoveXTo(-1100, 0.8f, Ease::InQuad);
        co_await hat->MoveYTo(-330, 1.2f, Ease::InQuad);
        Play("plop");
    }
};
LEVEL(Level803);
