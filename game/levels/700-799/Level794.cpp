/*
 * The shell fills the hole with water in 2 seconds, and whoever bathes after that wins through
 * Splash. Before then a bather dives into dry sand and is passed to Res. isFilled tells the two
 * apart, and Bathe is where the choice is made.
 */
#include "game/levels/framework/Level.h"

// There is a sea in every shell. Put into the hole, it runs out.
class Level794 : public LevelBase {
    PIECE(Node, hole, inHole, shell, water, fisherman, crab);
    PIECE(Person, boy, girl, father, mother);
    static constexpr float filling = 2;
    bool isFilled = false;

    void Start() override {
        WhenBrought(shell, hole, [this] { Fill(); });
        Pieces bathers{boy, girl, father, mother};
        WhenBrought(bathers, hole, [this](Node& bather) { Bathe(bather); });
        // A tap on a dry day does nothing, while dragging someone to the hole does.
        WhenTapped(bathers, [this](Node& bather) { if (isFilled) Bathe(bather); });
    }

    Routine Fill() {
        Play("water");
        shell->SetParent(GetNode());
        shell->SeatOn(hole);
        water->Show();
        water->scale = {0.2f, 0.2f};
        co_await water->ScaleTo(1, filling);
        // Set when the water has fully risen, so a bather who comes during the filling still
        // dives.
        isFilled = true;
        shell->Vanish();
        Say(boy, "The sea! It's come to us!");
    }

    void Bathe(Node& bather) {
        if (isFilled) Win(Splash(bather));
        else if (&bather == &girl.Get() && !water->IsShown()) Lend();
        else Res(Dive(bather));
    }

    // She only bathes when her shell has run out.
    void Lend() {
        SendHome(girl);
        Fill();
    }

    Routine Dive(Node& bather) {
        Play("fall");
        bather.TurnTo(180, 0.3f);
        co_await bather.MoveTo(hole->position + Vec2{0, 30}, 0.3f);
        bather.SetParent(inHole);
        Play("ouch");
        Say(bather, "Mmpf! Sand!");
    }

    Routine Splash(Node& bather) {
        co_await bather.JumpTo(hole->position + Vec2{70, 30}, 140, 0.6f);
        bather.SetParent(inHole);
        Play("splash");
        water->Punch(0.3f);
        crab->PopIn();
        co_await fisherman->PopIn();
        Say(fisherman, "Where am I?");
    }
};
LEVEL(Level794);
