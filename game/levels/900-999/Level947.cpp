/*
 * The ambulance follows the drawn line, and every green light on it goes into a set. When the set
 * holds all eight, Arrive wins and drives to the hospital. A red light ends in Whistle, and
 * lifting the finger earlier makes TurnBack undo the whole drive.
 */
#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

#include <fmt/format.h>
#include <set>

// She means it: one drive, through every green light and no red one.
class Level947 : public LevelBase {
    PIECE(Stroke, stroke);
    PIECE(Node, ambulance, hospital);
    PIECE(Person, policeman, woman);
    PIECES(Node, greens, 8);
    PIECES(Node, reds, 8);
    static constexpr const char *green = "#46d169", *passed = "#e9ffd6";
    std::set<Node*> flashing;

    void Start() override {
        WhenDrawn(greens, [this](Node& light) { Pass(light); });
        WhenDrawn(reds, [this] { Res(Whistle()); });
        WhenLifted([this] { TurnBack(); });
    }

    void Step() override {
        stroke->SetPoints(Drawn());
        // Once the level is over the line's end no longer pins the ambulance, so Arrive can move
        // it to the hospital.
        if (!Drawn().empty() && !IsOver()) ambulance->SetPlace(Drawn().back());
    }

    void Pass(Node& light) {
        // A light crossed twice in one drive is already in the set and doesn't count again.
        if (!flashing.insert(&light).second) return;
        Play("snap");
        light.SetColour(passed);
        light.Punch(0.25f);
        if (int(flashing.size()) == greens.size()) Arrive();
    }

    void Arrive() {
        Win(1.2f);
        Play("siren");
        woman->SetFace("relieved-face");
        ambulance->MoveTo(hospital, 0.8f, Ease::InOutSine);
    }

    Routine Whistle() {
        Play("whistle");
        Say(policeman, "Green, you said. Green!");
        co_await policeman->PopIn();
    }

    void TurnBack() {
        // Must come before the set is cleared: with five lights passed, 8 - 5 leaves 3 missed. The
        // distance below likewise needs the place where she stopped, before GoHome.
        size_t missed = size_t(greens.size()) - flashing.size();
        if (Distance(ambulance->position, hospital->position) < 130) Say(ambulance, fmt::format("Stop! I've missed {}!", missed));
        else Say(ambulance, "An ambulance never stops!");
        Play("swish");
        flashing.clear();
        for (Node& light : greens) light.SetColour(green);
        ambulance->GoHome();
    }
};
LEVEL(Level947);
