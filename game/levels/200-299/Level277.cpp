#include "game/levels/framework/Level.h"

// 39 degrees is what every healthy dog has.
class Level277 : public LevelBase {
    PIECE(Node, thermometer, dog, tea, lamp, smoke, satchel);
    PIECE(Label, reading);
    PIECE(Person, boy, mother);
    static constexpr float timeMax = 1.5f;

    void Start() override {
        WhenMeet(thermometer, boy, [this] { Read("37", "37. Off to school!"); });
        WhenMeet(thermometer, tea, [this] { Read("80", "You're not ill, you're soup!"); });
        WhenMeet(thermometer, lamp, [this] { Read("120", "Something's burning!"); smoke->Appear(1.5f); });
        WhenMeet(thermometer, dog, [this] { reading->SetText("38"); Play("tick"); });
        for (Node& warm : Pieces{boy, tea, lamp, dog})
            WhenApart(thermometer, warm, [this] { if (!IsOver()) reading->SetText("37"); });
        WhenStays(thermometer, dog, timeMax, [this] { Beep(); });
    }

    void Read(const std::string& degrees, const std::string& comment) {
        reading->SetText(degrees);
        Say(mother, comment);
    }

    void Beep() {
        Win(2);
        Play("bell");
        reading->SetText("39");
        reading->Punch(0.4f);
        satchel->MoveBy({0, -60}, 0.3f, Ease::InQuad);
        boy->SetFace("face-with-thermometer");
        mother->SetFace("fearful-face");
        Say(mother, "39! You stay in bed!");
    }
};
LEVEL(Level277);
