/*
 * Frees the man from the ice by hitting, rubbing or hammering, and then lets him or his torch
 * light the wood. Hit, Strike and the long rub lead to StandUp, which hides the ice, and the
 * hidden ice is what opens the way to Light. Wiping makes the ice clearer but adds nothing to
 * hits.
 */
#include "game/levels/framework/Level.h"

// He's in the table, frozen in the middle of his sentence, with a burning torch in his hand.
class Level528 : public LevelBase {
    PIECE(Node, hammer, ice, torch, bowls, stump, wood, fire, sparks);
    PIECE(Person, man, woman);
    PIECES(Person, children, 2);
    PIECES(Node, cracks, 2);
    int hits = 0;

    void Start() override {
        WhenTapped(ice, [this] { Hit(); });
        WhenRubbed(ice, 0.3f, [this] { Wipe(); });
        WhenRubbed(ice, 2, [this] { StandUp(); });
        WhenSwiped(ice, [this] { Wipe(); });
        WhenBrought(hammer, ice, [this] { Strike(); });
        WhenBrought(Pieces{torch, man}, wood, [this] { if (!ice->IsShown()) Win(Light()); });
    }

    void Wipe() {
        ice->FadeTo(0.4f, 0.5f);
        Say(woman, "I'd know that mouth anywhere!");
    }

    Routine Strike() {
        Lock lock(hammer, ice);
        hammer->TurnTo(50, 0.2f);
        co_await Wait(0.25f);
        hammer->TurnTo(-20, 0.1f);
        co_await Wait(0.1f);
        while (ice->IsShown()) Hit();
        hammer->TurnTo(0, 0.3f);
        SendHome(hammer);
    }

    void Hit() {
        Play("crack");
        hits < cracks.size() ? cracks[hits++].Show() : void(StandUp());
    }

    Routine StandUp() {
        Lock lock(man);
        Play("glass");
        ice->Hide();
        bowls->MoveBy({0, -270}, 0.5f, Ease::InQuad);
        stump->Show();
        woman->SetFace("astonished-face", 2);
        man->TurnTo(0, 0.4f);
        co_await man->MoveBy({0, 68}, 0.4f);
        // From now on his home is where he stands, 68 higher than in the ice.
        man->SetHome(man->position);
        man->Shake(5, 2);
        Say(man, "... c-c-c-c ...");
    }

    Routine Light() {
        torch->Hide();
        Play("fire");
        fire->PopIn(0.4f);
        sparks->PopIn(0.6f);
        co_await Wait(0.6f);
        Play("boil");
        stump->FadeOut(0.5f);
        for (Person& child : children) {
            child.StopPlaying();
            child.SetFace("grinning-face-with-big-eyes");
            child.SetPose("cheer");
        }
        man->SetFace("smirking-face");
        man->SetPose("hips");
        Say(man, "... old!");
        co_await Wait(1.5f);
        woman->SetFace("face-with-rolling-eyes");
    }
};
LEVEL(Level528);
