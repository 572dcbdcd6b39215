/*
 * Wins when either the cat or the trainer is put in the box, and both go through the same Fight
 * with whoever was brought. The trainer can also be carried to the ring, which is refused. Fight
 * plays in strict order, as most moves are awaited before the next begins.
 */
#include "game/levels/framework/Level.h"

// Whoever sits in a box is a boxer.
class Level84 : public LevelBase {
    PIECE(Node, box, cat, trainer, stool, ring);
    PIECE(Person, champion, referee);

    void Start() override {
        WhenBrought(box, cat, [this] { Win(Fight(cat)); });
        WhenBrought(box, trainer, [this] { Win(Fight(trainer)); });
        WhenBrought(trainer, ring, [this] { Refuse(trainer, trainer, "My back!"); });
    }

    Routine Fight(Node& boxer) {
        Play("jump");
        // Made a child of the box first, so that the box takes its boxer along when it moves to
        // the stool.
        boxer.SetParent(box);
        boxer.ToBack();
        boxer.ScaleTo(0.7f, 0.3f);
        co_await boxer.MoveTo({0, 70}, 0.3f);
        Say(referee, "In a box? That's a boxer!");
        stool->Hide();
        co_await box->MoveTo(stool, 0.8f);
        Play("bell");
        champion->SetPose("reach");
        co_await champion->MoveBy({150, 0}, 0.6f);
        Play("hiss");
        box->Shake(14);
        co_await Wait(0.4f);
        Play("ouch");
        champion->SetPose("scared");
        champion->SetFace("loudly-crying-face");
        // He came forward by 150 and backs off by 170, so he ends 20 behind where he started.
        co_await champion->MoveBy({-170, 0}, 0.4f);
        Say(champion, "Ow! No scratching!");
    }
};
LEVEL(Level84);
