/*
 * Dresses the inspector in breakfast until the crying baby takes him for his dad. Wear counts the
 * pieces, and the third one starts Smile; the teddy, the photo and food brought straight to the
 * baby go back home and change no count.
 */
#include "game/levels/framework/Level.h"

// A baby knows his dad by curls, glasses and a moustache, and breakfast has all three.
class Level519 : public LevelBase {
    PIECES(Node, breakfast, 3);                  // grapes, pretzel, croissant
    PIECES(Node, places, 3);                     // on the inspector's head, eyes and lip
    PIECE(Node, teddy, babyPos, photo, baby);
    PICTURE(happy);
    PIECE(Person, inspector, mother);
    int count = 0;

    void Start() override {
        WhenBrought(breakfast, inspector, [this](int i) { Wear(i); });
        WhenBrought(breakfast, baby, [this](Node& food) { ThrowBack(food); });
        WhenBrought(teddy, baby, [this] { ThrowBack(teddy); });
        WhenBrought(photo, baby, [this] { LookBehind(); });
        Repeat("babyCry", 4);
    }

    void ThrowBack(Node& thing) {
        SendHome(thing);
        Play("swish");
        Say(baby, "Dada!");
    }

    void LookBehind() {
        SendHome(photo);
        baby->SetPicture(happy, 1.5f);
        Say(mother, "He looked behind it. Nobody there.");
    }

    void Wear(int thing) {
        Play("snap");
        // Each piece has the place of its own number, so the order in which they're brought
        // doesn't matter.
        breakfast[thing].SeatOn(places[thing]);
        if (++count == breakfast.size()) Win(Smile());
        else Say(baby, "Da ...?");
    }

    Routine Smile() {
        // The crying set going in Start would otherwise repeat through the happy ending.
        StopSounds();
        Say(baby, "Dada!");
        baby->SetPicture(happy);
        inspector->SetFace("flushed-face");
        co_await Wait(0.6f);
        co_await teddy->SeatOn(babyPos, 0.6f);
        Play("babyLaugh");
        breakfast[2].StartPlaying("shake", 5, 0.3f);
        mother->SetFace("smiling-face-with-hearts");
    }
};
LEVEL(Level519);
