/*
 * Keeps a tortoise hopping while the player takes off her shell and pulls out the frog beneath.
 * Hop() runs alongside everything else until the level is over. Lift() uncovers the frog once the
 * shell is pulled far enough, and Pull() wins when the frog is dropped clear of the saddle.
 */
#include "game/levels/framework/Level.h"

// Six feet are two too many: she is sitting on a frog.
class Level1041 : public LevelBase {
    PIECE(Node, tortoise, shell, feet, frog, hare, saddle, floor, finish);
    static constexpr float shellWay = 110, hop = 34;
    float height = hop;

    void Start() override {
        WhenDropped(shell, [this] { Lift(); });
        WhenTapped(feet, [this] { Tickle(); });
        WhenSwiped(feet, [this] { Say(feet, "Ribbit! I'm stuck under here!"); });
        WhenDropped(frog, [this] { Pull(); });
        Hop();
    }

    Routine Hop() {
        while (!IsOver()) {
            co_await tortoise->MoveYTo(tortoise->Home().y + height, 0.26f);
            // The level may have been won during the rise; a further move would pull against the
            // fall in Part().
            if (IsOver()) co_return;
            co_await tortoise->MoveYTo(tortoise->Home().y, 0.26f, Ease::InQuad);
        }
    }

    void Tickle() {
        Play("frog");
        // Hop() reads this at the start of a jump, so a tickle shows from the next one on: 34,
        // then 54, then 74.
        height += 20;
        Say(tortoise, "Hee hee! I mean ... training!");
    }

    void Lift() {
        if (shell->FromHome() < shellWay) {
            shell->GoHome();
            Play("frog");
            return Say(tortoise, "Ribbit! ... Excuse me.");
        }
        Play("pop");
        SetDraggable(shell, false);
        // Given to the level's own node, so it stays on the floor and doesn't hop along.
        shell->SetParent(GetNode());
        shell->MoveTo(floor, 0.5f);
        feet->ReplaceWith(frog);
        Say(hare, "She's sitting on a FROG!");
    }

    void Pull() {
        if (!frog->Meets(saddle)) return Win(Part());
        frog->GoHome();
        Say(frog, "Ribbit! She's heavy.");
    }

    Routine Part() {
        Play("fall");
        tortoise->KillTweens();
        co_await tortoise->MoveYTo(tortoise->Home().y - 70, 0.3f, Ease::InQuad);
        Say(tortoise, "Oh! And I thought I was on form today.");
        Play("frog");
        co_await frog->JumpTo(frog->PlaceIn(GetNode()), 0, 0.1f);
        frog->SetParent(GetNode());
        co_await frog->JumpTo(finish->position, 160, 0.7f);
        frog->Vanish(0.3f);
    }
};
LEVEL(Level1041);
