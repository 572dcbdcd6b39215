#include "game/levels/framework/Level.h"

// She's only quick as long as she's thin. Let her drink.
class Level989 : public LevelBase {
    PIECE(Node, mosquito, belly, fingers, hideout);
    PIECES(Node, bounces, 4);
    PIECE(Person, man, woman);
    static constexpr float sip = 18, gorge = 8;          // seconds until she's fat: undisturbed, and when she's in a hurry
    static constexpr float thin = 0.15f;
    int missed = 0;

    void Start() override {
        belly->scale = {thin, thin};
        WhenTapped(Pieces{man, mosquito}, [this] { Slap(); });
        WhenDropped(mosquito, [this] { if (IsFat()) Slap(); });
        After(reading, [this] { if (missed == 0) Drink(sip); });
    }

    bool IsFat() { return belly->scale.x == 1; }

    Routine Drink(float seconds) {
        co_await belly->ScaleTo(1, seconds * (1 - belly->scale.x), Ease::Linear);
        if (!IsFat() || IsOver()) co_return;
        Play("burp");
        Say(mosquito, "Hic!");
    }

    void Slap() {
        man->SetPose("think");
        Play("hit");
        if (IsFat()) Win(RollHome());
        else if (++missed < 3) Miss();
        else Res(Miss());
    }

    // She comes back, and drinks on.
    Routine Miss() {
        Lock lock(man, mosquito);
        belly->KillTweens();
        fingers->Appear(2.5f);
        Play("bee");
        Say(man, "What was that for, dear?");
        co_await mosquito->MoveTo(hideout, 0.4f);
        Say(mosquito, missed > 1 ? "Missed again! I've hardly had a drop." : "Missed! I'm still light enough.");
        co_await Wait(2.5f);
        man->SetPose("stand");
        co_await mosquito->GoHome();
        Drink(gorge);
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
