/*
 * Drawing a line over the rocks, or walking a plumber past them, adds their indices to way through
 * Reach. The sixth entry closes the figure, and IsStar decides whether it wins. Step redraws the
 * track up to the finger or the plumber. Letting go leads to Judge, which comments on the attempt
 * and clears it.
 */
#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

// Five rocks make a star, famous or not, if the line always leaves one out, or bends inwards between them.
class Level153 : public LevelBase {
    PIECES(Node, rocks, 5);
    PIECES(Person, plumbers, 2);
    PIECE(Stroke, track);
    PIECE(Node, helicopter, carpet);
    std::vector<int> way;                // the rocks that it has come to
    int bends = 0;                       // inwards, on that way
    size_t length = 0;                   // of the stroke, in points
    static constexpr Vec2 middle = {85, -66};
    static constexpr float inner = 165;

    void Start() override {
        WhenDrawn(rocks, [this](int i) { Reach(i); });
        WhenLifted([this] { Judge(length > 9); });
        WhenPasses(plumbers, rocks, [this](int, int rock) { Reach(rock); });
        WhenDropped(plumbers, [this] { if (!way.empty()) Judge(true); });
        When([this] { return !way.empty() && Distance(Tip(), middle) < inner; }, [this] { bends++; });
    }

    // The finger draws, or a plumber walks the star.
    Vec2 Tip() {
        for (Person& plumber : plumbers)
            if (plumber.IsHeld()) return plumber.position;
        // With nothing drawn it falls back on the last rock, so callers must first check that way
        // isn't empty.
        return Drawn().empty() ? rocks[way.back()].position : Drawn().back();
    }

    void Reach(int rock) {
        // Lingering at a rock counts once. It also means that two neighbours in way always differ.
        if (!way.empty() && way.back() == rock) return;
        way.push_back(rock);
        rocks[rock].Punch(0.15f);
        Play("pop");
        if (way.size() == 6 && IsStar()) Win(Land());
    }

    bool IsStar() const {
        // Steps are counted round the circle of five: 0, 2, 4, 1, 3, 0 leaps 2 each time, as (1 -
        // 4 + 5) % 5 is 2 as well. The way needs at least two rocks.
        int leap = (way[1] - way[0] + 5) % 5;
        for (size_t i = 1; i < way.size(); i++)
            if ((way[i] - way[i - 1] + 5) % 5 != leap) return false;
        // Leaps of 2 or 3 cross the middle. Going from neighbour to neighbour needs a bend on each
        // side instead: five for the six entries of a closed way.
        return leap == 2 || leap == 3 || bends + 1 >= int(way.size());
    }

    void Step() override {
        // Measured before the return, so that a long stroke which touched no rock still gets its
        // answer.
        length = Drawn().size();
        // After the win, Land has drawn the finished star, which must not be overwritten.
        if (IsOver() || way.empty()) return;
        std::vector<Vec2> points;
        for (int rock : way) points.push_back(rocks[rock].position);
        points.push_back(Tip());
        track->SetPoints(points);
    }

    // Snow covers what isn't a star.
    void Judge(bool hasDrawn) {
        if (way.size() > 3 && IsStar()) Say(helicopter, "I can see most of a star. Where's the rest?");
        else if (hasDrawn)
            Say(helicopter, way.empty() ? "Gone with the wind. Is there nothing solid down there?"
                : way.size() > 5 ? "A potato? I don't fly potatoes." : "Is that all? That's no star.");
        else if (!way.empty()) Say(helicopter, "That's a dot. I only fly stars.");
        way.clear();
        bends = 0;
        track->SetPoints({});
    }

    Routine Land() {
        Play("sparkle");
        track->SetPoints({rocks[0].position, rocks[2].position, rocks[4].position, rocks[1].position, rocks[3].position, rocks[0].position});
        track->SetColour("#fcc21b");
        for (Person& plumber : plumbers) plumber.SetFace("star-struck");
        co_await Wait(0.7f);
        carpet->PopIn();
        Say(helicopter, "Madam! Are these two with you?");
    }
};
LEVEL(Level153);
