/*
 * Serves three ghosts from three cards and wins when all are fed. Deal puts the cards out in turn.
 * Dragging a card or the wizard to a ghost leads to Serve, which compares the card with ordered.
 * Ghost 2 sleeps as long as redEye is shown, and Wake takes that away. A right card goes on to
 * Feed, which counts the meals and passes Leave to Win at the third.
 */
#include "game/levels/framework/Level.h"

// They ordered breakfast two hundred years ago. The third one has to be woken for his.
class Level498 : public LevelBase {
    PIECES(Node, ghosts, 3);
    PIECES(Node, tables, 3);
    PIECES(Node, cards, 3);              // croissant, bill, ice cream
    PIECES(Node, lamps, 2);
    PIECE(Node, redEye, yellowEye, counter);
    PIECE(Person, wizard);
    const std::vector<int> ordered = {0, 2, 0};
    int next = 0, fed = 0;
    bool isFed[3] = {};

    void Start() override {
        WhenTapped(Pieces{wizard, counter}, [this] { Deal(); });
        WhenBrought(wizard, counter, [this] {
            SendHome(wizard);
            Deal();
        });
        WhenTapped(yellowEye, [this] {
            Ring();
            if (Sleeps(2)) Say(ghosts[2], "Zzz ... Was that next door?");
        });
        WhenSwiped(redEye, [this] { Wake(); });
        // i is captured by value, since the handlers outlive the loop. A ghost and its table react
        // alike, so it doesn't matter which of them is hit.
        for (int i = 0; i < ghosts.size(); i++) {
            WhenTapped(ghosts[i], [this, i] { Moan(i); });
            for (Node* goal : {&ghosts[i], &tables[i]}) {
                WhenBrought(cards, *goal, [this, i](int card) { Serve(card, i); });
                WhenBrought(yellowEye, *goal, [this, i] { Ring(i); });
                WhenBrought(wizard, *goal, [this, i] { Call(i); });
            }
        }
    }

    void Deal() {
        Node& card = cards[next];
        // The turn stays with this card until it's gone. The order is 0, 1, 2, 0, so the second
        // croissant comes after the other two are dealt and the first is eaten.
        if (card.IsShown()) return Say(wizard, "One dish a century, please!");
        Play("swish");
        card.position = card.Home();
        card.PopIn();
        next = (next + 1) % cards.size();
    }

    bool Sleeps(int ghost) const { return ghost == 2 && redEye->IsShown(); }

    void Moan(int ghost) {
        Play(Sleeps(ghost) ? "snore" : "ghost");
        Say(ghosts[ghost], Sleeps(ghost) ? "Zzz ..." : "Woooo ... huuungry!");
    }

    // On its shelf it's too far away.
    void Ring() {
        Play("alarm");
        yellowEye->Shake(8);
        redEye->Shake(8);
    }

    void Ring(int ghost) {
        SendHome(yellowEye);
        Ring();
        if (ghost == 2) Wake();
        else Say(ghosts[ghost], "We've been awake since 1820.");
    }

    void Wake() {
        // Both a swipe and the alarm lead here, and once she's awake there's nothing left to do.
        if (!redEye->IsShown()) return;
        redEye->Vanish();
        Say(ghosts[2], "Yaaawn. Breakfast?");
    }

    // He serves what he has got.
    void Call(int ghost) {
        SendHome(wizard);
        int card = ordered[ghost];
        // Goes through Serve like a dragged card, so a sleeping or fed ghost is dealt with there.
        if (cards[card].IsShown()) Serve(card, ghost);
        else Say(wizard, "I'll see what we've got.");
    }

    void Serve(int card, int guest) {
        Node& ghost = ghosts[guest];
        // Comes before the checks, so that a refused card goes back as well.
        SendHome(cards[card]);
        if (isFed[guest]) return;
        if (Sleeps(guest)) return Say(ghost, "Zzz ...");
        if (card == ordered[guest]) {
            // Set at once, so a second card during the meal is turned away.
            isFed[guest] = true;
            return void(Feed(cards[card], ghost));
        }
        Play("ghost");
        for (Node& lamp : lamps) lamp.Shake(12);
        Say(ghost, card == 1 ? "Breakfast first!" : "I didn't order that!");
    }

    Routine Feed(Node& food, Node& ghost) {
        // Counted before the first wait, so the win is settled when the third ghost starts to eat.
        if (++fed == ghosts.size()) Win(Leave());
        ghost.SetTouchable(false);
        Play("eat");
        food.Vanish();
        ghost.Punch(0.15f);
        Say(ghost, "At last!");
        co_await Wait(1.2f);
        ghost.FadeOut(1);
    }

    Routine Leave() {
        // Lasts as long as the 1.2 seconds of eating and the 1 second of fading in Feed, so the
        // last ghost is gone by then.
        co_await Wait(2.2f);
        Say(wizard, "And the jam's on its way!");
    }
};
LEVEL(Level498);
