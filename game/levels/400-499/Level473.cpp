#include "game/levels/framework/Level.h"

// If the world is too small, two fingers make it larger.
class Level473 : public LevelBase {
    PIECE(Node, globe, table, broken);
    PIECES(Person, men, 2);
    PIECES(Person, children, 2);
    PIECE(Person, granny);
    static constexpr float large = 1.8f;

    void Start() override {
        WhenTapped(globe, [this] { Spin(); });
        for (Person& man : men) WhenDropped(man, [this, &man] { if (Length(man.position - man.Home()) > 40) ComeBack(man); });
    }

    void Step() override {
        if (!IsOver() && globe->scale.x >= large) Win(Roll());
    }

    void Spin() {
        Play("spin");
        globe->TurnBy(360, 0.6f);
        for (Person& man : men) man.Nudge({0, -30});
        Say(men[0], "Small, isn't it?");
    }

    // Who is taken away on the one side comes in again on the other.
    Routine ComeBack(Person& man) {
        Lock lock(man);
        co_await man.MoveXTo(man.position.x < 0 ? -560.f : 560.f, 0.4f);
        man.position.x = -man.position.x;
        co_await man.GoHome();
        Say(man, "What a coincidence!");
    }

    Routine Roll() {
        Play("crack");
        table->ReplaceWith(broken);
        globe->ToFront();
        co_await globe->ScaleTo(4.2f, 0.5f);
        for (int i = 0; i < men.size(); i++) {
            men[i].ToFront();
            men[i].SetFace("astonished-face");
            men[i].JumpTo(globe->position + Vec2{i * 110.f - 55, 270}, 80, 0.5f);
        }
        co_await Wait(0.6f);
        Say(men[1], "It was a small wooorld!");
        co_await Wait(1.2f);
        Play("roll");
        globe->TurnBy(-300, 1.8f);
        for (Person& man : men) man.MoveBy({900, 0}, 1.8f, Ease::InQuad);
        co_await globe->MoveBy({900, 0}, 1.8f, Ease::InQuad);
        Play("babyLaugh");
        for (Person& child : children) {
            child.SetFace("grinning-face-with-big-eyes");
            child.SetPose("cheer");
        }
        granny->SetFace("relieved-face");
    }
};
LEVEL(Level473);
