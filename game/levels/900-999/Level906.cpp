/*
 * The brush carries paint from the pots to the robot. Dip loads it, and a second colour turns the
 * load to rust; Paint then uses it on the whole robot or on the lamp nearest the brush. Lamps and
 * skin may be done in any order, because Compare looks at lit and rusty together and wins with
 * Retire when both are right.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Among rusty robots he needs red, yellow and green lamps, and rust. Any two paints make that, and theirs is no other.
class Level906 : public LevelBase {
    PIECE(Node, brush, tip, robot, armchair, blanket);
    PIECES(Node, lamps, 3);
    PIECES(Node, pots, 3);
    PIECES(Node, friends, 3);
    const std::vector<const char*> paints = {"#ea5050", "#ffc84e", "#22a06b"};        // as the lamps and pots are
    static constexpr const char* rust = "#a8693f";
    static constexpr float lampReach = 40;
    const char* paint = nullptr;         // on the brush
    bool rusty = false;
    // Starts as three null pointers. Comparing it with paints compares pointers, not text, which
    // works because lit is filled with the very pointers from paints.
    std::vector<const char*> lit = std::vector<const char*>(3);

    void Start() override {
        for (Node& old : friends) old.SetColour(rust);
        WhenBrought(brush, pots, [this](int pot) { Dip(paints[size_t(pot)]); });
        // Before he is rusty he is turned away; afterwards Compare tells him what is still wrong,
        // or wins.
        WhenBrought(robot, armchair, [this] { rusty ? Compare() : Say(friends[2], "You still smell of cardboard!"); });
        WhenBrought(brush, robot, [this] { if (paint) Paint(); else Say(robot, "That tickles! But it's dry."); });
    }

    void Dip(const char* colour) {
        if (paint == colour) return;
        Play("plop");
        // A dry brush takes the colour; one with another paint on it becomes rust and stays so
        // whatever it is dipped in next, until it is used.
        paint = paint ? rust : colour;
        tip->SetColour(paint);
        tip->Show();
        if (paint != rust) return;
        Say(robot, "Yuck, brown!");
        Say(friends[1], "Mmm. Home.");
    }

    void Paint() {
        if (paint == rust) {
            Rust();
        } else if (Node* lamp = LampAtBrush()) {
            Light(lamps.IndexOf(*lamp));
        } else return Say(robot, "What, all one colour? I'm not a garden fence!");
        paint = nullptr;
        tip->Hide();
    }

    void Light(int lamp) {
        Play("brush");
        lamps[lamp].SetColour(paint);
        // A wrong colour is stored as well, so it shows and spoils the match until the lamp is
        // painted over.
        lit[size_t(lamp)] = paint;
        if (paint == paints[size_t(lamp)]) Compare();
        else Say(friends[0], "We don't wear them in that order!");
    }

    void Rust() {
        Play("brush");
        robot->SetColour(rust);
        rusty = true;
        Compare();
    }

    void Compare() {
        if (lit == paints && rusty) Win(Retire());
        else if (lit == paints) Say(friends[0], "Nearly. But look at that skin! Like a baby's!");
        else Say(friends[0], rusty ? "Nearly. Have your bulbs gone?" : "Nearly.");
    }

    Node* LampAtBrush() {
        // With the brush at height 0 and its tip at 40, the aim is at 20.
        Vec2 aim = (brush->Place() + tip->Place()) * 0.5f;       // some aim with the tip, some with the finger
        auto away = [aim](const Node& lamp) { return Distance(lamp.Place(), aim); };
        Node& lamp = *std::ranges::min_element(lamps, {}, away);
        // The nearest lamp still has to be within reach: at 30 it counts, at 45 the stroke has
        // missed and null is returned.
        return away(lamp) < lampReach ? &lamp : nullptr;
    }

    Routine Retire() {
        Say(friends[1], "Kurt! We thought you'd been scrapped!");
        co_await Wait(1.2f);
        Play("robot");
        // Not awaited: he shrinks during the jump, which takes the same 0.7 s.
        robot->ScaleTo(0.66f, 0.7f);
        co_await robot->JumpTo(armchair->position + Vec2{0, 30}, 80, 0.7f);
        blanket->PopIn();
        for (Node& old : friends) old.SetMood("happy", 1);
        co_await Wait(1.2f);
        Play("sneeze");
        friends[2].Shake(14);
        friends[2].SetColour("#ffffff");
        Say(friends[2], "Atishoo! ... Oops.");
        co_await Wait(1.6f);
        Say(friends[0], "Quick, the brush!");
    }
};
LEVEL(Level906);
