#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// The phone in the player's hand is one of the five. Shake it, and see which one is shaken.
class Level18 : public LevelBase {
    PIECES(Node, phones, 4);
    PIECE(Node, yours, tumbling);
    VALUE(std::string, stop, wrongNumber, hello);
    static constexpr float slope = 20;           // on which everything slides
    bool shaken = false;

    void Start() override {
        WhenTapped(phones, [this](Node& phone) { Refuse(phone); });
        WhenTapped(yours, [this] { shaken ? Answer() : Refuse(yours); });
        WhenShaken([this] { Tumble(); });
        WhenTurned(Device::Pose::FaceDown, [this] { Tumble(); });
        When([this] { return std::abs(Phone().Tilt()) > slope; }, [this] { Tumble(); });
    }

    void Refuse(Node& phone) {
        Say(phone, wrongNumber);
        Wrong(phone);
    }

    void Tumble() {
        if (std::exchange(shaken, true)) return;
        Play("ouch");
        tumbling->Show();
        Say(yours, stop);
    }

    void Answer() {
        Win(1);
        Say(yours, hello);
    }
};
LEVEL(Level18);
