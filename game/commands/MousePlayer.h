#pragma once
#include "game/App.h"
#include "game/commands/StepPlayer.h"
#include "game/pc/Mouse.h"

// Plays the same steps with one mouse. Whatever takes more than that it does with the controls that the game gives a
// mouse; it never touches the device or a second finger.
class MousePlayer : public StepPlayer {
public:
    MousePlayer(App& app, Scene& level, std::map<std::string, std::string> values)
        : StepPlayer(app.layers, level, std::move(values), false), mouse(app.mouse) {}

private:
    Routine Touch(Finger) override;
    Routine Stay(Finger) override;
    Routine Glide(int finger, Vec2 to, float seconds) override;
    void Move(const Finger& finger) override { mouse.Move(finger.place); }
    void Lift(const Finger&) override;
    Routine Spread(Spot, float factor) override;
    Routine Hold(Device::Pose) override;
    Routine Tilt(float degrees) override;
    Routine Shake() override;

    Routine PressControl(std::string scene, std::string piece);
    Routine ClickControl(std::string scene, std::string piece);
    Routine OpenMenu();
    Routine WaitForLoan();

    Mouse& mouse;
};

// Plays with the mouse alone, or with as many fingers as it takes.
std::unique_ptr<StepPlayer> MakePlayer(App&, Scene& level, bool mouse, bool hurry);
