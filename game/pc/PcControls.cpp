#include "engine/draw/Renderer.h"
#include "engine/scene/SceneReader.h"
#include "game/core/Strings.h"
#include "game/levels/framework/LevelBase.h"
#include "game/pc/Mouse.h"
#include "game/pc/PhoneMenu.h"
#include "game/pc/Tip.h"

#include <algorithm>

using Pose = Device::Pose;
using Names = std::vector<std::string>;

// The preferences hold 1 under what the player has learnt: how to move the phone; how one mouse does the work of several
// fingers, and that again when it was needed.
static constexpr const char *phoneUsed = "pc_first_phone", *tutorialSeen = "pc_first_mouse_intro", *tutorialNeeded = "pc_first_mouse_needed";

// What a level can need of the phone, as its scene and the menu name it.
static const std::map<std::string, std::optional<Pose>> motions = {
    {"Shake", {}}, {"ByHand", {}}, {"TurnLeft", Pose::LandscapeLeft}, {"TurnRight", Pose::LandscapeRight},
    {"UpsideDown", Pose::UpsideDown}, {"FaceDown", Pose::FaceDown}};

static Names NeedsOf(const Scene& level) {
    using Json = SceneReader::Json;
    Json needs = SceneReader::Parse(level.engine, level.name).value("pc", Json::array());
    return needs.is_array() ? needs.get<Names>() : Names{needs};
}

// The whole level turned about the middle of the part that levels use, and as much smaller as that part needs to be seen.
static Transform Turned(float angle, Vec2 shaken) {
    constexpr Vec2 middle{0, -77}, used{780, 955};
    Vec2 side = Turned(Vec2{1, 0}, angle);
    float scale = std::min(1.f, Renderer::canvas.x / (used.x * std::abs(side.x) + used.y * std::abs(side.y)));
    return {middle - Turned(middle * scale, angle) + shaken, angle, {scale, scale}};
}

// Turns, tilts and shakes the phone of a player who has only a mouse. The level's picture moves along, and once that has
// come to rest the phone is held so.
class PcControls : public Screen {
    PIECE(Tip, button);
    PIECE(Label, tip);
    PIECE(Node, phone, halo, badge, dark, slider, grip);
    PIECES(Node, marks, 5);                          // of the slider, from half a turn to the left to one to the right
    Scene* level = nullptr;
    Names wanted;                                    // motions that the player is still to be shown
    Tween moving;
    const Pointer* hand = nullptr;                   // on the slider: a finger or the mouse
    float begin = 0;                                 // where that was with the phone upright
    int tries = 0;                                   // to solve the level
    bool wasDown = false;

    Device& Phone() const { return GetApp().device; }
    bool TakesFingers() const {
        return std::ranges::any_of(NeedsOf(*level), [](const std::string& need) { return need == "Pinch" || need == "Together"; });
    }
    bool IsTurned() const { return Phone().Tilt() != 0 || Phone().GetPose() == Pose::FaceDown; }

    void Start() override {
        level = GetApp().mouse.Level();
        Phone().Hold(Pose::Portrait);
        level->root.Get<LevelBase>()->marked.Add([this](bool right) { if (right) Turn(Pose::Portrait); });
        WhenTapped(button->GetNode(), [this] { Press(); });
        WhenClicked(dark, [this] { Press(); });
        if (GetApp().options.teaches) Teach();
    }

    void Press() {
        button->insists = false;
        if (moving.IsLive()) return;
        if (IsTurned()) return Turn(Pose::Portrait);
        auto* menu = GetApp().OpenPopup("PhoneMenu").root.Get<PhoneMenu>();
        if (!wanted.empty()) menu->guided = wanted.front();
        menu->picked.Add([this, menu](const std::string& motion) {
            hand = menu->hand;
            Play(motion);
        });
        menu->asked.Add([this] { ShowTutorial(); });
    }

    void Play(const std::string& motion) {
        if (motion == "Shake") Shake();
        else if (motion == "ByHand") TakeByHand();
        else Turn(*motions.at(motion));
        if (!wanted.empty()) GetApp().preferences.Set(phoneUsed, 1);
        std::erase(wanted, motion);
        button->insists = !wanted.empty();
    }

    void Turn(Pose pose) {
        constexpr float seconds = 0.5f;
        pose == Pose::FaceDown ? dark->FadeIn(seconds) : dark->FadeOut(seconds);
        moving = phone->TurnTo(-Device::TiltOf(pose), seconds, Ease::InOutQuad).Then([this, pose] { Phone().Hold(pose); });
    }

    void Shake() {
        moving = phone->Shake(12, 0.5f);
        After(0.12f, [this] { Phone().Shake(); });
    }

    void TakeByHand() {
        begin = hand->place.x;
        slider->PopIn(0.15f);
    }

    // It comes to rest in a pose that is near.
    void Tilt() {
        float end = marks[4].position.x, slid = std::clamp(hand->place.x - begin, -end, end), tilt = slid / end * 180;
        grip->position.x = slid;
        phone->angle = -tilt;
        if (!hand->down || !level->takesInput) {
            slider->Hide();
            for (auto [pose, near] : {std::pair{0, 5}, {90, 10}, {180, 5}})
                if (std::abs(std::abs(tilt) - float(pose)) <= float(near)) tilt = std::copysign(float(pose), tilt);
            phone->TurnTo(-tilt, 0.15f);
        }
        Phone().TiltTo(tilt);
    }

    void Step() override {
        Mouse& mouse = GetApp().mouse;
        if (mouse.IsBusy() && !level->takesInput) mouse.LetGo();
        if (slider->IsShown()) Tilt();
        if (mouse.IsDown() && !button->GetNode().IsHeld()) button->insists = false;        // who goes on has read it
        if (!std::exchange(wasDown, mouse.IsDown()) && wasDown) tries++;
        badge->SetShown(!mouse.Kept().empty());
        halo->SetShown(IsTurned() || button->insists || !wanted.empty());
        tip->SetText(GetApp().strings.Text(IsTurned() ? "pc_tip_upright" : "pc_tip_phone"));
    }

    // What is on the button is a small picture of the phone, which shows every motion first.
    void LateStep() override { level->view = Turned(phone->angle, phone->offset.move * 3); }

    bool Back() override {
        Mouse& mouse = GetApp().mouse;
        if (!mouse.IsBusy() && !slider->IsShown()) return false;
        mouse.LetGo();
        return true;
    }

    // What a level needs is half its answer, so that is explained to those who have tried something else.
    Routine Teach() {
        constexpr int fewTries = 3;
        Preferences& known = GetApp().preferences;
        const Names needs = NeedsOf(*level);
        co_await Wait(1);
        if (!TakesFingers() && known.Int(tutorialSeen) != 1) {
            co_await ShowTutorial();
            button->insists = true;
            co_await Wait(6);
            button->insists = false;
        }
        while (tries < fewTries) co_await Wait(0.5f);
        if (TakesFingers() && known.Int(tutorialNeeded) != 1) co_await ShowTutorial();
        if (known.Int(phoneUsed) != 1)
            std::ranges::copy_if(needs, std::back_inserter(wanted), [](const std::string& need) { return motions.contains(need); });
        button->insists = !wanted.empty();
    }

    // It covers this scene too, so the wait passes when it has been closed.
    Routine ShowTutorial() {
        GetApp().OpenPopup("MouseTutorial");
        co_await Wait(0.3f);
        GetApp().preferences.Set(tutorialSeen, 1);
        if (TakesFingers()) GetApp().preferences.Set(tutorialNeeded, 1);
    }
};
SCRIPT(PcControls);
