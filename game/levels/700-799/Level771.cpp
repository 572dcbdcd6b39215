/*
 * Pulls a sleeper off the till so that the price can shrink to a single 4. A drop goes to Settle,
 * which types another 4 or, if he was pulled far enough, calls SitUp. That sets lifted, and from
 * then on a tap on the till pays instead of charging.
 */
#include "game/levels/framework/Level.h"

// The cashier sleeps with his nose on the 4.
class Level771 : public LevelBase {
    PIECE(Node, green, till, four, lemon);
    PIECE(Label, display);
    PIECE(Person, cashier, lady);
    static constexpr float lift = 70;
    static constexpr size_t room = 12;   // on the display
    std::string price = "44444444";
    bool lifted = false;

    void Start() override {
        WhenDropped(cashier, [this] {
            // Up or to either side counts, down doesn't: (10, -90) gives 10 and types a 4, (-80,
            // 0) gives 80 and lifts him.
            Vec2 way = cashier->position - cashier->Home();
            Settle(std::max(way.y, std::abs(way.x)));        // down is where the keys are
        });
        WhenTapped(cashier, [this] { Say(cashier, "Zzz ... next, please ... zzz."); });
        WhenBrought(lemon, cashier, [this] {
            Play("sneeze");
            Say(cashier, "Atishoo! Zzz ...");
            if (!lifted) Press("44");
        });
        WhenTapped(Pieces{green, till, display}, [this] { lifted ? Win(Pay()) : Charge(); });
        WhenShaken([this] {
            cashier->Shake(30);
            Say(cashier, "Zzz ... seven ... no, four ... zzz.");
        });
    }

    void Settle(float pulled) {
        if (pulled >= lift) return SitUp();
        Press("4");
        if (pulled > 15) Say(lady, "Further! His nose is still on it!");
    }

    void Press(const std::string& keys) {
        Play("buttonClick");
        // From 12 characters on the keys still click, but the price stays as it is.
        if (price.size() < room) price += keys;
        display->SetText(price);
        display->Punch(0.08f);
    }

    void SitUp() {
        lifted = true;
        Play("snap");
        SetDraggable(cashier, false);
        cashier->SetHome(cashier->Home() + Vec2{35, 190});
        cashier->GoHome();
        cashier->SetFace("relieved-face");
        four->Show();
        Say(lady, "So that's who's been typing!");
    }

    void Charge() {
        Play("bell");
        Say(lady, "44 million? Somebody wake him up!");
        Res();
    }

    Routine Pay() {
        // Only 4s are ever typed, so the one left over is a 4. Eight of them take seven ticks.
        while (price.size() > 1) {
            price.pop_back();
            display->SetText(price);
            Play("tick");
            co_await Wait(0.1f);
        }
        Play("bell");
        display->Punch(0.2f);
        lady->SetFace("grinning-face");
        Say(lady, "Four! Keep the change.");
    }
};
LEVEL(Level771);
