#include "game/levels/framework/Level.h"

// Dad knew how it would end: he had pulled off a petal in advance, and it's in his hair.
class Level196 : public LevelBase {
    PIECE(Node, daisy, hairPetal);
    PIECES(Node, petals, 8);
    PIECE(Person, girl, father);
    int count = 0;

    void Start() override {
        WhenSwiped(daisy, [this] { if (count < petals.size()) Pluck(); });
        WhenSwiped(hairPetal, [this] { count < petals.size() ? Say(father, "Not yet! I mean: what petal?") : Find(); });
    }

    void Pluck() {
        Blow(petals[count], 90 - 45 * float(count));
        count++;
        Decide(count % 2 == 1);
    }

    void Blow(Node& petal, float angle) {
        Play("swish");
        petal.MoveBy(Turned({200, 0}, angle), 1);
        petal.FadeOut(1);
    }

    void Decide(bool up) {
        Say(up ? girl : father, up ? "Stay up!" : "Bed!");
        girl->SetFace(up ? "grinning-face" : "weary-face");
        girl->SetPose(up ? "cheer" : "stand");
        father->SetFace(up ? "weary-face" : "grinning-face");
        father->SetPose(up ? "stand" : "cheer");
    }

    void Find() {
        Win(2);
        Blow(hairPetal, 45);
        Decide(true);
        Play("laugh");
        father->SetFace("flushed-face");
    }
};
LEVEL(Level196);
