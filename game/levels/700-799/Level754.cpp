#include "game/levels/framework/Level.h"

// The town hall's clock has two hands as well, and both hang down.
class Level754 : public LevelBase {
    PIECE(Node, clock, dog, spoon);
    PIECE(Person, sheriff);
    PIECES(Node, hands, 2);
    PIECES(Node, hats, 6);
    PIECES(Person, cowboys, 6);
    static constexpr float nearlyUp = 40;        // degrees
    int up = 0, touches = 0;

    void Start() override {
        WhenReleased(hands, [this](Node& hand) { LetGo(hand); });
        WhenTapped(sheriff, [this] { Surrender(); });
        WhenHandsOff([this] { Look(); });
    }

    void LetGo(Node& hand) {
        if (std::abs(Signed(hand.angle)) <= nearlyUp) Raise(hand);
        else Say(sheriff, "Higher! Higher!");
    }

    void Raise(Node& hand) {
        if (hand.takesTouches == false) return;
        Play("tick");
        hand.takesTouches = false;
        hand.TurnTo(0, 0.2f);
        if (++up == hands.size()) Win(Lunch());
    }

    Routine Surrender() {
        sheriff->SetPose("hang");
        Say(sheriff, "Me?");
        spoon->Show();
        co_await spoon->MoveBy({60, -180}, 0.5f, Ease::InQuad);
        Play("coin");
        co_await Wait(1.5f);
        spoon->Hide();
        spoon->position = spoon->Home();
        sheriff->SetPose("point");
    }

    Routine Look() {
        if (++touches != 2) co_return;
        co_await Wait(2.5f);
        if (IsOver()) co_return;
        Say(sheriff, "You, too! I can see your finger.");
        co_await Wait(5);
        if (touches == 2 && !IsOver()) Say(sheriff, "Thank you. And who else?");
    }

    Routine Lunch() {
        Repeat("bell", 0.4f);
        co_await Wait(1);
        Say(sheriff, "Noon! Lunch!");
        for (Node& hat : hats) hat.MoveBy({Random(-30.0f, 30.0f), Random(160.0f, 260.0f)}, 0.8f);
        for (Person& cowboy : cowboys) {
            cowboy.SetFace("grinning-face");
            cowboy.SetPose("cheer");
        }
        dog->TurnTo(0, 0.2f);
        co_await dog->JumpTo({170, -400}, 120, 0.9f);
        Play("eat");
    }
};
LEVEL(Level754);
