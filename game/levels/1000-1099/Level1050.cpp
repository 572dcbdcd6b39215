/*
 * Either gift wins, whether it is brought to the man or to the tide. The man goes straight to Ask,
 * while the tide goes through Wonder, which awaits the same Ask, so both ways end alike.
 */
#include "game/levels/framework/Level.h"

// The tide has never gone out because nobody has ever asked her.
class Level1050 : public LevelBase {
    PIECE(Node, water, tide, blush, rose, pot, teeth, cat, fish, beach);
    PIECE(Person, man);

    void Start() override {
        for (Node& gift : Pieces{rose, pot}) {
            // Which gift it was isn't passed on: Ask sends the pot home and uses the rose in
            // either case.
            WhenBrought(gift, man, [this] { Win(Ask()); });
            WhenBrought(gift, tide, [this] { Win(Wonder()); });
        }
        WhenTaken(rose, [this] { blush->Appear(1.5f); });
    }

    Routine Wonder() {
        Say(tide, "For me? Who's it from?");
        co_await Wait(2);
        man->Nudge({0, -16});
        co_await Ask();
    }

    Routine Ask() {
        Play("snap");
        pot->GoHome();
        rose->SetParent(man);
        rose->ScaleTo(0.5f, 0.5f);
        co_await rose->SeatOn(teeth, 0.5f);
        man->SetFace("winking-face");
        Say(man, "Would you like to go out with me?");
        co_await Wait(2.4f);
        Play("wow");
        water->ColourTo("#ffa3c4", 0.8f);
        blush->Show();
        Say(tide, "Oh! I'd love to!");
        co_await Wait(1.6f);
        Play("water");
        water->MoveBy({0, -900}, 2.2f, Ease::InQuad);
        // Each keeps its x and takes the beach's y. The rose isn't listed, as it is the man's
        // child by now.
        for (Node& piece : Pieces{man, cat, pot}) piece.MoveTo({piece.position.x, beach->position.y}, 1.5f, Ease::InQuad);
        fish->MoveAlong({{60, 0}, {200, -300}, {260, -900}}, 2.2f);
        // This outlasts the unawaited moves, the longest of which take 2.2 s.
        co_await Wait(2.4f);
    }
};
LEVEL(Level1050);
