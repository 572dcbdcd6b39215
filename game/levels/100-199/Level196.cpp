#include "game/levels/framework/Level.h"

// Dad knew how it would end: he had pulled off a petal in advance, and it's in his hair.
class Level196 : public LevelBase {
    PIECE(Node, daisy, hairPetal);
    PIECES(Node, petals, 8);
    PIECE(Person, girl, father);
    std::vector<Node*> left;

    void Start() override {
        for (Node& petal : petals) {
            left.push_back(&petal);
            WhenSwiped(petal, [this, &petal] { Pluck(petal); });
            WhenTapped(petal, [this, &petal] { Pluck(petal); });
        }
        WhenSwiped(daisy, [this] { if (!left.empty()) Pluck(*left.front()); });
        WhenSwiped(hairPetal, [this] { Find(); });
        WhenTapped(hairPetal, [this] { Find(); });
    }

    void Pluck(Node& petal) {
        if (std::erase(left, &petal) == 0) return;
        Blow(petal, 90 + petal.angle);
        Decide(left.size() % 2 == 1);
    }

    void Blow(Node& petal, float angle) {
        Play("swish");
        petal.MoveBy(Turned({200, 0}, angle), 1);
        petal.FadeOut(1);
    }

    void Decide(bool up) {
        if (up) Play("laugh");
        Say(up ? girl : father, up ? "Stay up!" : "Bed!");
        girl->SetFace(up ? "grinning-face" : "weary-face");
        girl->SetPose(up ? "cheer" : "stand");
        father->SetFace(up ? "weary-face" : "grinning-face");
        father->SetPose(up ? "stand" : "cheer");
    }

    void Find() {
        if (!left.empty()) return Say(father, "Not yet! I mean: what petal?");
        Win(2);
        Blow(hairPetal, 45);
        Decide(true);
        father->SetFace("flushed-face");
    }
};
LEVEL(Level196);
