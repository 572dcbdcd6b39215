#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

// Whoever the stroke passes gets up, so it has to wind its way between those who want to sleep.
class Level947 : public LevelBase {
    PIECE(Node, pad);
    PIECE(Stroke, stroke);
    PIECES(Person, greens, 7);
    PIECES(Person, others, 9);
    static constexpr float reach = 35;           // from the middle of a sleeper to each side
    static constexpr float spacing = 10;         // so small that a fast finger skips nobody
    std::vector<Vec2> points;
    const Pointer* finger = nullptr;             // that draws; others don't count

    void Start() override {
        WhenPressed(pad, [this] { if (points.empty()) Begin(); });
        WhenReleased(pad, [this] { if (!finger->down) Reset(); });
    }

    void Begin() {
        finger = pad->Get<Button>()->Held().back();
        Touch(finger->In(GetScene()));
    }

    void Step() override {
        if (points.empty()) return;
        Vec2 from = points.back(), way = finger->In(GetScene()) - from;
        int parts = int(Length(way) / spacing);
        for (int i = 1; i <= parts && !IsOver(); i++) Touch(from + way * (float(i) / float(parts)));
        stroke->SetPoints(points);
    }

    void Touch(Vec2 point) {
        points.push_back(point);
        bool allUp = true;
        for (Person& green : greens) {
            if (Meets(green, point)) GetUp(green, "grinning-face");
            allUp &= IsUp(green);
        }
        if (allUp) Win(1.2f);
        for (Person& other : others) {
            if (!Meets(other, point)) continue;
            GetUp(other, "angry-face");
            Res(0.45f);
        }
    }

    static bool IsUp(const Person& person) { return person.angle == 0; }

    static bool Meets(const Person& sleeper, Vec2 point) {
        Vec2 way = point - sleeper.Place();
        return !IsUp(sleeper) && std::abs(way.x) <= reach && std::abs(way.y) <= reach;
    }

    void GetUp(Person& person, const char* face) {
        Play("snap");
        person.angle = 0;
        person.SetFace(face);
        person.Punch(0.12f, 0.25f);
    }

    void Reset() {
        points.clear();
        stroke->SetPoints(points);
        bool anyUp = false;
        for (Person& green : greens) {
            anyUp |= IsUp(green);
            green.angle = 90;
            green.SetFace("relieved-face");
        }
        if (anyUp) Play("swish");
    }
};
LEVEL(Level947);
