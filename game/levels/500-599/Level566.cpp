/*
 * Turns 81 into 18 and the old lady into a young one. Dragging one digit to the other's place,
 * holding the mirror to the cake or turning the phone upside down all lead to Swap. Until then,
 * picking up a digit just gives her a glimpse, which is undone when the digit is home again.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// Only the cake says that she's 81. The other way round it's 18.
class Level566 : public LevelBase {
    PIECES(Node, digits, 2);
    PIECE(Node, cake, stick, motorbike, mirror);
    PIECE(Person, lady);

    void Start() override {
        for (Node& digit : digits) {
            // Comparing addresses tells which of the two digits was picked up.
            WhenTaken(digit, [this, &digit] { GrowYounger(&digit == &digits[0] ? "Waah!" : "Too young for the motorbike!"); });
            WhenDropped(digit, [this, &digit] { if (IsInOthersPlace(digit)) Win(Swap()); });
            // The test keeps a digit that comes home late from spoiling her new face.
            WhenHome(digit, [this] { if (!IsOver()) lady->SetFace("pensive-face"); });
        }
        WhenBrought(mirror, cake, [this] { Win(Swap()); });
        WhenSwiped(cake, [this] { Say(lady, "No cake for me while it says 81!"); });
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(Swap()); });
    }

    bool IsInOthersPlace(Node& digit) {
        Node& other = digits[&digit == &digits[0] ? 1 : 0];
        // The share of the way to the other digit, whichever side it starts from. With homes at 0
        // and 100, the left digit at 90 gives 0.9, and so does the right one at 10, as both signs
        // cancel out.
        float way = (digit.position.x - digit.Home().x) / (other.Home().x - digit.Home().x);
        // Overshooting is allowed up to three times the distance, but not straying 120 or more up
        // or down.
        return way > 0.85f && way < 3 && std::abs(digit.position.y - digit.Home().y) < 120;
    }

    void GrowYounger(const std::string& words) {
        Play("pop");
        lady->SetFace("face-with-open-mouth");
        Say(lady, words);
    }

    Routine Swap() {
        Play("swish");
        // Homes are used, not positions, so the swap comes out right even if a digit was dropped
        // halfway.
        Vec2 left = digits[0].Home(), right = digits[1].Home();
        digits[0].MoveTo(right, 0.3f);
        co_await digits[1].MoveTo(left, 0.3f);
        Play("magic");
        stick->JumpTo(stick->position + Vec2{-500, 200}, 100, 0.7f);
        PersonLook young = LookOf("woman");
        young.pose = "cheer";
        young.face = "smiling-face-with-sunglasses";
        young.shirt = "#3a3042";
        lady->SetLook(young, 190);
        Say(lady, "Eighteen!");
        co_await Wait(1.2f);
        Play("engine");
        motorbike->SetParent(GetNode());
        motorbike->ToFront();
        co_await motorbike->ScaleTo(2.4f, 0.5f);
        // Not waited for, so she and the motorbike leave in the same second.
        lady->MoveBy({900, 0}, 1, Ease::InQuad);
        co_await motorbike->MoveBy({1100, -300}, 1, Ease::InQuad);
    }
};
LEVEL(Level566);
