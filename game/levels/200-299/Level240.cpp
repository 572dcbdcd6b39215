/*
 * A crying baby is cheered up with a windmill on a giant's hand. Two ways of bringing the pieces
 * together win through Give, while a tap merely turns the sails.
 */
#include "game/levels/framework/Level.h"

// A toy for a giant is a windmill.
class Level240 : public LevelBase {
    PIECE(Node, windmill, sails, hand, tears, flood, tub);
    PIECE(Person, baby);

    void Start() override {
        Loop("babyCry");
        WhenBrought(windmill, baby, [this] { Win(Give()); });
        WhenBrought(hand, windmill, [this] { Win(Give()); });
        WhenTapped(windmill, [this] { sails->TurnBy(170, 1); });
    }

    Routine Give() {
        // Ends the crying loop from Start. It has to come before the new sounds, or it would cut
        // them off as well.
        StopSounds();
        Play("snap");
        Play("babyLaugh");
        Play("wind");
        baby->SetFace("grinning-squinting-face");
        SendHome(hand);
        windmill->SeatOn(hand, 0.3f);
        sails->StartPlaying("spin", 1, 0.6f);
        tears->FadeOut(0.4f);
        for (Node& sinking : Pieces{flood, tub}) sinking.MoveBy({0, -60}, 2);
        co_await Wait(1.5f);
    }
};
LEVEL(Level240);
