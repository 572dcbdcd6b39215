/*
 * The blue light wins on the fox's car: the lady's car makes way and he drives off. The lady
 * herself doesn't want it, and a tap on the light moves her aside just for a moment. A tap on the
 * fox's car shows that he is stuck.
 */
#include "game/levels/framework/Level.h"

// Everybody makes way for a blue light. Nobody asks whose car it is on.
class Level198 : public LevelBase {
    PIECE(Node, light, roof, foxCar, ladyCar);
    PIECE(Person, policeman, lady);
    PICTURE(lightOn);

    void Start() override {
        WhenBrought(light, foxCar, [this] { Win(Escape()); });
        WhenBrought(light, ladyCar, [this] { Refuse(light, lady, "Thank you, but I knit by daylight."); });
        WhenTapped(light, [this] { Flash(); });
        WhenTapped(foxCar, [this] {
            Play("hit");
            foxCar->Shake(12);
            ladyCar->Shake(6);
            Say(foxCar, "We're bumper to bumper!");
        });
    }

    Routine Flash() {
        Lock lock(light);
        Play("siren");
        // Lit for 1.2 s, as long as the lady's car needs to give way and come back, 0.6 s each.
        light->SetPicture(lightOn, 1.2f);
        co_await ladyCar->MoveBy({0, -60}, 0.6f);
        Say(policeman, "Oops. I'm on my break.");
        ladyCar->MoveBy({0, 60}, 0.6f);
    }

    Routine Escape() {
        Play("siren");
        light->SetPicture(lightOn);
        co_await light->SeatOn(roof, 0.2f);
        // Once it sits on the roof the light belongs to the car and drives along.
        light->SetParent(foxCar);
        policeman->SetFace("astonished-face");
        // Awaited, since the road has to be clear before the fox sets off.
        co_await ladyCar->MoveBy({0, -250}, 1);
        Play("car");
        foxCar->MoveXTo(-5000, 5, Ease::InQuad);
    }
};
LEVEL(Level198);
