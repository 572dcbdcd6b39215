/*
 * Tapping the boy moves the aim on, tapping a sign aims and fires at it, and tapping the shooter
 * or the pea fires at the sign in the sights. Fire flies the pea, Hit records the change in
 * tipped, and Reckon works out both sides anew and wins if they agree.
 */
#include "game/levels/framework/Level.h"

// A plus that is hit tips over and is a times. Three peas put the sum right, and what's right already is better left alone.
class Level402 : public LevelBase {
    enum { plus, equals, times, nought };         // the last one drops off
    PIECES(Node, signs, 4);
    PIECES(Node, sights, 4);
    PIECE(Node, pea, shooter, ghost);
    PIECE(Person, boy, teacher);
    PIECE(Label, left, compared, right); // what both sides come to
    VALUE(std::string, correct);
    int aim = 0;
    bool tipped[4] = {};

    void Start() override {
        WhenTapped(boy, [this] { Aim((aim + 1) % signs.size()); });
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
        Lock lock(shooter, signs[plus], signs[equals], signs[times], signs[nought]);
        // The boy isn't locked and can move the aim during the flight, so the target is settled
        // here.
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
        if (sign != nought) {
            // A second hit undoes the first, whereas the nought stays off once it has dropped.
            tipped[sign] = !tipped[sign];
            signs[sign].TurnBy(sign == equals ? 90 : 45, 0.3f);
        } else if (!std::exchange(tipped[nought], true)) {
            signs[nought].JumpTo(signs[nought].position - Vec2{0, 420}, 60, 0.7f).Then([this] { signs[nought].Hide(); });
        }
        ghost->FadeTo(0.7f - 0.16f * float(tipped[plus] + tipped[times] + tipped[nought]), 0.4f);
        Reckon();
    }

    // Untouched, the sides are 22 and 0. With plus, times and nought hit they are 40 and 20 + 20,
    // the only match; without the times, dropping the nought gives 400.
    void Reckon() {
        int sum = tipped[plus] ? 20 * 2 : 20 + 2, last = tipped[nought] ? 20 : 20 * 0;
        int other = tipped[times] ? 20 + last : 20 * last;
        left->SetText(std::to_string(sum));
        right->SetText(std::to_string(other));
        // A tipped equals sign holds up the win even at 40 and 40, until another hit turns it on.
        if (tipped[equals]) return Say(teacher, "And what is THAT supposed to mean?");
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
