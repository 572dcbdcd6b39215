/*
 * While isHot is set, Step flies the five pigs round in a ring. Cool ends that and wins, by a
 * downward swipe of the thermometer, by the tea or by shaking the device, and then each pig falls
 * in its own time. The window is a sideline with its own state, isOpen, which has no say in the
 * win.
 */
#include "game/levels/framework/Level.h"

// His pigs fly as long as he has a fever, so it has to come down.
class Level303 : public LevelBase {
    PIECE(Node, sash, thermometer, mercury, air, rug, fever, doctor, tea);
    PIECES(Node, pigs, 5);
    PIECE(Person, man);
    static constexpr float openAt = 215, shutAt = 155, speed = 40, drinking = 100;
    bool isOpen = false, isHot = true;
    float round = 0;                     // degrees that the first pig has flown

    void Start() override {
        Play("pig");
        WhenSwiped(thermometer, "-200..-4", [this] { Cool(); });         // towards the bulb, or into the cold tea
        // The tea cools only when it is more than 100 away from the man; nearer to him, touching
        // the thermometer isn't enough.
        WhenBrought(tea, thermometer, [this] { if (Distance(tea->Place(), man->Place()) > drinking) Cool(); });
        WhenSwiped(thermometer, "-4..160", [this] { Say(doctor, "42? It has to go down, not up!"); });
        WhenShaken([this] { Cool(); });
        for (Node& pig : pigs) {
            LookAhead(pig);
            WhenPressed(pig, [this] { if (isHot) Say(man, "You can't catch them!\nI've been at it all night."); });
        }
    }

    void Step() override {
        // Has to come before the return below, or the pigs would move only when the window
        // changes.
        if (isHot) FlyRound();
        // Two limits keep the window from flapping: it opens at 215 and shuts again at 155. At 180
        // it stays as it was, open or shut.
        if (isOpen ? sash->position.y > shutAt : sash->position.y < openAt) return;
        isOpen = !isOpen;
        Play(isOpen ? "slide" : "door");
        if (isOpen) Say(man, "Shut it! There's one outside, too!");
    }

    void FlyRound() {
        round += speed * FrameSeconds();
        // Half of the air's size is the reach of the ring in each direction, and 72 is 360 / 5:
        // with round at 10 the pigs are at 10, 82, 154, 226 and 298 degrees.
        for (int i = 0; i < pigs.size(); i++) pigs[i].position = air->position + Turned({0.5f, 0}, round + 72 * float(i)) * air->size;
    }

    void Cool() {
        Win(3);
        // Without this, FlyRound would go on setting the positions and undo the falls. Each pig
        // now hangs still until its delay of up to 1.5 seconds is over.
        isHot = false;
        Play("fall");
        mercury->ScaleTo(Vec2{1, 0.3f}, 0.8f);
        fever->FadeOut(1.5f);
        man->SetFace("relieved-face");
        for (Node& pig : pigs) After(Random(0, 1.5f), [this, &pig] { Fall(pig); });
    }

    Routine Fall(Node& pig) {
        float seconds = Random(0.75f, 1.25f);
        pig.KillTweens();
        pig.TurnTo(180, seconds);
        // Only the y of the random point is used, so a pig drops straight down but lands at its
        // own depth on the rug.
        co_await pig.MoveYTo(RandomPoint(rug).y, seconds, Ease::InQuad);
        Play("pig");
        pig.FadeOut(0.5f);
    }
};
LEVEL(Level303);
