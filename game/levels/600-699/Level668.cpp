/*
 * A tap on the ant or a hole sends the ant across to the other hole, and it takes along the
 * nearest sweet thing on the path. Squash puts jam on the brother, and from then on he counts as
 * sweet himself; if he is the nearest, CarryOff wins. Otherwise Run takes a doughnut away or
 * crosses with nothing, and the fourth doughnut carried off leads to Drum.
 */
#include "game/levels/framework/Level.h"

// Ants carry off everything sweet, and he isn't. Not without a doughnut on him.
class Level668 : public LevelBase {
    PIECES(Node, holes, 2);
    PIECES(Node, doughnuts, 4);
    PIECE(Node, ant, path, jam, splash);
    PIECE(Person, brother, girl);
    static constexpr Speed pace{380};
    // The index of the hole where the ant is, and how many doughnuts it has carried off. A
    // squashed one isn't counted in gone.
    int home = 0, gone = 0;

    void Start() override {
        Repeat("drum", 3);
        LookAhead(ant);
        WhenTapped(Pieces{ant, holes[0], holes[1]}, [this] { Go(); });
        WhenBrought(doughnuts, brother, [this](Node& doughnut) { Squash(doughnut); });
        // A doughnut lying on the path isn't squashed, so he can be set down next to it.
        WhenBrought(brother, doughnuts, [this](Node& doughnut) { IsOnPath(doughnut) ? Smell() : Squash(doughnut); });
        WhenBrought(brother, path, [this] { Smell(); });
    }

    // Hidden doughnuts, eaten or squashed, no longer count even though they may still lie there.
    bool IsOnPath(Node& piece) { return piece.IsShown() && piece.Meets(path); }

    void Squash(Node& doughnut) {
        if (jam->IsShown()) return Say(brother, "More!");
        Play("squirt");
        doughnut.Hide();
        jam->PopIn();
        Smell();
    }

    void Smell() {
        if (!jam->IsShown()) return Say(ant, "Sniff ... Yuck!");
        Play("steps");
        ant->Shake(12, 1);
        Say(ant, IsOnPath(brother) ? "Mmm! May I?" : "Mmm! But I never leave the path.");
    }

    // She takes the first thing that she comes to.
    void Go() {
        Node* next = nullptr;
        auto way = [this](Node& piece) { return Distance(piece.Place(), ant->Place()); };
        // Only a strictly shorter way replaces the choice, and the brother is tried last, so a
        // doughnut at the same distance goes first.
        auto smell = [&](Node& sweet) { if (IsOnPath(sweet) && (!next || way(sweet) < way(*next))) next = &sweet; };
        for (Node& doughnut : doughnuts) smell(doughnut);
        if (jam->IsShown()) smell(brother);
        // With nothing sweet on the path next is null, and Run makes the crossing without a load.
        next == &brother.Get() ? Win(CarryOff()) : void(Run(next));
    }

    // To the other hole, with what lies on the way.
    Routine Cross(Node* sweet) {
        Play("mouse");
        ant->ToFront();
        if (sweet) {
            co_await ant->MoveXTo(sweet->Place().x, 0.6f, Ease::Linear);
            Play("pop");
            sweet->SetParent(ant);
            // The target is relative to the ant, its new parent. Half of both heights puts the
            // load on top: with heights of 40 and 60 the centres are 50 apart.
            sweet->MoveTo(Vec2{0, (ant->size.y + sweet->size.y) / 2}, 0.2f);
            co_await Wait(0.3f);
        }
        // From here on home names the hole the ant is heading for; CarryOff places the splash
        // there afterwards.
        home = 1 - home;
        co_await ant->MoveTo(holes[home], pace);
    }

    Routine Run(Node* doughnut) {
        Lock lock(GetNode());
        co_await Cross(doughnut);
        if (!doughnut) co_return;
        doughnut->Hide();
        if (++gone == doughnuts.size()) Res(Drum());
    }

    Routine Drum() {
        girl->SetFace("loudly-crying-face");
        Repeat("drum", 0.4f);
        Say(brother, "BONG! BONG! BONG!");
        co_await Wait(1);
    }

    Routine CarryOff() {
        co_await Cross(&brother.Get());
        ant->Vanish();
        co_await Wait(0.5f);
        StopSounds();
        Play("boom");
        splash->SetPlace(holes[home].Place());
        splash->PopIn();
        co_await Wait(1);
        girl->SetFace("relieved-face");
        Say(girl, "Listen! ... Nothing.");
    }
};
LEVEL(Level668);
