/*
 * Each petal changes the verdict: odd ones say "Stay up!", even ones "Bed!". Eight petals would
 * end with bed, so the ninth has to come from father's hair. It can be put back on the daisy and
 * plucked there, or swiped or tapped in his hair once the daisy is bare. Both ways lead through
 * Decide, which counts and wins at nine.
 */
#include "game/levels/framework/Level.h"

// Dad knew how it would end: he had pulled off a petal in advance, and it's in his hair.
class Level196 : public LevelBase {
    PIECE(Node, daisy, hairPetal);
    PIECES(Node, petals, 9);             // the last one is his, put back
    PIECE(Person, girl, father);
    std::vector<Node*> left;
    int plucked = 0;

    void Start() override {
        for (Node& petal : petals) {
            // A petal that is hidden at the start can't be plucked until PutBack adds it.
            if (petal.IsShown()) left.push_back(&petal);
            WhenSwiped(petal, [this, &petal] { Pluck(petal); });
            WhenTapped(petal, [this, &petal] { Pluck(petal); });
        }
        WhenSwiped(daisy, [this] { if (!left.empty()) Pluck(*left.front()); });
        WhenSwiped(hairPetal, [this] { Find(); });
        WhenTapped(hairPetal, [this] { Find(); });
        WhenBrought(hairPetal, daisy, [this] { PutBack(); });
    }

    void Pluck(Node& petal) {
        // Nothing is erased for a petal that is gone already, so a second swipe or tap doesn't
        // count.
        if (std::erase(left, &petal) == 0) return;
        // A petal at angle 0 gets 90, which turns {200, 0} into {0, 200}; the others fly off
        // turned by their own angle.
        Blow(petal, 90 + petal.angle);
        Decide();
    }

    void Blow(Node& petal, float angle) {
        Play("swish");
        petal.MoveBy(Turned({200, 0}, angle), 1);
        petal.FadeOut(1);
    }

    void Decide() {
        bool up = ++plucked % 2 == 1;
        // Comes before the faces, because father's depends on IsOver().
        if (plucked == petals.size()) Win(2);
        if (up) Play("laugh");
        Say(up ? girl : father, up ? "Stay up!" : "Bed!");
        girl->SetFace(up ? "grinning-face" : "weary-face");
        girl->SetPose(up ? "cheer" : "stand");
        father->SetFace(IsOver() ? "flushed-face" : up ? "weary-face" : "grinning-face");
        father->SetPose(up ? "stand" : "cheer");
    }

    void Find() {
        if (!left.empty()) return;
        Blow(hairPetal, 45);
        Decide();
    }

    void PutBack() {
        Play("snap");
        hairPetal->Hide();
        petals[8].PopIn();
        // Without this, Pluck would ignore the petal that was put back.
        left.push_back(&petals[8]);
        father->SetFace("flushed-face");
        Say(father, "Oh! How did that get there?");
    }
};
LEVEL(Level196);
