#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// Whoever sits here has had all the levels before this one. Their number hangs at the very top.
class Level49 : public LevelBase {
    PIECE(Node, levelTitle, penguin, prices, plate, seal);
    PIECE(Label, bill);
    int number = 0;

    void Start() override {
        Scene& scene = GetScene();
        number = std::stoi(scene.engine.text(scene.name, "level_number"));
        bill->SetText(fmt::format("1000 + 50 = {}50", number + 10));
        WhenTapped(levelTitle, [this] { if (levelTitle->angle == 0) Loosen(); else Win(Add()); });
        WhenBrought(levelTitle, Pieces{bill, penguin, prices, plate, seal}, [this] { Win(Add()); });
    }

    // Now it only hangs by one corner.
    void Loosen() {
        Play("crack");
        levelTitle->TurnTo(-14, 0.5f, Ease::OutBounce);
        seal->SetMood("surprised", 1.5f);
    }

    Routine Add() {
        Play("snap");
        levelTitle->ScaleTo(0.4f, 0.3f);
        co_await levelTitle->SeatOn(bill, 0.3f);
        levelTitle->Hide();
        bill->SetText(fmt::format("1000 + {}50 = {}50", number, number + 10));
        bill->Punch(0.15f);
        co_await Wait(1);
        Say(penguin, fmt::format("And {} levels at 100 each, sir.", number));
        seal->Punch(0.12f);
        Play("burp");
    }
};
LEVEL(Level49);
