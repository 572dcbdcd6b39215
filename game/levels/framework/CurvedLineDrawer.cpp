/*
 * Begin lays a new stroke at a pressed dot, Step lengthens it under the finger, and End settles it
 * when that finger lifts. Meeting a dot of another colour or an obstacle on the way merely cancels
 * the stroke, whereas a wrong end loses the level. Fits judges the finished curve against the
 * joins made so far. Line is null unless a stroke is being drawn, and only while it isn't null do
 * startDot and finger count.
 */
#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// Dots of one colour are joined in pairs by freehand curves, which cross no other line, no dot of another colour and
// no obstacle. Who begins again at a dot takes up its line. The scene gives "dots" and "obstacles".
class CurvedLineDrawer : public LevelBase {
    using Curve = std::vector<Vec2>;
    static constexpr float pointSpacing = 15;
    static constexpr int curveResolution = 10;
    struct Join {
        const Node *from, *to;
        Stroke* line;
    };
    std::vector<Join> joins;
    Curve controlPoints;
    Stroke* line = nullptr;              // being drawn
    Node* startDot = nullptr;
    const Pointer* finger = nullptr;     // that draws it

    void Start() override {
        for (Node* dot : Named("dots")) {
            Button& button = dot->Need<Button>();
            button.pressed.Add([this, dot] { Begin(*dot); });
            // The drawing finger itself is asked, so that lifting another one doesn't end the
            // line.
            button.released.Add([this] { if (line && !finger->down) End(); });
        }
    }

    void Begin(Node& dot) {
        // One line at a time: a second finger on a dot is ignored.
        if (line) return;
        Scene& scene = GetScene();
        line = static_cast<Stroke*>(&scene.Add(std::make_unique<Stroke>(scene, "line"), scene.root));
        line->SetIndex(Named("dots").front()->Index());
        line->colour = dot.colour;
        startDot = &dot;
        finger = dot.Get<Button>()->Held().back();
        controlPoints = {dot.Place()};
    }

    void Step() override {
        if (!line || Distance(finger->In(GetScene()), controlPoints.back()) <= pointSpacing) return;
        // The dot's old line goes only when the finger is more than 15 away, so a mere tap leaves
        // it standing.
        if (controlPoints.size() == 1) TakeUp(*startDot);
        controlPoints.push_back(finger->In(GetScene()));
        line->SetPoints(Smooth(controlPoints));
        // No end is known yet, so each dot of another colour is in the way. Crossing other lines
        // is tested only in End.
        Node* inTheWay = Touched(line->Points(), nullptr);
        if (inTheWay) inTheWay->Punch(0.2f);
        if (inTheWay || CrossesObstacle(line->Points())) Cancel();
    }

    void TakeUp(const Node& dot) {
        std::erase_if(joins, [&](const Join& join) {
            bool ends = join.from == &dot || join.to == &dot;
            // Must happen inside the test, as the join that holds the pointer is erased right
            // after.
            if (ends) join.line->Destroy();
            return ends;
        });
    }

    void Cancel() {
        line->Destroy();
        line = nullptr;
    }

    // A line that doesn't get to a dot just goes; at a wrong one, or across another line, all is lost.
    void End() {
        Vec2 place = finger->In(GetScene());
        std::vector<Node*> dots = Named("dots");
        auto end = std::ranges::find_if(dots, [&](Node* dot) { return dot->Holds(place, dot->margin); });
        // With a single point the finger was never found more than 15 from the dot: a tap and not
        // a try.
        if (end == dots.end() || controlPoints.size() == 1) return Cancel();
        controlPoints.push_back((*end)->Place());
        line->SetPoints(Smooth(controlPoints));
        if (!Fits(**end)) {
            Cancel();
            return Res(0);
        }
        joins.push_back({startDot, *end, line});
        line = nullptr;
        Play("pop");
        // Each join stands for two dots, so 6 dots need 3.
        if (joins.size() * 2 == dots.size()) Win(1.5f);
    }

    bool Fits(Node& end) const {
        const Curve& curve = line->Points();
        // Coming back to the dot where it began is a wrong end, though the colour is the same.
        bool ofOneColour = &end != startDot && end.colour == startDot->colour;
        auto crosses = [&](const Join& other) { return Cross(curve, other.line->Points()); };
        return ofOneColour && std::ranges::none_of(joins, crosses) && !Touched(curve, &end) && !CrossesObstacle(curve);
    }

    Node* Touched(const Curve& curve, const Node* end) const {
        for (Node* dot : Named("dots"))
            if (dot != startDot && dot != end && dot->colour != startDot->colour && Touches(curve, dot->Place(), dot->size.x / 2)) return dot;
        return nullptr;
    }

    bool CrossesObstacle(const Curve& curve) const {
        return std::ranges::any_of(Named("obstacles"), [&](Node* obstacle) {
            Shape shape = obstacle->Need<Collider>().InScene();
            for (size_t i = 1; i < curve.size(); i++) {
                Shape part;
                part.Add(curve[i - 1]);
                part.Add(curve[i]);
                if (part.Touches(shape)) return true;
            }
            return false;
        });
    }

    // A uniform Catmull-Rom curve through the points.
    static Curve Smooth(const Curve& points) {
        Curve curve;
        // Where a neighbour is missing the end point stands in for it: two points are read as 0,
        // 0, 1, 1, and the curve meets both.
        auto at = [&](int i) { return points[size_t(std::clamp(i, 0, int(points.size()) - 1))]; };
        // Each stretch gives 11 points and repeats the joint, so 3 points make 22.
        for (int i = 0; i + 1 < int(points.size()); i++)
            for (int part = 0; part <= curveResolution; part++)
                curve.push_back(OnCurve(at(i - 1), at(i), at(i + 1), at(i + 2), float(part) / curveResolution));
        return curve;
    }

    static bool Cross(const Curve& one, const Curve& other) {
        for (size_t i = 1; i < one.size(); i++)
            for (size_t j = 1; j < other.size(); j++)
                if (Cross(one[i - 1], one[i], other[j - 1], other[j])) return true;
        return false;
    }

    static bool Cross(Vec2 a, Vec2 b, Vec2 c, Vec2 d) {
        auto area = [](Vec2 one, Vec2 other) { return one.x * other.y - one.y * other.x; };
        float turn = area(b - a, d - c);
        // Parallel parts count as not crossing, and so do those without length that a repeated
        // joint leaves.
        if (std::abs(turn) < 1e-6f) return false;
        // How far along each part the two lines meet, from 0 to 1. For (0, 0) to (10, 0) and (5,
        // -5) to (5, 5) turn is 100 and both shares are 0.5, so they cross.
        float onFirst = area(c - a, d - c) / turn, onSecond = area(c - a, b - a) / turn;
        return onFirst >= 0 && onFirst <= 1 && onSecond >= 0 && onSecond <= 1;
    }

    static bool Touches(const Curve& curve, Vec2 middle, float radius) {
        for (size_t i = 1; i < curve.size(); i++) {
            Vec2 a = curve[i - 1], way = curve[i] - a, to = middle - a;
            float square = way.x * way.x + way.y * way.y;
            // Keeps the nearest point between the ends of the part. From (0, 0) to (10, 0) a
            // middle at (14, 3) gives 1.4, cut to 1, and is 5 away. A part without length is
            // measured from its start, which avoids dividing by zero.
            float share = square < 1e-6f ? 0 : std::clamp((to.x * way.x + to.y * way.y) / square, 0.f, 1.f);
            if (Distance(a + way * share, middle) <= radius) return true;
        }
        return false;
    }
};
LEVEL(CurvedLineDrawer);
