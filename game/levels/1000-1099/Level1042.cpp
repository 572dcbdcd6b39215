/*
 * Puts the man's hat on a bare hand and turns it into a puppet. Bringing the hat or the man
 * himself to the hand wins through Dress(). A man dropped elsewhere sets off Chase(), in which the
 * hand keeps away and both go home again.
 */
#include "game/levels/framework/Level.h"

// In a puppet theatre no hand goes out with nothing on.
class Level1042 : public LevelBase {
    PIECE(Node, hat, hand, warm, puppet, far);
    PIECE(Person, man);
    static constexpr float distance = 300;       // that it keeps from him

    void Start() override {
        WhenBrought(hat, hand, [this] { Win(Dress()); });
        WhenBrought(man, hand, [this] { Win(Dress()); });
        WhenDropped(man, [this] { if (man->FromHome() > 40) Chase(); });
        WhenRubbed(hand, 1, [this] { Warm(); });
    }

    Routine Chase() {
        // Dropping him on the hand may have won already.
        if (IsOver()) co_return;
        Lock lock(man, hand);
        Play("steps");
        // With him at -200 the hand goes to 100. With him at 50 it would go to 350, but it stops
        // at 300.
        co_await hand->MoveXTo(std::min(man->position.x + distance, 300.f), 0.6f);
        Play("sneeze");
        Say(hand, "Ah ... ah ... ATCHOO! So cold!");
        co_await Wait(1);
        man->GoHome();
        co_await hand->GoHome();
    }

    Routine Warm() {
        co_await warm->FadeIn(0.4f);
        Say(hand, "Aaah! But I've still got nothing on.");
        co_await Wait(1.2f);
        warm->FadeOut(0.8f);
    }

    Routine Dress() {
        man->GoHome();
        // Taken over by the level's node, so that the man's walk home can't carry it off.
        hat->SetParent(GetNode());
        co_await hat->SeatOn(hand);
        Play("pop");
        hat->Hide();
        hand->ReplaceWith(puppet);
        puppet->Punch(0.15f);
        co_await Wait(0.8f);
        Play("tada");
        co_await puppet->TurnTo(24, 0.4f);
        co_await puppet->TurnTo(0, 0.3f);
        co_await puppet->MoveXTo(man->Home().x + 140, 0.6f);
        Play("kiss");
        man->SetPose("stand");
        man->SetFace("flushed-face");
        Say(man, "Oh! We haven't been introduced!");
        co_await Wait(1.2f);
        co_await puppet->MoveTo(far, 0.9f);
    }
};
LEVEL(Level1042);
