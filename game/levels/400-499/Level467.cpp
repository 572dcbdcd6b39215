#include "game/levels/framework/Level.h"

#include <algorithm>

// A king who holds such a sword above his head can't do so for long, and the first shoulder that it falls on is the dragon's.
class Level467 : public LevelBase {
    PIECES(Person, victims, 3);
    PIECES(Node, helmets, 3);
    PIECE(Person, king);
    PIECE(Node, sword, dragon, fork, helmet);
    VALUE(std::vector<std::string>, names);
    static constexpr float share = 0.2f;        // of the way to the nearest, in each second
    static constexpr float strength = 10;        // seconds until his arms give way
    bool walks = false;
    float tired = 0;                            // for so many seconds

    void Start() override {
        WhenMeet(king, victims, [this](int i) { Res(Knight(i)); });
        After(reading, [this] { walks = true; });
    }

    void Step() override {
        float seconds = FrameSeconds();
        if (!walks || IsOver()) return;
        auto away = [this](const Person& victim) { return Distance(victim.position, king->position); };
        const Person& nearest = *std::ranges::min_element(victims, {}, away);
        king->position += (nearest.position - king->position) * share * seconds;
        tired += seconds;
        sword->angle = 180 - 80 * tired / strength;
        if (tired > strength) Win(FallOver());
    }

    Routine Knight(int victim) {
        sword->KillTweens();
        Say(king, names[victim]);
        co_await sword->TurnTo(victims[victim].position.x > king->position.x ? 100 : 260, 0.4f);
        Play("hit");
        helmets[victim].PopIn();
        victims[victim].SetFace("fearful-face");
        co_await Wait(1);
        fork->PopIn();
        Say(dragon, "Lunch!");
    }

    Routine FallOver() {
        king->KillTweens();
        king->SetFace("astonished-face");
        king->ToFront();
        for (int i = 0; i < victims.size(); i++) victims[i].MoveTo({-310 + 100.f * float(i), -200}, 0.8f);
        Play("fall");
        king->TurnTo(-80, 0.5f);
        co_await king->JumpTo({-190, -400}, 120, 0.6f);
        Play("boom");
        co_await Wait(0.6f);
        dragon->ToFront();
        Say(dragon, "Is he ready?");
        co_await dragon->MoveTo(Vec2{190, -290}, 1);
        dragon->TurnTo(18, 0.4f);
        co_await sword->TurnTo(210, 0.4f);
        Play("hit");
        helmet->PopIn();
        Say(king, "Arise, Sir Dragon!");
    }
};
LEVEL(Level467);
