/*
 * Three riders carry one word each to the general, and the order of their arrival decides between
 * peace and cake. Ride starts a Send for each rider, pressing a rider or his flag pauses his
 * tween, and the last Send to finish compares the order. A wrong order runs Attack, and Return
 * then clears everything for another ride.
 */
#include "game/levels/framework/Level.h"

// The three words are right, but DON'T has to get there first. Whoever is held waits.
class Level464 : public LevelBase {
    PIECE(Node, horn, cake, cream, helmet, wool);
    PIECES(Node, riders, 3);                     // GRANDMA, ATTACK, DON'T
    PIECES(Label, flags, 3);
    PIECE(Person, king, general, grandma);
    static constexpr float way = 335;
    // All ride equally far, so these times set the order. With nobody held it is 1, 0, 2, or
    // ATTACK, GRANDMA, DON'T, and the general asks "Don't what?"
    static constexpr float seconds[] = {4.7f, 3.8f, 5.5f};
    std::vector<int> order;                      // in which they have come
    bool rides = false;

    void Start() override {
        WhenTapped(Pieces{horn, king}, [this] { Ride(); });
        for (const auto& parts : {Each(riders), Each(flags)}) {
            WhenPressed(parts, [this](int i) { riders[i].PauseTweens(); });
            WhenReleased(parts, [this](int i) { riders[i].ResumeTweens(); });
        }
    }

    void Ride() {
        if (std::exchange(rides, true)) return;
        Play("horn");
        Play("horse");
        for (int i = 0; i < riders.size(); i++) Send(i);
    }

    Routine Send(int i) {
        Tween ride = riders[i].MoveBy({way, 0}, seconds[i], Ease::Linear);
        // Whoever was pressed before the horn had no ride to pause then, so it is paused here.
        if (riders[i].IsHeld() || flags[i].IsHeld()) riders[i].PauseTweens();
        co_await ride;
        order.push_back(i);
        Say(general, flags[i].Text() + "!");
        // The first two arrivals end here, and just the third sees a full order.
        if (int(order.size()) < riders.size()) co_return;
        if (order == std::vector{2, 1, 0}) Win(Peace());
        else Attack();
    }

    Routine Attack() {
        Lock lock(GetNode());
        co_await Wait(1);
        Say(general, order.back() == 2 ? "Don't what? Fire!" : "So she's up to something! Fire!");
        co_await Wait(1);
        Play("swish");
        co_await cake->JumpTo(cake->PlaceIn(*cake->Parent()) + grandma->Place() - cake->Place(), 120, 0.7f);
        Play("plop");
        cake->Hide();
        cream->Appear(2.5f);
        grandma->SetFace("astonished-face", 2.5f);
        Wrong(grandma, [this] { Return(); });
    }

    void Return() {
        // Both the order and rides must be reset: old entries would spoil the next count, and Ride
        // does nothing while rides is true.
        order.clear();
        rides = false;
        for (Node& rider : riders) rider.GoHome();
        cake->position = cake->Home();
        cake->PopIn();
    }

    Routine Peace() {
        co_await Wait(1);
        general->SetFace("thinking-face");
        Say(general, "Don't attack Grandma? Oh.");
        co_await Wait(2);
        helmet->Vanish();
        general->SetFace("smiling-face-with-smiling-eyes");
        co_await general->MoveTo(wool, 0.8f);
        general->SetPose("hold");
        Say(grandma, "Hold this wool, dear.");
    }
};
LEVEL(Level464);
