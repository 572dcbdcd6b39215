#include "game/levels/framework/Level.h"

// Whatever got lost in this house for years lies on the carpet, under the dust. It wants to be shaken out, twice.
class Level536 : public LevelBase {
    PIECE(Node, carpet, dust);
    PIECES(Person, sultans, 2);
    PIECES(Node, bumps, 10);
    PIECES(Node, things, 10);                    // one below each bump
    int fallen = 0;
    bool resting = false;

    void Start() override {
        WhenShaken([this] { Shake(); });
        for (Node& dirty : Pieces{carpet, bumps[9]}) WhenRubbed(dirty, 0.6f, [this] { Shake(); });
        for (Person& sultan : sultans) WhenDropped(sultan, [this, &sultan] { Say(sultan, "You see? It isn't me!"); });
    }

    void Shake() {
        if (!resting) ShakeOut();
    }

    Routine ShakeOut() {
        resting = true;
        Play("crack");
        dust->Appear(0.8f);
        carpet->Shake(16);
        for (int i = 0; i < 5; i++, fallen++) Drop(bumps[fallen], things[fallen]);
        if (fallen == things.size()) TakeOff();
        else carpet->MoveBy({0, 60}, 0.8f);
        co_await Wait(1);
        resting = false;
    }

    void Drop(Node& bump, Node& thing) {
        thing.SetPlace(bump.Place());
        bump.Vanish();
        thing.PopIn();
        thing.MoveYTo(Random(-520.f, -440.f), 0.5f, Ease::InQuad);
        thing.TurnBy(Random(-30.f, 30.f), 0.5f);
    }

    void TakeOff() {
        Win(2);
        Play("tada");
        for (Person& sultan : sultans) {
            sultan.SetFace("star-struck");
            sultan.SetPose("cheer");
        }
        carpet->MoveBy({0, 230}, 1.6f, Ease::InOutSine);
    }
};
LEVEL(Level536);
