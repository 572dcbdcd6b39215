#include "game/levels/framework/Level.h"

// Two men have four eyes. The fifth lens is for somebody who only wants one.
class Level901 : public LevelBase {
    PIECE(Person, director);
    PIECE(Node, eyeglass, risen);
    PIECES(Person, robbers, 2);
    PIECES(Node, lenses, 5);
    PIECES(Node, rings, 4);
    std::array<int, 2> fitted{};
    bool up = false, served = false;
    static constexpr float riseThreshold = 0.3f;

    void Start() override {
        WhenTapped(director, [this] { Peep(); });
        WhenDropped(director, [this] { Peep(); });
        for (Node& lens : lenses) {
            for (int i : {0, 1}) WhenBrought(lens, robbers[i], [this, &lens, i] { Fit(lens, i); });
            WhenBrought(lens, director, [this, &lens] { Serve(lens); });
        }
    }

    void Step() override {
        float way = risen->position.y - director->Home().y;
        if (director->IsHeld() && director->position.y > director->Home().y + riseThreshold * way) Rise();
    }

    void Peep() {
        if (up) return Say(director, served ? "A wonderful view! Of one half." : "Has anybody seen the glass of my eyeglass?");
        director->GoHome();
        director->Nudge({0, 30});
        Say(director, "Did somebody find it?");
    }

    void Rise() {
        if (std::exchange(up, true)) return;
        Play("swish");
        SetDraggable(director, false);
        director->MoveTo(risen, 0.35f);
        Say(director, "One lens, that's all I need!");
    }

    void Fit(Node& lens, int i) {
        if (fitted[size_t(i)] == 2) return Refuse(lens, robbers[i], "I've only got two eyes!");
        Play("snap");
        lens.SeatOn(rings[2 * i + fitted[size_t(i)]++]);
        if (fitted[size_t(i)] == 2) robbers[i].SetFace("grinning-face");
        if (fitted[0] + fitted[1] < 4) return;
        if (served) Win(Greet());
        else Say(robbers[i], "Now I can see! And whose is that one?");
        if (!up) director->StartPlaying("shake", 10, 0.8f);
    }

    void Serve(Node& lens) {
        if (!up) {
            SendHome(lens);
            return Peep();
        }
        Play("snap");
        lens.SetParent(director);
        lens.SeatOn(eyeglass);
        if (served) Res(Alarm());
        else if (fitted[0] + fitted[1] == 4) Win(Greet());
        served = true;
    }

    Routine Greet() {
        co_await Wait(0.5f);
        director->SetFace("smiling-face-with-smiling-eyes");
        for (Person& robber : robbers) robber.SetPose("wave");
        Say(director, "Such charming customers!");
        co_await Wait(1);
    }

    Routine Alarm() {
        co_await Wait(0.4f);
        Play("alarm");
        Say(director, "With two I see everything! MASKS!");
        for (Person& robber : robbers) robber.SetFace("face-screaming-in-fear");
        co_await Wait(1);
    }
};
LEVEL(Level901);
