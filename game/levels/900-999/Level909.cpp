/*
 * Opens a laptop while the photo or the man touches it, and shuts it when both are gone. Greet
 * swaps the lid for the open picture, Fill puts the sandwich in, and Shut wins with Toast if there
 * is a filling.
 */
#include "game/levels/framework/Level.h"

// A hot laptop that opens and shuts is a sandwich toaster.
class Level909 : public LevelBase {
    PIECE(Node, photo, laptop, lid, open, filling, sandwich, toast, plate);
    PIECE(Person, man);

    void Start() override {
        for (Node& master : Pieces{photo, man}) {
            WhenMeet(master, laptop, [this] { Greet(); });
            // One master leaving is not enough: with the photo gone but the man still touching, it
            // stays open.
            WhenApart(master, laptop, [this] { if (!photo->Meets(laptop) && !man->Meets(laptop)) Shut(); });
        }
        WhenBrought(sandwich, laptop, [this] { Fill(); });
        WhenTapped(laptop, [this] { Say(laptop, open->IsShown() ? "Yes, master?" : "Only for my master!"); });
    }

    void Greet() {
        // A second master changes nothing.
        if (open->IsShown()) return;
        Play("robot");
        lid->ReplaceWith(open);
        Say(laptop, "Hello, master!");
    }

    void Fill() {
        if (lid->IsShown()) return Refuse(sandwich, laptop, "You've got butter in my eye!");
        Play("sizzle");
        sandwich->Hide();
        filling->Show();
        Say(man, "Warm underneath! What about the top?");
    }

    void Shut() {
        Play("clap");
        if (filling->IsShown()) Win(Toast());
        // The lid comes down with or without a filling.
        open->ReplaceWith(lid);
    }

    Routine Toast() {
        Play("sizzle");
        co_await Wait(1);
        toast->PopIn();
        co_await toast->JumpTo(plate->position, 200, 0.7f);
        Play("tada");
        man->SetFace("face-savoring-food");
    }
};
LEVEL(Level909);
