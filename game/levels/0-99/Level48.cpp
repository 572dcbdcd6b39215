/*
 * A bump is down while a finger holds it or the man sits on it. Presses, releases and his sitting
 * down and getting up all call Squeeze, which counts the bumps that are down, reshapes all of them
 * and wins with Board when none is left up.
 */
#include "game/levels/framework/Level.h"

// Three penguins are in it: whoever is pressed down comes up beside it, so all three at once.
class Level48 : public LevelBase {
    PIECES(Node, bumps, 3);
    PIECES(Node, penguins, 2);
    PIECE(Node, suitcase, jumper, feet, plane);
    PIECE(Person, man);
    static constexpr float flat = 0.12f, higher = 0.6f;
    static constexpr float together = 0.25f;     // seconds between the fingers
    Node* seat = nullptr;

    void Start() override {
        WhenPressed(bumps, [this](Node& bump) {
            Squeeze();
            // The other fingers get a quarter of a second to join before a lone press counts as
            // wrong.
            After(together, [&, this] { if (!IsOver()) Wrong(bump); });
        });
        WhenReleased(bumps, [this] { Squeeze(); });
        WhenBrought(man, bumps, [this](Node& bump) { Sit(bump); });
    }

    bool IsDown(const Node& bump) const { return bump.IsHeld() || &bump == seat; }

    void Squeeze() {
        int down = 0;
        for (Node& bump : bumps) down += IsDown(bump);
        // What is pressed down swells the rest: with one down the others grow to 1.6, with two
        // down the last one to 2.2, and with none they are back at 1.
        for (Node& bump : bumps) bump.ScaleTo(Vec2{1, IsDown(bump) ? flat : 1 + higher * float(down)}, 0.2f);
        if (down == bumps.size()) return Win(Board());
        Play("laugh");
        if (down > 0) Say(jumper, "Hee hee!");
    }

    // He holds one down until the other two tip him off.
    Routine Sit(Node& bump) {
        Lock lock(man);
        seat = &bump;
        man->SetPose("sit");
        man->MoveTo(bump.PlaceIn(GetNode()) + Vec2{0, 120}, 0.2f);
        Squeeze();
        co_await Wait(4);
        // If the level was won while he sat, seat stays set and Board gets him up instead.
        if (IsOver()) co_return;
        // This has to be cleared before Squeeze, or his bump would still count as down.
        seat = nullptr;
        Squeeze();
        Say(man, "Whoa!");
        co_await GetUp();
    }

    Tween GetUp() {
        man->SetPose("stand");
        return man->GoHome();
    }

    Routine Board() {
        StopSounds();
        for (Node& bump : bumps) bump.StopPlaying();
        Play("zip");
        jumper->Hide();
        if (seat) GetUp();
        co_await Wait(1.2f);
        Play("plop");
        feet->PopIn();
        man->SetFace("astonished-face");
        co_await suitcase->MoveBy({0, 30}, 0.3f);
        Play("steps");
        suitcase->StartPlaying("sway", 5, 0.4f);
        suitcase->ScaleTo(0.4f, 3);
        co_await suitcase->MoveTo(plane, 3, Ease::Linear);
        Say(penguins[0], "Write to us!");
    }
};
LEVEL(Level48);
