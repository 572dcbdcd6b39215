#include "game/levels/framework/Level.h"

// She's only quick as long as she's thin. Let her drink.
class Level989 : public LevelBase {
    PIECE(Node, mosquito, belly, fingers, hideout);
    PIECES(Node, bounces, 4);
    PIECE(Person, man, woman);
    static constexpr float gorge = 10, thin = 0.15f;

    void Start() override {
        WhenTapped(man, [this] { Slap(); });
        WhenTapped(mosquito, [this] { if (!IsFat()) Hop(); });
        WhenDropped(mosquito, [this] { if (IsFat()) Slap(); });
        Drink();
    }

    bool IsFat() { return belly->scale.x == 1; }

    Routine Drink() {
        belly->scale = {thin, thin};
        co_await belly->ScaleTo(1, gorge, Ease::Linear);
        if (!IsFat() || IsOver()) co_return;
        Play("burp");
        Say(mosquito, "Hic!");
    }

    void Hop() {
        mosquito->Nudge({40, 50}, 0.5f);
        Play("bee");
        Say(mosquito, "Do you mind?");
    }

    void Slap() {
        man->SetPose("think");
        Play("hit");
        if (IsFat()) Win(RollHome());
        else Res(Miss());
    }

    Routine Miss() {
        belly->KillTweens();
        fingers->Show();
        Play("bee");
        Say(man, "What was that for, dear?");
        co_await mosquito->MoveTo(hideout, 0.4f);
        co_await Wait(1.5f);
        Say(mosquito, "Missed! I'm still as light as a feather.");
    }

    Routine RollHome() {
        std::vector<Vec2> way;
        for (Node& bounce : bounces) way.push_back(bounce.position);
        mosquito->TurnBy(720, 1.6f, Ease::Linear);
        Say(man, "Oops.");
        co_await mosquito->MoveAlong(way, 1.6f, Ease::Linear);
        Play("kiss");
        man->SetPose("stand");
        woman->SetFace("face-blowing-a-kiss");
        co_await woman->MoveXTo(man->position.x - 150, 0.6f);
        man->SetFace("smiling-face-with-hearts");
    }
};
LEVEL(Level989);
