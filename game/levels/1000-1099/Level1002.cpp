#include "game/levels/framework/Level.h"

// A pillow that gets into a fan makes it snow, even in summer.
class Level1002 : public LevelBase {
    PIECE(Node, pillow, still, running, knob, feather);
    PIECE(Person, mother, girl);
    PIECES(Node, rags, 4);

    void Start() override {
        WhenTaken(pillow, [this] { pillow->Punch(0.07f); });
        WhenPressed(knob, [this] { SwitchFan(); });
        WhenBrought(pillow, running, [this] { Shred(); });
    }

    void SwitchFan() {
        Play("buttonClick");
        knob->Punch(-0.1f, 0.16f);
        if (running->IsShown()) running->ReplaceWith(still);
        else still->ReplaceWith(running);
    }

    Routine Shred() {
        Win(2.8f);                       // what follows only shows it
        co_await pillow->SeatOn(running, 0.2f);
        pillow->Vanish(0.18f);
        Snow();
        Rejoice();
        co_await Wait(0.18f);
        for (Node& rag : rags) {
            rag.PopIn();
            co_await Wait(0.09f);
        }
        Play("snap");
    }

    Routine Snow() {
        Play("swish");
        Blow(54);
        for (int gust = 0; gust < 24; gust++) {
            co_await Wait(0.1f);
            Blow(5);
        }
        while (true) {
            co_await Wait(0.3f);
            Blow(4);
        }
    }

    void Blow(int feathers) {
        for (int i = 0; i < feathers; i++) Fly(feather->Copy("flake"));
    }

    // Away from the fan, swaying, and down in the end.
    Routine Fly(Node& flake) {
        float size = Random(0.55f, 1.25f), seconds = Random(1.9f, 4.2f);
        Vec2 start = RandomPoint(running), way = Turned({Random(-900.f, -320.f), 0}, Random(-60.f, 60.f));
        Vec2 sway{0, Random(-70.f, 70.f)}, sag{0, Random(-320.f, -90.f)};
        flake.position = start;
        flake.angle = Random(0.f, 360.f);
        flake.scale = {size, size};
        flake.Show();
        flake.MoveAlong({start + way * 0.5f + sway, start + way + sag}, seconds, Ease::OutSine);
        flake.TurnBy(Random(-140.f, 140.f), seconds, Ease::Linear);
        co_await Wait(0.7f * seconds);
        co_await flake.FadeOut(0.3f * seconds);
        flake.Destroy();
    }

    void Rejoice() {
        girl->SetFace("star-struck");
        girl->SetPose("cheer");
        girl->JumpTo(girl->position, 40, 0.6f);
        mother->SetFace("grinning-face-with-smiling-eyes");
        mother->Punch(0.08f, 0.45f);
    }
};
LEVEL(Level1002);
