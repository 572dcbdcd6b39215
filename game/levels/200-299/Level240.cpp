#include "game/levels/framework/Level.h"

// A toy for a giant is a windmill.
class Level240 : public LevelBase {
    PIECE(Node, windmill, sails, hand, tears, flood, tub);
    PIECE(Person, baby);

    void Start() override {
        Loop("babyCry");
        WhenBrought(windmill, baby, [this] { Give(); });
        WhenBrought(hand, windmill, [this] { Give(); });
        WhenTapped(windmill, [this] { sails->TurnBy(170, 1); });
    }

    void Give() {
        Win(2.5f);
        StopSounds();
        Play("babyLaugh");
        Play("wind");
        baby->SetFace("grinning-squinting-face");
        SendHome(hand);
        windmill->SeatOn(hand, 0.3f);
        sails->StartPlaying("spin", 1, 0.6f);
        tears->FadeOut(0.4f);
        for (Node& sinking : Pieces{flood, tub}) sinking.MoveBy({0, -60}, 2);
    }
};
LEVEL(Level240);
