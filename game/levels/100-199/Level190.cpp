#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// Number 6 is standing on his head, and so he's counted as a 9.
class Level190 : public LevelBase {
    PIECE(Node, up, down);
    PIECE(Person, prisoner, guard);
    PIECE(Label, number);
    static constexpr int last = 9, escaped = 6, headstand = 9;
    const std::vector<std::string> exercises = {"stand", "hips", "cheer", "kneel", "jump", "hang", "", "run", "hug", "stand"};
    int num = 0;

    void Start() override {
        WhenTapped(up, [this] { Count(1); });
        WhenTapped(down, [this] { Count(-1); });
        WhenTapped(prisoner, [this] { if (num == headstand) FindHim(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { num == headstand ? FindHim() : Fall(); });
    }

    void Count(int way) {
        Play("buttonClick");
        num = std::clamp(num + way, 0, last);
        if (num == escaped) {
            num += way;
            Say(guard, "You see? No 6!");
        }
        prisoner->SetPose(exercises[size_t(num)]);
        prisoner->angle = num == headstand ? 180 : 0;
        number->SetText(std::to_string(num == headstand ? escaped : num));
        if (num == headstand && Phone().GetPose() == Device::Pose::UpsideDown) FindHim();
    }

    void Fall() {
        Play("fall");
        prisoner->Nudge({0, 150}, 0.8f);
        Say(prisoner, "Hey!");
    }

    void FindHim() {
        Win(1);
        guard->SetFace("star-struck");
        guard->SetPose("hug");
    }
};
LEVEL(Level190);
