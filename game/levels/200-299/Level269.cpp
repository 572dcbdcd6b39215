/*
 * Wins when the phone has been upside down for a while without another turn.
 */
#include "game/levels/framework/Level.h"

// He won't be turned over. Everything else has to be.
class Level269 : public LevelBase {
    PIECE(Node, beetle);
    PIECES(Node, washing, 4);
    static constexpr float maxTime = 1.5f, onHisBack = 180;
    int turns = 0;

    void Start() override {
        using enum Device::Pose;
        // Portrait and FaceDown do nothing but raise the count in Turn(), which is enough to
        // cancel a waiting Nod().
        for (Device::Pose pose : {Portrait, UpsideDown, LandscapeLeft, LandscapeRight, FaceDown}) WhenTurned(pose, [this, pose] { Turn(pose); });
        WhenReleased(beetle, [this] { RockBack(); });
    }

    void Turn(Device::Pose pose) {
        turns++;
        if (pose == Device::Pose::LandscapeLeft || pose == Device::Pose::LandscapeRight) Say(beetle, "Halfway there!");
        // Upside down as turn 3 remembers 3. If turn 4 follows within 1.5 seconds, the numbers
        // differ and nothing happens.
        if (pose == Device::Pose::UpsideDown) After(maxTime, [this, now = turns] { if (turns == now) Nod(); });
    }

    void RockBack() {
        // Left at 190 he is 10 degrees off and stays so; at 210 he rocks back.
        if (std::abs(Signed(beetle->angle - onHisBack)) < 20) return;
        Say(beetle, "I was fine as I was!");
        beetle->TurnTo(onHisBack, 0.5f, Ease::OutBack);
    }

    void Nod() {
        Win(1.6f);
        Play("wow");
        beetle->Nudge({0, 20});
        for (Node& one : washing) one.TurnBy(175, 0.8f);
    }
};
LEVEL(Level269);
