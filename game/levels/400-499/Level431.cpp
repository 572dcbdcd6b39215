/*
 * The scene starts dark, and each cloud that leaves the moon makes Look check whether another
 * still covers it. When none does, the lights come up and the level is won. Meanwhile the man sets
 * off towards the bear after the reading time, and if he gets there first, Kiss ends the attempt.
 */
#include "game/levels/framework/Level.h"

// He can't see a thing until the moon has no cloud in front of it.
class Level431 : public LevelBase {
    PIECE(Node, moon, bear, sky, meadow, bench, flowers);
    PIECES(Node, clouds, 3);
    PIECE(Person, man, lady);
    static constexpr const char* dark = "#201f3d";

    void Start() override {
        for (Node* shape : Shapes()) shape->SetColour(dark);
        for (Node& cloud : clouds) {
            WhenTaken(cloud, [this] { Play("wind"); });
            WhenApart(cloud, moon, [this] { Look(); });
        }
        WhenMeet(man, bear, [this] { Kiss(); });
        // The moon may be free before the delay is over, and then he mustn't start walking.
        After(reading, [this] { if (!IsOver()) man->MoveXTo(bear->position.x, 10, Ease::Linear); });
    }

    // Start darkens these and Look lights them up again, so one list keeps both in step.
    std::vector<Node*> Shapes() const { return {&man.Get(), &lady.Get(), &bear.Get(), &bench.Get(), &flowers.Get()}; }

    void Look() {
        Play("sparkle");
        for (Node& cloud : clouds)
            if (cloud.Meets(moon)) return Say(lady, "Ah, that's a bit brighter!");
        Win(2.5f);
        Play("wow");
        // His walk may be halfway through its ten seconds, and would take him on to the bear after
        // the win.
        man->KillTweens();
        for (Node* shape : Shapes()) shape->ColourTo("#ffffff", 0.5f);
        sky->FadeIn(0.5f);
        meadow->ColourTo("#8fcf8a", 0.5f);
        man->SetFace("face-screaming-in-fear");
        lady->SetFace("face-with-rolling-eyes");
    }

    void Kiss() {
        man->KillTweens();
        Play("kiss");
        Say(man, "Since when have you had a beard?");
        Res(2);
    }
};
LEVEL(Level431);
