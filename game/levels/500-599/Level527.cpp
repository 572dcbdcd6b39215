/*
 * Plays three rounds of growing a beard and fetching a rib. Grow sets phase to the beard worn,
 * Visit compares it with eaten, and Serve hands over a rib and raises eaten, which makes the worn
 * beard stale. The beards must therefore come in the order 1, 2, 3, with one visit after each; a
 * visit without a new beard goes to Send, and the third good one wins.
 */
#include "game/levels/framework/Level.h"

// The cook has no calendar, he only sees beards.
class Level527 : public LevelBase {
    PIECES(Node, beards, 3);             // moss, grass, and the grass when it is white
    PIECES(Node, candies, 3);            // ribs
    PIECE(Node, mask, sheet, paint, kidPos, meal, bone, ladle);
    PIECE(Person, kid, man);
    int phase = 0, eaten = 0;

    void Start() override {
        WhenBrought(mask, kid, [this] { Grow(mask, 1); });
        WhenBrought(sheet, kid, [this] { Grow(sheet, 2); });
        WhenBrought(paint, kid, [this] { Grow(paint, 3); });
        WhenBrought(kid, man, [this] { Visit(); });
        WhenTapped(candies, [this] { Guard(); });
    }

    // Each beard makes him ten years older.
    void Grow(Node& stuff, int older) {
        // With nothing eaten the first beard alone fits; the sheet, 2, shows its beard for a
        // moment and is refused, and phase stays as it was.
        if (older != eaten + 1) {
            beards[older - 1].Appear(1.5f);
            return Refuse(stuff, kid, "Too old! Ten years at a time, or I'll miss a rib.");
        }
        Play(older == 3 ? "splash" : "plop");
        stuff.Vanish();
        for (Node& beard : beards) beard.Hide();
        beards[older - 1].PopIn();
        phase = older;
    }

    Routine Guard() {
        Play("hit");
        Say(man, "Hands off!");
        co_await ladle->TurnTo(100, 0.12f);
        ladle->TurnTo(-20, 0.5f);
    }

    void Visit() {
        // At the start this is 0 against 1, and after one rib 1 against 2, so an unchanged chin is
        // turned away.
        if (phase != eaten + 1) Res(Send());
        else if (phase == 3) Win(Serve());
        else Serve();
    }

    Routine Send() {
        Play("no");
        SendHome(man);
        kid->SeatOn(kidPos);
        man->SetFace("pouting-face");
        kid->SetFace("crying-face");
        Say(man, phase ? "You again, young man?" : "Ten years, I said!");
        co_await Wait(1);
    }

    Routine WalkHome() {
        man->SetFace("unamused-face");
        kid->scale.x = -kid->scale.x;
        Play("steps");
        co_await kid->MoveTo(kid->Home(), 1.5f, Ease::Linear);
        kid->scale.x = -kid->scale.x;
        kid->SetFace("pleading-face");
        kid->SetTouchable(true);
    }

    Routine Serve() {
        // The lock lasts until the routine ends, through the walk home as well.
        Lock lock(GetNode());
        Play("laugh");
        SendHome(man);
        co_await kid->SeatOn(kidPos);
        man->SetFace("smiling-face-with-smiling-eyes");
        Say(man, phase == 1 ? "Ten years already? How time flies!" : phase == 2 ? "Ten more? You've grown!" : "Take my arm, grandad!");
        Node& rib = candies[eaten++];
        bone->Hide();
        rib.SetParent(kid);
        rib.ToFront();
        co_await rib.SeatOn(meal, 0.5f);
        kid->SetFace("star-struck");
        // After the third rib the level is over, and he stays at the table instead of walking home
        // hungry.
        if (IsOver()) co_return;
        co_await Wait(1);
        co_await WalkHome();
        Play("eat");
        rib.Vanish();
        bone->Show();
        Say(kid, "Still hungry!");
    }
};
LEVEL(Level527);
