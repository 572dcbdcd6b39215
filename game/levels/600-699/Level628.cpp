/*
 * Three pairs have to hang on the oar in the warm air. Hang swaps a loose pair for its twin on the
 * oar, and Heat swells the twins and counts those shown; with three, Rise takes everyone up. It
 * doesn't matter whether the oar is heated before or after the last pair is hung. A loose pair
 * brought to the fire flies off by itself.
 */
#include "game/levels/framework/Level.h"

// Warm air goes up, and three huge pairs of underpants hold a lot of it.
class Level628 : public LevelBase {
    PIECE(Node, fire, warm, oar, cat);
    PIECE(Person, man, girl);
    PIECES(Node, pants, 3);
    PIECES(Node, hung, 3);               // on the oar

    void Start() override {
        WhenBrought(pants, oar, [this](int i) { Hang(i); });
        WhenBrought(pants, Pieces{fire, warm}, [this](Node& pair) { Res(FlyOff(pair)); });
        WhenBrought(oar, Pieces{fire, warm}, [this] { Heat(); });
        Loop("fire");
    }

    int CountHung() const { return int(std::ranges::count_if(hung, &Node::IsShown)); }

    void Swell(Node& pair, bool on) {
        // The pair's own picture and its "full" part take turns, so one of the two is showing.
        pair.pictureOn = !on;
        pair.Find("full")->SetShown(on);
    }

    void Hang(int i) {
        Play("snap");
        pants[i].Hide();
        hung[i].Show();
        // An oar already in the warm isn't brought there again, so a newly hung pair has to start
        // the heating itself.
        if (oar->Meets(warm)) Heat();
        else if (CountHung() == 1) Say(girl, "A sail! Now we just need a boat.");
    }

    Routine FlyOff(Node& pair) {
        Play("wind");
        Swell(pair, true);
        Say(man, "Nearly! But there are three of us.");
        co_await pair.MoveTo(Vec2{0, 900}, 2.5f, Ease::InQuad);
    }

    void Heat() {
        // This includes twins not hung yet, so a pair added after a first heating is already full
        // when it appears.
        for (Node& pair : hung) Swell(pair, true);
        if (CountHung() == hung.size()) {
            Win(Rise());
            return;
        }
        girl->Nudge({0, 50});
        // Three has returned above, so this is one or two pairs, or none for the other line.
        Say(girl, CountHung() ? "I'm nearly flying! More!" : "The oar's already dry.");
    }

    Routine Rise() {
        Play("wow");
        co_await oar->MoveTo({0, 40}, 0.5f);
        for (Node& pair : hung) pair.MoveYTo(110, 0.6f);
        float x = -180;
        for (Node& passenger : Pieces{man, girl, cat}) {
            // Comes before the move, which is then measured from the oar: man, girl and cat end at
            // -180, 0 and 180 along it and rise with it at the end.
            passenger.SetParent(oar);
            passenger.MoveTo({x, -130}, 0.6f);
            x += 180;
        }
        man->SetPose("hang");
        girl->SetPose("hang");
        man->SetFace("grinning-face");
        girl->SetFace("star-struck");
        co_await Wait(1);
        Play("wind");
        co_await oar->MoveBy({60, 1000}, 3, Ease::InQuad);
    }
};
LEVEL(Level628);
