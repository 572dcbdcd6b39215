/*
 * Dropping the rocker is the test: with all four phones away he is caught and wins, otherwise he
 * falls and the attempt ends. PutAway does the counting, and the fourth phone pops up when the
 * third is put away. Fly is the leap that Dive and Fall share.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// His fans can't catch him as long as they hold up their phones.
class Level442 : public LevelBase {
    PIECE(Person, rocker);
    PIECES(Person, fans, 3);
    PIECES(Node, phones, 4);                     // the last fan has a second one
    static constexpr Vec2 pocket = {34, -60}, hands = {0, -155};
    const std::vector<const char*> cries = {"Oh! He's real!", "He's much bigger in real life!", "I've got a spare!", "Now I can clap!"};
    int away = 0;

    void Start() override {
        WhenDropped(phones, [this](int i) { PutAway(i); });
        WhenDropped(rocker, [this] { away == phones.size() ? Win(Dive()) : Res(Fall()); });
    }

    void PutAway(int phone) {
        constexpr float least = 60;
        // A phone dropped less than 60 from its place doesn't count, so a mere touch puts nothing
        // away.
        if (phones[phone].FromHome() < least) return;
        Play("zip");
        // It can't be picked up again, which keeps away from counting it twice.
        phones[phone].SetTouchable(false);
        phones[phone].MoveTo(pocket, 0.3f);
        phones[phone].ScaleTo(0.4f, 0.3f);
        // Phones 2 and 3 both belong to the last fan, so min(3, 2) gives fan 2.
        Say(fans[std::min(phone, 2)], cries[phone]);
        if (phone == 2) phones[3].PopIn();
        if (++away == phones.size()) Say(rocker, "Wow! You've all got hands!");
    }

    // The tween is handed back so that the caller can choose: Dive waits for it at once, Fall
    // moves the fans first.
    Tween Fly(Vec2 goal) {
        Play("jump");
        rocker->ToFront();
        rocker->SetPose("jump");
        return rocker->JumpTo(goal, 120, 0.9f);
    }

    Routine Dive() {
        co_await Fly(hands);
        rocker->SetPose("lie");
        rocker->SetFace("star-struck");
        Play("clap");
        // He is tossed to the left, to the right and back to the middle. The fans' nudge lasts as
        // long as his jump, so they bob together.
        for (float side : {-90.f, 90.f, 0.f}) {
            for (Person& fan : fans) fan.Nudge({0, 24}, 0.6f);
            co_await rocker->JumpTo(hands + Vec2{side, 0}, 90, 0.6f);
        }
    }

    // They make room for him, to get him all in.
    Routine Fall() {
        Tween flight = Fly({50, -370});
        fans[0].MoveBy({-50, 0}, 0.5f);
        // Fan 1 goes 130 to the left and fan 2 goes 50 to the right, so the gap between them grows
        // by 180 while he is still in the air.
        for (int i : {1, 2}) fans[i].MoveBy({i == 1 ? -130.f : 50.f, 0}, 0.5f);
        co_await flight;
        Play("boom");
        rocker->SetPose("lie");
        rocker->SetFace("face-with-spiral-eyes");
        Say(fans[2], "Do that again! It's all blurry.");
        co_await Wait(1.5f);
    }
};
LEVEL(Level442);
