#include "game/levels/framework/Level.h"

// A plus that is hit tips over and is a times. Three peas put the sum right.
class Level402 : public LevelBase {
    PIECES(Node, signs, 3);              // the plus, the times, and the "x 0" that drops off
    PIECES(Node, sights, 3);
    PIECE(Node, pea, shooter, ghost);
    PIECE(Person, boy, teacher);
    PIECE(Label, left, compared, right); // what both sides come to
    VALUE(std::string, correct);
    int aim = 0;
    bool tipped[3] = {};

    void Start() override {
        WhenTapped(boy, [this] { Aim((aim + 1) % 3); });
        WhenTapped(Pieces{shooter, pea}, [this] { Fire(); });
        WhenTapped(signs, [this](int i) {
                Aim(i);
                Fire();
            });
        pea->SetHome(pea->position);
        Aim(0);
    }

    void Aim(int sign) {
        for (Node& sight : sights) sight.Hide();
        sights[aim = sign].Show();
        Play("tick");
    }

    Routine Fire() {
        Lock lock(shooter, signs[0], signs[1], signs[2]);
        int sign = aim;
        Play("shoot");
        co_await pea->MoveTo(signs[sign], 0.5f, Ease::Linear);
        pea->Hide();
        Hit(sign);
        co_await Wait(0.6f);
        pea->position = pea->Home();
        pea->PopIn();
    }

    void Hit(int sign) {
        Play("hit");
        if (sign < 2) {
            tipped[sign] = !tipped[sign];
            signs[sign].TurnBy(45, 0.3f);
        } else if (!std::exchange(tipped[2], true)) {
            signs[2].JumpTo(signs[2].position - Vec2{0, 420}, 60, 0.7f).Then([this] { signs[2].Hide(); });
        }
        ghost->FadeTo(0.7f - 0.16f * float(tipped[0] + tipped[1] + tipped[2]), 0.4f);
        Reckon();
    }

    void Reckon() {
        int sum = tipped[0] ? 20 * 2 : 20 + 2, last = tipped[2] ? 20 : 20 * 0;
        int other = tipped[1] ? 20 + last : 20 * last;
        left->SetText(std::to_string(sum));
        right->SetText(std::to_string(other));
        if (sum != other) return;
        compared->SetText("=");
        Dismiss();
    }

    void Dismiss() {
        Win();
        teacher->SetFace("smiling-face-with-tear");
        Say(teacher, correct);
        ghost->FadeTo(0.1f, 1.4f);
    }
};
LEVEL(Level402);
