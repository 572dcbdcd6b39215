/*
 * Plays a birthday record that sticks until it is mended. Whether the patch is shown is the whole
 * state: Mend shows it, and Sing asks for it to choose between Skip and Celebrate. Swiping the
 * disc or the arm and the cat's ride are small scenes that leave it as it was.
 */
#include "game/levels/framework/Level.h"

// The record has a scratch, and a scratch wants a plaster.
class Level1008 : public LevelBase {
    PIECE(Node, plaster, patch, disc, arm, player, cat, cake, cakeBlown);
    PIECE(Person, boy);

    void Start() override {
        WhenBrought(Pieces{plaster, boy}, disc, [this] { Mend(); });
        WhenTapped(Pieces{player, disc, arm}, [this] { Sing(); });
        WhenSwiped(disc, [this] { Turn(); });
        WhenSwiped(arm, [this] {
            arm->Nudge({-40, -20});
            Say(disc, "... dear ... to, to, to ...");
        });
        WhenBrought(cat, disc, [this] { Ride(); });
        Repeat("scratch", 4);
    }

    void Mend() {
        Play("snap");
        // The boy dropped on the disc leads here as well, so the plaster is hidden whichever of
        // the two was dragged.
        plaster->Hide();
        patch->PopIn();
        Say(boy, "All better! Now play it again.");
    }

    void Sing() { patch->IsShown() ? Win(Celebrate()) : Res(Skip()); }

    void Turn() {
        Play("scratch");
        disc->TurnBy(-60, 0.3f);
        Say(disc, "Ot, ot, ot.");
    }

    Routine Ride() {
        constexpr float seconds = 1.5f;
        Lock lock(cat);
        Play("cat");
        Say(cat, "Mi-mi-miaow!");
        // Two whole turns in the time of the move, so the cat arrives upright and one wait is
        // enough.
        cat->TurnBy(720, seconds);
        co_await cat->MoveTo(disc, seconds);
        co_await cat->GoHome();
    }

    Routine Skip() {
        Play("scratch");
        Say(disc, "Happy birthday to, to ... Ouch! ... to, to ...");
        co_await Wait(1);
        arm->TurnBy(300, 0.5f);
        arm->MoveBy({150, 500}, 0.5f);
        boy->SetFace("loudly-crying-face");
        // Outlasts the half second in which the arm turns and flies off, so Skip doesn't end
        // before the arm has come to rest.
        co_await Wait(0.7f);
    }

    Routine Celebrate() {
        Play("sing");
        // The waits below add up to 4.2 seconds, so the disc is still turning when the candles go
        // out.
        disc->TurnBy(720, 5, Ease::Linear);
        Say(disc, "Happy birthday to ... ow ... you!");
        arm->Nudge({0, 20});
        co_await Wait(2.2f);
        boy->SetFace("star-struck");
        Say(disc, "Happy birthday, dear Ben!");
        co_await Wait(1.5f);
        Play("wind");
        boy->SetFace("kissing-face");
        // Swapped before the shake, which needs the blown cake in view.
        cake->ReplaceWith(cakeBlown);
        cakeBlown->Shake(10);
        co_await Wait(0.5f);
    }
};
LEVEL(Level1008);
