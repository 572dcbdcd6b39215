#include "game/levels/framework/Level.h"

// The bull is strong enough. He only needs something red to run at, in the right place.
class Level23 : public LevelBase {
    PIECE(Node, underpants, towel, shirt, sock, car, bull);
    PIECE(Person, man);
    VALUE(std::string, catchMe);

    void Start() override {
        WhenBrought(underpants, car, [this] { Win(Charge()); });
        WhenBrought(Pieces{towel, shirt, sock}, car, [] {});        // nearer than the red ones: the bull answers
        WhenBrought(underpants, bull, [this] { Wear(); });
    }

    Routine Charge() {
        underpants->SeatOn(car, 0.15f);
        co_await Wait(0.4f);
        Play("horse");
        co_await bull->MoveTo(car->position - Vec2{150, 0}, 0.4f, Ease::InQuad);
        Play("bounce");
        car->MoveBy({900, 200}, 0.8f);
        underpants->MoveBy({900, 200}, 0.8f);
        car->ScaleTo(0.2f, 0.8f);
        man->SetFace("face-with-open-mouth");
        man->SetPose("run");
        man->MoveBy({500, 60}, 1.2f);
        Say(man, catchMe);
    }

    Routine Wear() {
        Lock lock(underpants, bull, car);
        Play("horse");
        underpants->SetPlace(bull->Place());
        for (float way : {620.f, -620.f}) {
            underpants->MoveBy({way, 0}, 0.6f);
            co_await bull->MoveBy({way, 0}, 0.6f);
        }
        SendHome(underpants);
    }
};
LEVEL(Level23);
