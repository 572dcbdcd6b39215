/*
 * Catches a dog's drool in an upturned hat to wet some stamps. The hat goes through PutDown and
 * then TurnOver, remembered in isDown and isBowl. The sausage may come at any point: Tempt reads
 * both flags and chooses Fill, Spill or Drown, which all begin with Drool, and only the bowl wins.
 */
#include "game/levels/framework/Level.h"

// Her mouth is dry, the dog's isn't, and her hat is a bowl once it has been turned over.
class Level775 : public LevelBase {
    PIECE(Node, hat, crown, floor, spot, dog, sausage, nose, drop, drool, puddle, water, flood, letters);
    PIECE(Person, lady);
    PIECES(Node, stamps, 4);
    bool isDown = false, isBowl = false;

    void Start() override {
        WhenBrought(hat, Pieces{floor, dog}, [this] { PutDown(); });
        WhenSwiped(hat, [this] { TurnOver(); });
        WhenTapped(hat, [this] { isDown ? TurnOver() : Say(lady, "My pudding basin? It's a hat!"); });
        WhenTapped(dog, [this] {
            Drip();
            Say(lady, "Plop! That's one stamp's worth.");
        });
        WhenBrought(sausage, dog, [this] { Tempt(); });
    }

    void Tempt() {
        // This has to be asked first, as a bowl is also down.
        if (isBowl) Win(Fill());
        else Res(isDown ? Spill() : Drown());
    }

    Routine PutDown() {
        if (isDown) co_return;
        // Set before the first wait, so that a second call during the move does nothing.
        isDown = true;
        SetDraggable(hat, false);
        co_await hat->MoveTo(spot, 0.3f);
        co_await Drip();
        // She may turn the hat over while the drop falls. Without this check and the one below,
        // the crown would tip back to 0 and the bowl would be a hat again.
        if (isBowl) co_return;
        Say(lady, "It's all running off!");
        co_await crown->TurnTo(30, 0.3f);
        if (!isBowl) crown->TurnTo(0, 0.3f);
    }

    Routine Drip() {
        Lock lock(dog);
        co_await drop->MoveYTo(spot->position.y + 50, 0.5f, Ease::InQuad);
        Play("plop");
        co_await drop->Vanish();
        drop->position = drop->Home();
        drop->PopIn();
    }

    void TurnOver() {
        if (!isDown) return;
        isBowl = true;
        Play("swish");
        crown->TurnTo(180, 0.4f);
        Say(lady, "A bowl! But one drop at a time? That'll take till Easter.");
    }

    Routine Drool() {
        sausage->MoveTo(nose, 0.25f);
        drop->Hide();
        Play("water");
        drool->Show();
        drool->scale.y = 0;
        co_await drool->ScaleTo({1, 1}, 0.4f, Ease::InQuad);
    }

    Routine Spill() {
        co_await Drool();
        puddle->PopIn();
        Say(lady, "It's all running off!");
    }

    Routine Drown() {
        co_await Drool();
        flood->Show();
        flood->MoveYTo(-430, 1.4f);
        lady->SetFace("face-screaming-in-fear");
        Say(lady, "My letters! And my basin's on my head!");
        // These 0.7 seconds lift the letters during the first half of the flood's 1.4.
        co_await letters->MoveBy({0, 60}, 0.7f);
        co_await letters->MoveBy({900, 0}, 1.5f, Ease::InQuad);
    }

    Routine Fill() {
        co_await Drool();
        water->FadeIn(0.6f);
        co_await Wait(0.8f);
        drool->Hide();
        Play("splash");
        lady->SetFace("star-struck");
        Say(lady, "Full to the brim!");
        co_await Wait(0.8f);
        for (Node& stamp : stamps) {
            Play("hit");
            co_await stamp.PopIn(0.25f);
        }
    }
};
LEVEL(Level775);
