/*
 * Knocking, by tap or by shake, draws one answer after another from the box, and the last one
 * comes with the coin. Bringing that coin back to the box wins. A coin in sight also puts an end
 * to the knocking.
 */
#include "game/levels/framework/Level.h"

// No machine snores: somebody is asleep in there, and knocking wakes him.
class Level821 : public LevelBase {
    PIECE(Node, box, toes, slot, flap, coin, cup, snore);
    PIECE(Person, man);
    const std::vector<std::string> answers = {"Zz... Hm?", "There's nobody in here!", "Oh, a customer! Try again, please!"};
    int knocks = 0;

    void Start() override {
        WhenTapped(Pieces{box, toes}, [this] { Knock(); });
        WhenShaken([this] { Knock(); });
        WhenBrought(coin, box, [this] { Win(Serve()); });
    }

    void Knock() {
        if (coin->IsShown()) return Say(box, "One coin in the slot, please!");
        Play("knock");
        box->Shake(10);
        snore->Hide();
        Say(box, answers[knocks]);
        // The answer is spoken before the count goes up, so the third knock says the third answer
        // and then returns the coin.
        if (++knocks == int(answers.size())) Return();
    }

    Routine Return() {
        Lock lock(coin);
        Play("coin");
        // Setting the place before showing the coin makes it appear at the slot and jump home from
        // there.
        coin->SetPlace(slot->Place());
        coin->Show();
        co_await coin->JumpTo(coin->Home(), 90, 0.6f);
    }

    Routine Serve() {
        Play("coin");
        coin->Vanish();
        Say(box, "Whirr, clunk, glug, glug ...");
        co_await Wait(1.5f);
        Play("pour");
        co_await Wait(1);
        flap->TurnTo(-70, 0.3f);
        cup->Show();
        co_await cup->MoveBy({-130, 0}, 0.5f);
        man->SetFace("star-struck");
        Say(man, "What a machine!");
    }
};
LEVEL(Level821);
