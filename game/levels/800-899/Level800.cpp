#include "game/levels/framework/Level.h"

// Everybody runs straight to what he loves. So those begin who have nothing in between.
class Level800 : public LevelBase {
    PIECES(Node, lovers, 6);             // dog and boy, bride and groom, baker and cake
    PIECES(Node, edge, 6);               // from where those who have met look on
    PIECES(Node, stains, 2);
    PIECES(Node, mud, 6);
    const std::vector<int> between = {2, 5};                     // whom the dog and the bride would run over
    const std::vector<std::string> screams = {"My dress!", "My cake!"};
    std::vector<bool> met = {false, false, false};

    void Start() override {
        WhenTapped(lovers, [this](int i) { Run(i); });
        for (int i = 0; i < lovers.size(); i++) WhenBrought(lovers[i], lovers[i ^ 1], [this, i] { Run(i); });
    }

    bool IsClear(int pair) const { return pair == 2 || met[size_t(pair) + 1]; }

    void Run(int i) {
        int pair = i / 2;
        if (met[size_t(pair)]) return;
        if (!IsClear(pair)) Res(Crash(i));
        else if (pair == 0) Win(Embrace(i));
        else Meet(i);
    }

    Routine Crash(int i) {
        size_t pair = size_t(i) / 2;
        Node& victim = lovers[between[pair]];
        Play("steps");
        co_await lovers[i].MoveTo(victim, 0.6f, Ease::Linear);
        Play("splash");
        stains[int(pair)].PopIn();
        Say(lovers[int(pair) * 2 + 2], screams[pair]);
    }

    Routine Meet(int i) {
        Lock lock(lovers[i], lovers[i ^ 1]);
        Play("steps");
        co_await lovers[i].MoveTo(lovers[i ^ 1], 0.8f, Ease::Linear);
        met[size_t(i) / 2] = true;           // until then both are in the way
        Play("kiss");
        lovers[i].SetMood("in love", 2);
        for (int one : {i, i ^ 1}) lovers[one].MoveTo(edge[one], 0.8f);
        co_await Wait(0.8f);
    }

    Routine Embrace(int i) {
        Play("dog");
        co_await lovers[i].MoveTo(lovers[i ^ 1], 0.8f, Ease::Linear);
        lovers[0].ToFront();
        lovers[0].SetMood("in love");
        co_await Wait(1.5f);
        lovers[0].Shake(40, 1);
        Play("squirt");
        for (Node& blot : mud) {
            blot.ToFront();
            blot.PopIn();
            co_await Wait(0.1f);
        }
        Say(lovers[2], "Aaah!");
    }
};
LEVEL(Level800);
