#include "game/levels/framework/Level.h"

#include <algorithm>

// Two snowballs that meet are a snowman, so the brothers have to aim at each other. Or somebody brings them together.
class Level207 : public LevelBase {
    PIECE(Node, button, midPoint, heap, snowman);
    PIECE(Person, girl);
    PIECES(Person, brothers, 2);
    PIECES(Node, aims, 2);
    PIECES(Node, balls, 2);
    PIECES(Node, top, 2);                // what each of them can aim at, the left brother's first
    PIECES(Node, bottom, 2);
    VALUE(std::vector<std::string>, calls);                   // what a brother says who aims up, across or down
    VALUE(std::string, whom, nearly, apart, head, missed);
    static constexpr const char* poses[] = {"reach", "point", "carry"};
    int rows[2] = {0, 2};                // up, at his brother, or down
    bool hasTummy = false;

    void Start() override {
        for (int i = 0; i < brothers.size(); i++) {
            WhenTapped(Pieces{brothers[i], balls[i]}, [this, i] { AimHigher(i); });
            Aim(i);
            WhenBrought(balls[i], girl, [this, i] { Give(balls[i]); });
            WhenBrought(balls[i], brothers[1 - i], [] {});         // meant for him, not for the ball that he holds
            WhenDropped(balls[i], [this, i] { if (FliesAcross(i)) Flick(i); });
        }
        WhenBrought(balls[0], balls[1], [this] { Build(); });
        After(reading, [this] { if (rows[0] == 0) Say(brothers[0], whom); });
        WhenTapped(button, [this] { hasTummy ? Say(girl, head) : void(Throw()); });
    }

    bool FliesAcross(int brother) {
        constexpr float least = 80;
        Vec2 way = balls[brother].position - balls[brother].Home();
        float across = brother == 0 ? way.x : -way.x;
        return across > std::max(least, std::abs(way.y)) && !balls[brother].Meets(girl);
    }

    // A ball that the player throws at the other brother shows its owner where to aim.
    void Flick(int brother) {
        SendHome(balls[brother]);
        rows[brother] = 1;
        Aim(brother);
        if (AimAtEachOther()) return void(Throw());
        Play("switch");
        Say(girl, nearly);
    }

    void Give(Node& ball) {
        if (std::exchange(hasTummy, true)) return Build();
        Play("plop");
        ball.SeatOn(heap);
        Say(girl, head);
    }

    bool AimAtEachOther() const { return rows[0] == 1 && rows[1] == 1; }

    Node& Target(int brother) {
        if (rows[brother] == 1) return midPoint;
        return rows[brother] == 0 ? top[brother] : bottom[brother];
    }

    void AimHigher(int brother) {
        Play("switch");
        rows[brother] = (rows[brother] + 1) % 3;
        Aim(brother);
        Say(brothers[brother], calls[rows[brother]]);
    }

    void Aim(int brother) {
        brothers[brother].SetPose(poses[rows[brother]]);
        aims[brother].angle = AngleOf(Target(brother).position - aims[brother].position);
    }

    Routine Throw() {
        Lock lock(button, balls[0], balls[1]);         // they may aim already for the next time
        Play("swish");
        bool meet = AimAtEachOther();
        for (int i : {0, 1}) balls[i].MoveTo(Target(i), meet ? 0.5f : 1);
        co_await Wait(meet ? 0.5f : 1);
        if (meet) Build();
        else Miss();
    }

    void Miss() {
        Play("glass");
        for (Node& ball : balls) ball.Hide();
        bool oneIsRight = rows[0] == 1 || rows[1] == 1;
        Say(girl, oneIsRight ? nearly : apart);
        Wrong([this] { Reload(); });
    }

    void Reload() {
        for (Node& ball : balls) {
            ball.position = ball.Home();
            ball.Show();
        }
    }

    void Build() {
        Win(2);
        Play("plop");
        for (Node& ball : balls) ball.Hide();
        snowman->PopIn();
        girl->SetFace("star-struck");
        girl->SetPose("cheer");
        Say(brothers[1], missed);
    }
};
LEVEL(Level207);
