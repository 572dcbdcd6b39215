/*
 * Coffee and hot water, poured in either order, turn the cup into cupFull, and bringing that to
 * the sleeping car wins. The cupboard has to be opened to show the coffee, and the kettle boiled
 * to become kettleHot. The set of added pieces tells Add whether the cup is complete.
 */
#include "game/levels/framework/Level.h"

#include <set>

// What he needs in the morning before he can start, his car needs too: a coffee.
class Level288 : public LevelBase {
    PIECE(Node, cupboard, cupboardOpen, coffee, kettle, kettleHot, cup, cupFull, carAsleep, carAwake);
    PIECE(Person, man);
    std::set<const Node*> added;

    void Start() override {
        WhenTapped(cupboard, [this] { Open(); });
        WhenTapped(kettle, [this] { Boil(); });
        WhenBrought(coffee, cup, [this] { Add(coffee); });
        WhenBrought(kettleHot, cup, [this] { Add(kettleHot); });
        WhenBrought(cupFull, man, [this] { Sip(); });
        WhenBrought(cupFull, carAsleep, [this] { Win(Wake()); });
    }

    void Open() {
        Play("door");
        cupboard->ReplaceWith(cupboardOpen);
        coffee->Show();
    }

    Routine Boil() {
        // As a local of the coroutine, the lock is held across the wait and released only after
        // kettleHot has taken the kettle's place.
        Lock lock(kettle);
        Play("buttonClick");
        kettle->Shake(5, 2);
        co_await Wait(2);
        Play("whistle");
        kettle->ReplaceWith(kettleHot);
    }

    void Add(Node& what) {
        // The insert reports false for a piece already in the set, so a second drop during the
        // half second of Vanish neither pours nor counts again.
        if (!added.insert(&what).second) return;         // it's only on its way out
        Play("pour");
        what.Vanish(0.5f);
        cup->Punch(0.3f);
        // The set holds distinct pieces, so a size of 2 means both are in. With kettleHot first,
        // the size is 1 and he asks for coffee.
        if (added.size() == 2) cup->ReplaceWith(cupFull);
        else Say(man, &what == &kettleHot.Get() ? "Hot water. Now it just needs coffee!" : "Dry. Now it just needs hot water!");
    }

    // Now he is awake. The car isn't.
    void Sip() {
        // His sip doesn't use the cup up: it goes back, ready to be brought to the car.
        SendHome(cupFull);
        Play("swallow");
        man->SetFace("grinning-face-with-big-eyes");
        Say(man, "Ah! NOW I can start.");
    }

    Routine Wake() {
        Play("swallow");
        cupFull->Vanish(1);
        co_await Wait(1);
        Play("horn");
        carAsleep->ReplaceWith(carAwake);
        co_await carAwake->Punch(0.15f);
        Play("car");
        carAwake->MoveBy({900, 0}, 0.7f, Ease::InQuad);
        man->SetFace("astonished-face");
    }
};
LEVEL(Level288);
