#include "game/levels/framework/Level.h"

// The three words are right, but DON'T has to get there first. Whoever is held waits, and who is sent alone overtakes nobody.
class Level464 : public LevelBase {
    PIECE(Node, horn, cake, cream, helmet, wool);
    PIECES(Node, riders, 3);                     // GRANDMA, ATTACK, DON'T
    PIECES(Label, flags, 3);
    PIECE(Person, king, general, grandma);
    static constexpr float way = 335, gap = 0.6f;
    static constexpr float seconds[] = {3.4f, 2.4f, 4.6f};
    int words[3] = {0, 1, 2};                    // on the flags
    std::vector<int> order;                      // in which they have come
    std::array<bool, 3> sent{};
    bool asked = false;
    double arrival = 0;                          // of the last one who was sent alone

    void Start() override {
        WhenTapped(horn, [this] { Ride(); });
        WhenTapped(king, [this] {
            if (std::exchange(asked, true)) Ride();
            else Say(king, "Three words, three riders! Shall I send them off?");
        });
        for (int i = 0; i < riders.size(); i++) {
            WhenSwiped(riders[i], "right", [this, i] { SendAlone(i); });
            for (Node& part : Pieces{riders[i], flags[i]}) {
                WhenTapped(part, [this, i] { if (!sent[i]) SendAlone(i); });
                WhenPressed(part, [this, i] { riders[i].PauseTweens(); });
                WhenReleased(part, [this, i] { riders[i].ResumeTweens(); });
            }
            for (int other = 0; other < riders.size(); other++)
                if (other != i) WhenBrought(flags[i], riders[other], [this, i, other] { ChangeFlags(i, other); });
        }
    }

    void ChangeFlags(int one, int other) {
        Play("snap");
        SendHome(flags[one]);
        std::string text = flags[one].Text();
        flags[one].SetText(flags[other].Text());
        flags[other].SetText(text);
        std::swap(words[one], words[other]);
        if (std::ranges::is_sorted(words, std::greater())) Say(king, "It reads well! But who's the fastest?");
    }

    void Ride() {
        Play("horn");
        Play("horse");
        for (int i = 0; i < riders.size(); i++) Send(i, seconds[i]);
    }

    void SendAlone(int i) {
        Play("horse");
        if (sent[i]) return;
        const double now = GetScene().waits.Now();
        arrival = std::max(now + seconds[i], arrival + gap);
        Send(i, float(arrival - now));
    }

    Routine Send(int i, float time) {
        if (std::exchange(sent[i], true)) co_return;
        Tween ride = riders[i].MoveBy({way, 0}, time, Ease::Linear);
        if (riders[i].IsHeld() || flags[i].IsHeld()) riders[i].PauseTweens();
        co_await ride;
        order.push_back(words[i]);
        Say(general, flags[i].Text() + "!");
        if (int(order.size()) < riders.size()) co_return;
        if (order == std::vector{2, 1, 0}) Win(Peace());
        else Attack();
    }

    Routine Attack() {
        Lock lock(GetNode());
        co_await Wait(1);
        Say(general, order.back() == 2 ? "Don't what? Fire!" : "So she's planning something! Fire!");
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
        order.clear();
        sent = {};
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
