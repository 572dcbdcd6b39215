/*
 * The first time the chicken is taken, husband sets off after it and sucks up the dust he meets;
 * the eighth ball wins through Eat. Since hungry stays set, he goes on following even when the
 * chicken has been put down.
 */
#include "game/levels/framework/Level.h"

// He doesn't see the dust, but he follows his lunch, and the hoover comes along.
class Level299 : public LevelBase {
    PIECE(Node, husband, chicken, bones);
    PIECE(Person, man);
    PIECES(Node, dust, 8);
    static constexpr float speed = 320;          // units a second
    int sucked = 0;
    bool hungry = false;

    void Start() override {
        LookAhead(husband);
        WhenTaken(chicken, [this] { if (!hungry) SetOff(); });
        WhenMeet(husband, dust, [this](Node& ball) { Suck(ball); });
    }

    void SetOff() {
        hungry = true;
        Loop("vacuum");
        man->SetFace("face-savoring-food");
        man->StartPlaying("bob", 8, 0.3f);
    }

    void PhysicsStep() override {
        // After the win the chase has to stop, so that the last stretch to the chicken is left to
        // MoveTo in Eat.
        if (!hungry || IsOver()) return;
        Vec2 way = chicken->Place() - husband->Place();
        float step = speed * Scene::physicsStep;
        // Dividing by the larger value caps the stride. With a step of 5 and the chicken 500 away
        // he moves 5 units; at 2 away he covers just those 2 and doesn't overshoot. At distance 0
        // the divisor is still the step, never zero.
        husband->position += way * (step / std::max(step, Length(way)));
    }

    void Suck(Node& ball) {
        Play("pop");
        ball.Vanish(0.2f);
        if (++sucked == dust.size()) Win(Eat());
    }

    Routine Eat() {
        co_await husband->MoveTo(chicken, 0.4f);
        StopSounds();
        Play("eat");
        bones->SetPlace(chicken->Place());
        chicken->Vanish();
        co_await Wait(0.8f);
        Play("burp");
        bones->PopIn();
        Say(man, "What bones?");
    }
};
LEVEL(Level299);
