/*
 * Pairs ten animals, two to a knot, by giving partners the same colour or bringing one to the
 * other; both ways end in Marry. worn holds each animal's index into colours, where 0 marries
 * nobody, and married holds a flag for each knot. Four couples win, and Kiss closes the level.
 */
#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// Couples hold tails, and wear the same colour. The last one may stay green.
class Level988 : public LevelBase {
    PIECES(Node, animals, 10);
    PIECES(Stroke, tails, 10);
    PIECES(Node, knots, 5);              // where two tails meet
    PIECE(Node, toad);
    PIECE(Stroke, tongue);
    VALUE(std::vector<int>, knotOf);     // for each animal
    VALUE(std::vector<std::string>, colours);
    int worn[10] = {};
    bool married[5] = {};

    void Start() override {
        for (int i = 0; i < animals.size(); i++) {
            tails[i].SetPoints(Curl(animals[i].position, knots[knotOf[size_t(i)]].position));
            Wear(i, 0);
            WhenTapped(animals[i], [this, i] { Change(i); });
            WhenBrought(animals[i], animals[Partner(i)], [this, i] { Marry(i); });
        }
        WhenTapped(knots, [this](int knot) {
            Play("kiss");
            for (int i = 0; i < animals.size(); i++) if (knotOf[size_t(i)] == knot) animals[i].Shake(8);
        });
    }

    // Down or up to the knot, and once around it.
    static std::vector<Vec2> Curl(Vec2 from, Vec2 knot) {
        constexpr float radius = 20;
        std::vector<Vec2> points;
        const float side = from.y > knot.y ? 90 : -90;
        const Vec2 way = knot + Turned({radius, 0}, side) - from;
        // Height runs evenly while the sideways part eases in and out: at a quarter of the height
        // it has done about 0.16 of its way. So the tail is upright at both ends.
        for (float t = 0; t < 1; t += 0.05f) points.push_back(from + way * Vec2{t * t * (3 - 2 * t), t});
        // Goes on from the point where the first part ends, and stops at 315 degrees, just short
        // of a full circle.
        for (float turn = 0; turn < 330; turn += 15) points.push_back(knot + Turned({radius, 0}, side + turn));
        return points;
    }

    // The search ends only at a match, so knotOf must name each knot twice.
    int Partner(int animal) const {
        int other = 0;
        while (other == animal || knotOf[size_t(other)] != knotOf[size_t(animal)]) other++;
        return other;
    }

    bool IsMarried(int animal) const { return married[knotOf[size_t(animal)]]; }

    void Wear(int animal, int colour) {
        worn[animal] = colour;
        for (Node* part : {&animals[animal], static_cast<Node*>(&tails[animal])}) part->SetColour(colours[size_t(colour)]);
    }

    // Nobody else wears the colour of a married couple.
    int ColourAfter(int colour) const {
        auto isTaken = [&](int wanted) {
            for (int i = 0; i < animals.size(); i++) if (IsMarried(i) && worn[i] == wanted) return true;
            return false;
        };
        // Tries at least one step and wraps round at the end. Couples don't wear 0, so the loop
        // comes to a stop there at the latest.
        do colour = (colour + 1) % int(colours.size()); while (isTaken(colour));
        return colour;
    }

    void Change(int animal) {
        if (IsMarried(animal)) return Say(toad, "Too late!");
        Play("pop");
        Wear(animal, ColourAfter(worn[animal]));
        const int partner = Partner(animal);
        if (worn[animal] && worn[animal] == worn[partner]) return Marry(animal);
        tails[partner].SetColour(colours[size_t(worn[animal])]);
        // The partner's tail has only borrowed the colour, and worn still holds the real one. It's
        // read when the time is up, so a change or a wedding in between isn't undone.
        After(0.7f, [this, partner] { Wear(partner, worn[partner]); });
        for (int i = 0; i < animals.size(); i++)
            if (i != animal && worn[animal] && worn[i] == worn[animal]) return Say(animals[animal], "Excuse me, we've never met!");
    }

    void Marry(int animal) {
        if (IsMarried(animal)) return Say(toad, "Too late!");
        const int colour = worn[animal] ? worn[animal] : ColourAfter(0);
        // Takes the colour from everyone else who wears it. The animal itself loses it too, which
        // is why colour was copied first and is put on again below.
        for (int i = 0; i < animals.size(); i++) if (worn[i] == colour) Wear(i, 0);
        for (int one : {animal, Partner(animal)}) {
            Wear(one, colour);
            SendHome(animals[one]);
            animals[one].SetMood("in love", 1.5f);
        }
        married[knotOf[size_t(animal)]] = true;
        Play("bell");
        if (std::ranges::count(married, false) == 1) Win(Kiss());
    }

    Routine Kiss() {
        for (int i = 0; i < animals.size(); i++) if (!IsMarried(i)) Wear(i, 0);
        co_await Wait(0.8f);
        // i counts the couples but picks an animal, so the first five animals have to hang on five
        // different knots. The fifth kiss goes to the toad.
        for (int i = 0; i < knots.size(); i++) {
            const bool misses = i + 1 == knots.size();
            Say(animals[i], "I do!");
            tongue->SetPoints({animals[i].position, misses ? toad->position : animals[Partner(i)].position});
            Play("kiss");
            co_await Wait(0.5f);
        }
        tongue->SetPoints({});
        toad->SetMood("in love");
        Say(toad, "Oh! You may now kiss the ... Never mind.");
    }
};
LEVEL(Level988);
