/*
 * Start covers the lawn with 400 tufts, and the held mower then follows the finger like a car.
 * Every physics step goes from Drive, which turns and moves the mower, to Mow, which cuts what is
 * under the blade. A stone under it ends in Break, and a lawn that is nearly bare ends in Wake.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The stones can be carried off the lawn before the mower comes by. It is somebody's hair.
class Level861 : public LevelBase {
    PIECE(Node, field, lawn, tuft, face, mower, blade, smoke);
    PIECES(Node, stones, 3);
    static constexpr int columns = 20, rows = 20, leftOver = 40;
    // Of the mower, which steers like a car, in units and degrees.
    static constexpr float fastest = 18, deadZone = 26, turnPerUnit = 0.75f, creep = 0.25f, reverseAngle = 115;
    std::vector<Node*> grass;
    Vec2 grip;                       // from the finger to the mower

    void Start() override {
        // The corner is the middle of the first cell: on a lawn 400 wide the cells are 20 wide and
        // the first tuft stands at -200 + 10 = -190.
        Vec2 spacing = lawn->size * Vec2{1.f / columns, 1.f / rows}, corner = lawn->size * -0.5f + spacing * 0.5f;
        for (int row = rows; row-- > 0;)
            for (int column = 0; column < columns; column++) {
                Node& next = tuft->Copy("grass");
                next.position = corner + spacing * Vec2{float(column), float(row)} + Vec2{Random(-6, 6), Random(-6, 6)};
                next.Show();
                grass.push_back(&next);
            }
        for (Node& stone : stones) {
            WhenDropped(stone, [this] { Play("snap"); });
            WhenTapped(stone, [this, &stone] { Say(stone, "I don't grow here. I'm just lying around."); });
        }
        // Remembering the offset keeps the mower from jumping to centre itself under the finger.
        WhenTapped(mower, [this] { grip = mower->position - mower->Finger(); });
    }

    void PhysicsStep() override {
        if (mower->IsHeld()) Drive(mower->Finger() + grip - mower->position);
    }

    // Pulled aside it turns as it goes, pulled back it backs up straight.
    void Drive(Vec2 pull) {
        if (Length(pull) < deadZone) return;
        Vec2 parts = Turned(pull, -mower->angle);            // to its right and ahead
        // Sideways pull adds a quarter of itself, so the mower can creep round a bend. A pull of
        // 40 straight to the right gives a step of 10; the limit is 18 either way.
        float step = std::clamp(parts.y + creep * std::abs(parts.x), -fastest, fastest);
        // The angle is measured from straight ahead, and the turn is bound to the step: 10 units
        // allow at most 7.5 degrees, so it can't spin on the spot.
        float aside = Signed(AngleOf(parts) - 90), most = std::abs(step) * turnPerUnit;
        if (std::abs(aside) < reverseAngle) mower->angle += std::clamp(aside, -most, most);
        Vec2 place = mower->position + Turned({0, step}, mower->angle);
        Rect room = field->Bounds();
        mower->position = {std::clamp(place.x, room.low.x, room.high.x), std::clamp(place.y, room.low.y, room.high.y)};
        Mow();
    }

    void Mow() {
        // A stone counts if it lies on the lawn and isn't being held, so it can be carried past
        // the blade. The return comes before any grass is cut.
        for (Node& stone : stones)
            if (!stone.IsHeld() && lawn->Holds(stone.Place()) && stone.Meets(blade)) return Break(stone);
        // Cut tufts leave the list at once but stay in view while they fly off and fade.
        std::erase_if(grass, [this](Node* tuft) {
            if (!blade->Holds(tuft->Place())) return false;
            tuft->MoveBy({Random(-50, 50), Random(-50, 50)}, 0.3f);
            tuft->FadeOut(0.3f);
            return true;
        });
        // Won with 40 tufts or fewer to go, so nobody has to hunt for the last blades; the rest
        // fade by themselves.
        if (grass.size() > leftOver) return;
        for (Node* tuft : grass) tuft->FadeOut(0.25f);
        Win(Wake());
    }

    Routine Wake() {
        co_await Wait(0.4f);
        Play("yawn");
        co_await face->PopIn();
        Say(face, "Lovely! And now the beard.");
    }

    void Break(Node& stone) {
        Play("crack");
        stone.Shake(8);
        mower->Shake(14);
        Say(mower, "Crunch! I only eat grass.");
        smoke->SetPlace(stone.Place());
        smoke->PopIn();
        Res();
    }
};
LEVEL(Level861);
