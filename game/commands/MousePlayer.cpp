#include "game/commands/MousePlayer.h"

#include <algorithm>

std::unique_ptr<StepPlayer> MakePlayer(App& app, Scene& level, bool mouse, bool hurry) {
    if (mouse) return std::make_unique<MousePlayer>(app, level, NamedValues(level));
    return std::make_unique<StepPlayer>(app.layers, level, NamedValues(level), hurry);
}

Routine MousePlayer::Touch(Finger finger) {
    mouse.Press(finger.place);
    co_await NextFrame{*this};
}

// A finger that is needed elsewhere before it may let go has to be kept by the menu; from then on a click is enough.
Routine MousePlayer::Stay(Finger finger) {
    auto elsewhere = [&](const std::string& step) { return !step.starts_with("move " + finger.piece) && !IsWait(step); };
    auto next = std::ranges::find_if(later, elsewhere);
    bool alone = next == later.end() || *next == "release " + finger.piece;
    if (mouse.Kept().empty()) {
        if (alone) co_return;
        co_await WaitForLoan();
        mouse.Move(layers.Find("PcControls")->root.Find("together")->Middle());
        co_await NextFrame{*this};
    }
    mouse.Release();
    co_await NextFrame{*this};
}

Routine MousePlayer::Glide(int finger, Vec2 to, float seconds) {
    bool kept = !mouse.IsDown();
    if (kept) mouse.Press(fingers[size_t(finger)].place);
    co_await StepPlayer::Glide(finger, to, seconds);
    if (kept) mouse.Release();
}

// One click on a kept finger lets go of all.
void MousePlayer::Lift(const Finger& finger) {
    if (!mouse.IsDown()) {
        if (mouse.Kept().empty()) return;
        mouse.Press(finger.place);
    }
    mouse.Release();
}

// Slides until the piece is as large as wanted, and again when the slide is at its end.
Routine MousePlayer::Spread(Spot spot, float factor) {
    const Node& piece = Find(spot.name);
    auto size = [&piece] { return std::abs(piece.scale.x); };
    float wanted = size() * factor, way = factor > 1 ? 5.f : -5.f, before;
    auto reached = [&] { return (size() - wanted) * way > -0.001f; };
    do {
        before = size();
        co_await Press(spot);
        co_await WaitForLoan();
        for (int i = 0; i < 40 && !reached(); i++) {
            mouse.Move(mouse.Place() + Vec2{way, 0});
            co_await NextFrame{*this};
        }
        Release(spot.name);
        co_await NextFrame{*this};
    } while (!reached() && size() != before);
}

Routine MousePlayer::Hold(Device::Pose pose) {
    static const std::map<Device::Pose, std::string> names = {
        {Device::Pose::LandscapeLeft, "TurnLeft"}, {Device::Pose::LandscapeRight, "TurnRight"},
        {Device::Pose::UpsideDown, "UpsideDown"}, {Device::Pose::FaceDown, "FaceDown"}};
    if (pose == Device::Pose::Portrait) {
        co_await ClickControl("PcControls", "button");
    } else {
        co_await OpenMenu();
        co_await ClickControl("PhoneMenu", names.at(pose));
    }
}

Routine MousePlayer::Shake() {
    co_await OpenMenu();
    co_await ClickControl("PhoneMenu", "Shake");
}

// The hand stays on the slider as long as nothing else is to be done.
Routine MousePlayer::Tilt(float degrees) {
    constexpr float taking = 1.5f;           // until the hand has the slider
    if (!layers.Find("PcControls")->root.Find("slider")->IsShown()) {
        co_await OpenMenu();
        co_await PressControl("PhoneMenu", "ByHand");
        co_await Pass(taking);
    }
    for (float left; std::abs(left = degrees - engine.device.Tilt()) > 1;) {
        mouse.Move(mouse.Place() + Vec2{std::clamp(left, -4.f, 4.f), 0});
        co_await NextFrame{*this};
    }
    auto next = std::ranges::find_if(later, [](const std::string& step) { return !IsWait(step); });
    if (next == later.end() || !next->starts_with("tilt")) mouse.Release();
}

// The phone must be upright for it.
Routine MousePlayer::OpenMenu() {
    if (engine.device.GetPose() != Device::Pose::Portrait || engine.device.Tilt() != 0) co_await ClickControl("PcControls", "button");
    co_await ClickControl("PcControls", "button");
}

Routine MousePlayer::PressControl(std::string scene, std::string piece) {
    for (float waited = 0; waited < patience; waited += frame) {
        Scene* open = layers.Find(scene);
        Node* control = open ? open->root.Find(piece) : nullptr;
        if (control && engine.pointers.Find(control->Middle()) == control) {
            mouse.Press(control->Middle());
            co_await NextFrame{*this};
            co_return;
        }
        co_await NextFrame{*this};
    }
    throw std::runtime_error(piece + " can't be pressed");
}

Routine MousePlayer::ClickControl(std::string scene, std::string piece) {
    constexpr float motion = 1;          // that follows
    co_await PressControl(scene, piece);
    mouse.Release();
    co_await Pass(motion);
}

// A menu takes the mouse when it has rested.
Routine MousePlayer::WaitForLoan() {
    constexpr float opening = 0.3f;
    for (float waited = 0; waited < patience && !mouse.IsLent(); waited += frame) co_await NextFrame{*this};
    if (!mouse.IsLent()) throw std::runtime_error("no menu opens under the resting mouse");
    co_await Pass(opening);
}
