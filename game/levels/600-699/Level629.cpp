#include "game/levels/framework/Level.h"

// On a clock the opposite is on the opposite side.
class Level629 : public LevelBase {
    PIECES(Node, hands, 2);
    PIECE(Person, lady, man);
    PIECE(Node, bell, kiss);
    PIECES(Node, treats, 6);             // two by two, with a heart on each
    PIECES(Node, hearts, 6);
    VALUE(std::vector<std::string>, reproaches);         // by where he points: up, and on to the left
    static constexpr int steps = 8, nowhere = 3;
    const std::vector<int> lines = {0, 2, 1};            // where the treats of each pair stand
    std::vector<int> at = {7, 5};
    int pairs = 0, touches = 0;
    bool turned = false;                 // since the last touch

    void Start() override {
        WhenPressed(hands, [this] {
            touches++;
            turned = false;
        });
        WhenReleased(hands, [this](int i) {
            hands[i].angle = AngleAt(at[i]);
            turned ? void(Grumble()) : Say(i ? man : lady, "Hmph!");
        });
    }

    static float AngleAt(int step) { return float(step) * 360 / steps; }

    // The hands jump from step to step, as those of a clock do.
    void Step() override {
        if (IsOver()) return;
        for (int i : {0, 1}) {
            int step = (int(std::lround(hands[i].angle * steps / 360)) % steps + steps) % steps;
            (i ? man : lady)->angle = AngleAt(step) - hands[i].angle;
            if (std::exchange(at[i], step) == step) continue;
            Play("tick");
            turned = true;
            Compare();
        }
    }

    bool AreOpposite() const { return std::abs(at[0] - at[1]) == steps / 2; }

    void Compare() {
        auto line = std::ranges::find(lines, at[0] % (steps / 2));
        int first = int(line - lines.begin()) * 2;
        if (!AreOpposite() || line == lines.end() || hearts[first].IsShown()) return;
        Play("sparkle");
        for (int end : {first, first + 1}) hearts[end].PopIn();
        for (int i = 0; i < treats.size(); i++)
            if (!hearts[i].IsShown()) treats[i].Nudge({0, 30});
        if (++pairs == int(lines.size())) Win(StrikeNoon());
    }

    // Not while the other one is still on the way.
    Routine Grumble() {
        int now = touches;
        co_await Wait(1);
        if (IsOver() || now != touches) co_return;
        if (at[0] == at[1]) Say(lady, "Then I don't want it any more!");
        else if (!AreOpposite()) Say(lady, reproaches[at[1]]);
        else Say(lady, at[0] % (steps / 2) == nowhere ? "Opposite, yes. But there's nothing there!" : "Mmm!");
    }

    Routine StrikeNoon() {
        Say(lady, "Mmm!");
        for (Person& one : People{lady, man}) one.angle = 0;
        for (int i : {0, 1}) hands[i].angle = AngleAt(at[i]);
        co_await Wait(0.8f);
        Play("bell");
        bell->Shake(30, 1.5f);
        hands[0].TurnTo(-14, 1.2f, Ease::InOutSine);
        co_await hands[1].TurnTo(14, 1.2f, Ease::InOutSine);
        Play("kiss");
        kiss->PopIn();
        lady->SetFace("kissing-face-with-closed-eyes");
        man->SetFace("flushed-face");
        co_await Wait(1);
    }
};
LEVEL(Level629);
