#include "game/levels/framework/Level.h"

// Her knees can't manage the stairs, but the banister goes all the way down.
class Level73 : public LevelBase {
    PIECES(Node, rails, 4);
    PIECE(Node, newspaper, taxi, hat);
    PIECE(Person, lady);
    bool tired = false;                  // now she sits down wherever she can
    const std::vector<Vec2> corners = {{-200, 155}, {165, -10}, {-200, -175}, {165, -330}};

    void Start() override {
        for (int i = 0; i < rails.size(); i++) {
            // Down, which is to the left and to the right by turns.
            WhenSwiped(rails[i], i % 2 ? "-70..25" : "155..250", [this] { Win(Slide()); });
            WhenBrought(lady, rails[i], [this, i] {
                if (SitsOn(rails[i]) || std::exchange(tired, true)) Win(Slide());
                else Walk();
            });
        }
    }

    // Her feet are off the steps.
    bool SitsOn(const Node& rail) const {
        float above = rail.World().In(lady->Place()).y;
        return above > 35 && above < 88;
    }

    void Walk() {
        SendHome(lady);
        Play("ouch");
        Say(lady, "Ow, my knee! And 71 steps to go! If only I could sit down.");
    }

    Routine Slide() {
        lady->SetPose("sit");
        lady->SetFace("star-struck");
        Play("slide");
        Say(lady, "Wheeeee!");
        co_await lady->MoveTo({165, 320}, 0.3f);
        for (Vec2 corner : corners) {
            co_await lady->MoveTo(corner, 0.6f, Ease::Linear);
            if (corner == corners.front()) newspaper->JumpTo({60, -60}, 60, 0.6f);
        }
        co_await lady->JumpTo(taxi->position, 60, 0.4f);
        lady->Hide();
        taxi->Punch(0.2f);
        Play("horn");
        hat->Show();
        co_await hat->MoveTo({305, -360}, 1.5f, Ease::InOutSine);
    }
};
LEVEL(Level73);
