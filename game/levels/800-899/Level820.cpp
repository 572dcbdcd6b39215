#include "game/levels/framework/Level.h"

#include <algorithm>

// A dog who stands beside a column can't let go of his water before he has lifted his leg.
class Level820 : public LevelBase {
    PIECE(Node, column, leg, tummy, tap, spanner, open, shut, cup, pigeon);
    PIECE(Person, plumber, emperor);
    PIECES(Node, arcs, 3);               // on his foot, against the column, into the cup
    static constexpr float least = 20, most = 40, highest = 75;
    static constexpr float lift = 0.27f;             // degrees a unit of the finger's way
    Vec2 grip;
    float before = 0;

    void Start() override {
        WhenTapped(tap, [this] { TurnOn(); });
        WhenTapped(plumber, [this] { leg->angle < least ? Say(plumber, "No leaks anywhere.") : TurnOn(); });
        WhenSwiped(tap, [this] { TurnOn(); });
        WhenBrought(spanner, tap, [this] { TurnOn(); });
        WhenPressed(leg, [this] {
            grip = leg->Finger();
            before = leg->angle;
        });
        WhenReleased(leg, [this] { Comment(); });
    }

    // Up or towards the column, which stops his paw: either way he lifts it.
    void LateStep() override {
        if (!leg->IsHeld()) return;
        Vec2 way = leg->Finger() - grip;
        leg->angle = std::clamp(before + (way.x + way.y) * lift, 0.f, column->Holds(leg->Finger()) ? most : highest);
    }

    void Comment() {
        Play("scratch");
        if (leg->angle > most) Say(emperor, "Oh! Is that for me?");
        else if (leg->angle >= least) Say(plumber, "Now that looks like a dog!");
        else Say(plumber, "Is he thinking about it?");
    }

    void TurnOn() {
        tap->TurnBy(-90, 0.4f);
        Play("squirt");
        if (leg->angle > most) Res(Serve());
        else if (leg->angle >= least) Win(Relieve());
        else Res(Swell());
    }

    Routine Swell() {
        co_await tummy->ScaleTo(1.35f, 1);
        if (leg->angle > 4) {
            arcs[0].Show();
            Say(plumber, "On his own foot!");
        } else Say(plumber, "Gurgle! He's holding it in.");
        co_await Wait(0.8f);
    }

    Routine Serve() {
        arcs[2].Show();
        co_await Wait(0.8f);
        Play("drink");
        emperor->SetFace("face-savoring-food");
        Say(emperor, "Cheers! A little less, please.");
    }

    Routine Relieve() {
        leg->StopPlaying();
        arcs[1].Show();
        Loop("water");
        open->ReplaceWith(shut);
        Say(plumber, "Psssssh!");
        co_await Wait(1);
        pigeon->JumpTo(pigeon->position + Vec2{60, 0}, 60, 0.6f);
        cup->FadeOut(0.5f);
        emperor->SetFace("unamused-face");
        co_await Wait(1.2f);
    }
};
LEVEL(Level820);
