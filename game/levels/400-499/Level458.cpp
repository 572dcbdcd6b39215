/*
 * The teeth, alone or in their glass, have to reach the mill or the beans, and Grind does the
 * rest. Tapping the mill only turns the crank. The old man may get the teeth first: PutIn then
 * makes his mouth their home.
 */
#include "game/levels/framework/Level.h"

// The mill has nothing to bite with, and the false teeth do nothing else.
class Level458 : public LevelBase {
    PIECE(Node, mill, hopper, crank, beans, teeth, glass, oldMan, wish, hunger);
    PIECES(Person, doctors, 3);
    PIECES(Node, steam, 3);
    static constexpr float grinding = 3;
    static constexpr Vec2 gums{0, -44};

    void Start() override {
        teeth->StartPlaying("shake", 3, 0.15f);
        WhenTapped(mill, [this] { Crank(); });
        WhenBrought(Pieces{teeth, glass}, Pieces{mill, beans}, [this] { Win(Grind()); });
        WhenBrought(teeth, oldMan, [this] { PutIn(); });
    }

    void PutIn() {
        teeth->SetParent(oldMan);
        // Set before SendHome, which then takes them to his gums and not to their old place.
        teeth->SetHome(gums);
        SendHome(teeth);
        wish->ReplaceWith(hunger);
        Teach(oldMan, "tap", "What can I sink my teeth into?");
        Say(oldMan, "Aaah! What can I sink my teeth into?");
    }

    void Crank() {
        Play("roll");
        crank->TurnBy(-360, 0.8f);
        beans->Shake(6, 0.8f);
        Say(mill, "That only tickles them.");
    }

    Routine Grind() {
        // Whichever of these was dragged has to be back in place for the scene.
        for (Node& piece : Pieces{glass, mill, beans}) SendHome(piece);
        teeth->SetParent(mill);
        co_await teeth->SeatOn(hopper);
        Repeat("knock", 0.25f);
        mill->Shake(6, grinding);
        Say(teeth, "Clack, clack, clack!");
        co_await Wait(grinding);
        // Ends the repeated knocking, and comes before the next sound so as not to cut that off
        // too.
        StopSounds();
        Play("wow");
        for (Node& one : steam) one.PopIn();
        for (Person& doctor : doctors) {
            doctor.SetFace("astonished-face");
            doctor.TurnTo(0, 0.2f);
        }
    }
};
LEVEL(Level458);
