/*
 * Shows a reading for each thing the thermometer is brought to, and wins with the dog. It can be
 * held against him long enough or simply let go there, and both ways lead to Measure(). The
 * numbers are fixed texts, nothing is calculated.
 */
#include "game/levels/framework/Level.h"

// 39 degrees is what every healthy dog has.
class Level277 : public LevelBase {
    PIECE(Node, thermometer, dog, tea, lamp, smoke, satchel);
    PIECE(Label, reading);
    PIECE(Person, boy, mother);
    static constexpr float timeMax = 1.5f;

    void Start() override {
        WhenBrought(thermometer, boy, [this] { Read("37", "37. Off to school!"); });
        WhenBrought(thermometer, tea, [this] { Read("80", "You're not ill, you're soup!"); });
        WhenBrought(thermometer, lamp, [this] { Read("120", "Something's burning!"); smoke->Appear(1.5f); });
        // A first reading on contact. The 39 comes at the end of Measure().
        WhenMeet(thermometer, dog, [this] { reading->SetText("38"); });
        WhenStays(thermometer, dog, timeMax, [this] { Win(Measure()); });
        // The dog may be the one that's moved, so dropping him on the thermometer counts too.
        WhenDropped(Pieces{thermometer, dog}, [this] { if (thermometer->Meets(dog)) Win(Measure()); });
        WhenHome(thermometer, [this] { reading->SetText("37"); });
    }

    void Read(const std::string& degrees, const std::string& comment) {
        reading->SetText(degrees);
        Say(mother, comment);
    }

    Routine Measure() {
        Play("tick");
        // He may still be moving after the drop, and has to stop before the thermometer is seated
        // on him.
        dog->KillTweens();
        thermometer->ToFront();
        thermometer->SeatOn(dog);
        co_await Wait(timeMax);
        Play("bell");
        reading->SetText("39");
        reading->Punch(0.4f);
        satchel->MoveBy({0, -60}, 0.3f, Ease::InQuad);
        boy->SetFace("face-with-thermometer");
        mother->SetFace("fearful-face");
        Say(mother, "39! You're staying in bed!");
    }
};
LEVEL(Level277);
