#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// Whoever doesn't jump over a parcel rides on to the troll. In the last parcel is a fist, which reaches up to him.
class Level390 : public LevelBase {
    PIECE(Node, belt, exit, troll, spring, fist);
    PIECES(Person, people, 3);
    PIECES(Node, parcels, 3);                    // the last one has the fist
    static constexpr float jump = 6.2f;          // metres a second
    static constexpr Speed speed{150};

    void Start() override {
        for (Node& parcel : parcels) parcel.MoveTo(parcel.position - Vec2{3000, 0}, speed);
        for (Person& person : people) {
            WhenPressed(person, [this, &person] { if (person.Meets(belt)) Jump(person); });
            WhenMeet(person, troll, [this, &person] { Catch(person); });
        }
        WhenMeet(fist, troll, [this] { Hit(); });
        WhenMeet(parcels[2], exit, [this] { Win(1.5f); });
    }

    void Jump(Person& person) {
        Play("jump");
        person.Get<Body>()->velocity = {0, jump};
    }

    // The spring reaches up to where the fist was pulled.
    void LateStep() override {
        fist->position.y = std::max(fist->position.y, fist->Home().y);
        spring->size.y = fist->position.y - spring->position.y;
    }

    void Catch(Person& person) {
        Play("scream");
        person.SetFace("face-screaming-in-fear");
        for (Node& parcel : parcels) parcel.KillTweens();
        Res();
    }

    void Hit() {
        Play("punch");
        troll->MoveBy({-200, 1500}, 1);
        troll->TurnBy(500, 1);
        for (Person& person : people) person.SetFace("grinning-face");
        Win(1.5f);
    }
};
LEVEL(Level390);
