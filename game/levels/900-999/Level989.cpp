#include "game/levels/framework/Level.h"

// She's only quick as long as she's thin. Let her drink.
class Level989 : public LevelBase {
    PIECE(Node, mosquito, belly, fingers, hideout);
    PIECES(Node, bounces, 4);
    PIECE(Person, man, woman);
    bool hasMissed = false;
    static constexpr float gorge = 8, thin = 0.15f, patience = 15;

    void Start() override {
        belly->scale = {thin, thin};
        WhenTapped(Pieces{man, mosquito}, [this] { Slap(); });
        WhenDropped(mosquito, [this] { if (IsFat()) Slap(); });
        After(patience, [this] { if (belly->scale.x == thin) Drink(); });
    }

    bool IsFat() { return belly->scale.x == 1; }

    Routine Drink() {
        co_await belly->ScaleTo(1, gorge * (1 - belly->scale.x), Ease::Linear);
        if (!IsFat() || IsOver()) co_return;
        Play("burp");
        Say(mosquito, "Hic!");
    }

    void Slap() {
        man->SetPose("think");
        Play("hit");
        if (IsFat()) Win(RollHome());
        else Miss();
    }

    // She comes back, and drinks on.
    Routine Miss() {
        Lock lock(man, mosquito);
        belly->KillTweens();
        fingers->Appear(2.5f);
        Play("bee");
        Say(man, "What was that for, dear?");
        co_await mosquito->MoveTo(hideout, 0.4f);
        Say(mosquito, std::exchange(hasMissed, true) ? "Missed again! I've hardly had a drop." : "Missed! I'm still light enough.");
        co_await Wait(2.5f);
        man->SetPose("stand");
        co_await mosquito->GoHome();
        Drink();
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
