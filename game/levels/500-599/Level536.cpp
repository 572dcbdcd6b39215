/*
 * Empties a carpet of its ten things until it flies off. Shaking, rubbing and swiping it upwards
 * meet in Shake, which drops up to five at a time, while a swipe on a bump drops just the thing
 * below it. Both ways go through Drop, whose counter calls TakeOff at the last one.
 */
#include "game/levels/framework/Level.h"

// Whatever got lost in this house for years lies on the carpet, under the dust. It wants to be shaken out, twice,
// or picked clean.
class Level536 : public LevelBase {
    PIECE(Node, carpet, dust);
    PIECES(Person, sultans, 2);
    PIECES(Node, bumps, 10);
    PIECES(Node, things, 10);                    // one below each bump
    int fallen = 0;
    bool resting = false;

    void Start() override {
        WhenShaken([this] { Shake(); });
        WhenRubbed(carpet, 0.6f, [this] { Shake(); });
        WhenSwiped(carpet, "up", [this] { Shake(); });
        WhenSwiped(bumps, [this](int i) { Play("pop"); Drop(i); });
        WhenDropped(sultans, [this](Person& sultan) { Say(sultan, "See? It's not me!"); });
    }

    void Shake() {
        // Further shakes are ignored until ShakeOut has waited out its 2.5 seconds.
        if (!resting) ShakeOut();
    }

    Routine ShakeOut() {
        resting = true;
        Play("crack");
        dust->Appear(0.8f);
        carpet->Shake(16);
        // Counts only what is newly dropped: with 0 and 1 already picked, one shake drops 2 to 6.
        for (int i = 0, shaken = 0; i < things.size() && shaken < 5; i++)
            if (!things[i].IsShown()) shaken++, Drop(i);
        co_await Wait(2.5f);
        resting = false;
    }

    void Drop(int i) {
        Node& thing = things[i];
        thing.SetPlace(bumps[i].Place());
        bumps[i].Vanish();
        thing.PopIn();
        thing.MoveYTo(Random(-520.f, -440.f), 0.5f, Ease::InQuad);
        thing.TurnBy(Random(-30.f, 30.f), 0.5f);
        // Reckoned from home, so overlapping moves add no error: the third fall aims at 36, the
        // tenth at 120.
        carpet->MoveYTo(carpet->Home().y + 12 * float(++fallen), 0.8f);
        if (fallen == things.size()) TakeOff();
    }

    void TakeOff() {
        Win(2);
        Play("tada");
        for (Person& sultan : sultans) {
            sultan.SetFace("star-struck");
            sultan.SetPose("cheer");
        }
        carpet->MoveYTo(carpet->Home().y + 290, 1.6f, Ease::InOutSine);
    }
};
LEVEL(Level536);
