#include "game/levels/framework/Level.h"

// Under water, what somebody says is in the bubble. Large enough it can be read.
class Level359 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, bubble, door);
    PIECE(Person, diver);
    VALUE(std::string, answer);
    static constexpr float highWater = 330, smallest = 0.13f, largest = 1;

    void Start() override { Play("boil"); }

    void LateStep() override {
        // Bubbles grow as they rise.
        float risen = (bubble->position.y - bubble->Home().y) / (highWater - bubble->Home().y);
        float grown = std::min(largest, smallest + risen);
        if (grown > bubble->scale.x) bubble->scale = {grown, grown};
        if (!IsOver() && entry->Text().size() == answer.size()) Check();
    }

    void Check() {
        if (entry->Text() == answer) {
            Win(0.5f);
            Play("door");
            door->ScaleTo(Vec2{0.15f, 1}, 0.4f);
            diver->SetPose("cheer");
        } else {
            Wrong(entry);
            entry->SetText("");
        }
    }
};
LEVEL(Level359);
