/*
 * Things pushed off the table make the baby happy. Put judges where a thing was dropped and either
 * sets it back or lets Crash end the level. Meanwhile Step swaps scream for hush as long as
 * something lies near the side.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// A baby wants to throw down what is on her table.
class Level75 : public LevelBase {
    PIECES(Node, things, 6);
    PIECE(Node, baby, scream, hush, glee);
    PIECE(Person, father, mother);
    // Between brink and edge there's only hope: dropped at x 260 a thing hushes the baby and stays
    // on the table, at 300 it falls.
    static constexpr float edge = 290, brink = 245, reach = 90, ground = -440;
    // Goes by the index of things, so both need the same length and order.
    const std::vector<std::string> noises = {"plop", "bell", "coin", "glass", "alarm", "splash"};

    void Start() override {
        Repeat("babyCry", 5);
        WhenDropped(things, [this](int i) { Put(i); });
        WhenBrought(things, baby, [this] { Say(mother, "One look, and she's off again."); });
        WhenShaken([this] { Win(Crash(0)); });
        // Gravity to the left, with x below 0, starts with thing 0, otherwise with the last one,
        // 5.
        for (Device::Pose side : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight})
            WhenTurned(side, [this] { Win(Crash(Phone().Gravity().x < 0 ? 0 : things.size() - 1)); });
    }

    void Step() override {
        // Crash sets scream and hush itself, and this would undo it.
        if (IsOver()) return;
        bool hopes = false;
        for (Node& thing : things) hopes |= std::abs(thing.position.x) > brink;
        scream->SetShown(!hopes);
        hush->SetShown(hopes);
    }

    void Put(int i) {
        Node& thing = things[i];
        if (std::abs(thing.position.x) > edge || thing.position.y < thing.Home().y - reach) return Win(Crash(i));
        thing.MoveYTo(thing.Home().y, 0.2f);
        if (std::abs(thing.position.x) > brink) Say(mother, "Listen! She's holding her breath!");
    }

    Routine Crash(int first) {
        StopSounds();
        scream->Hide();
        hush->Show();
        co_await things[first].MoveYTo(ground, 0.4f, Ease::InQuad);
        Play(noises[first]);
        co_await Wait(1);
        hush->ReplaceWith(glee);
        Play("babyLaugh");
        father->SetFace("relieved-face");
        mother->SetFace("relieved-face");
        Say(father, "Here you are, sweetheart.");
        co_await things[first].GoHome();
        // The first thing has just come home and falls again with the rest.
        for (int i = 0; i < things.size(); i++) {
            co_await things[i].MoveYTo(ground, 0.3f, Ease::InQuad);
            Play(noises[i]);
        }
    }
};
LEVEL(Level75);
