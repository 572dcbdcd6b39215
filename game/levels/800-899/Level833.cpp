#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// Three Bermudas are a Bermuda triangle, once all three corners are touched together or its sides are drawn.
class Level833 : public LevelBase {
    PIECES(Node, flamingos, 3);
    PIECES(Node, sides, 3);          // each opposite the flamingo of its number
    PIECE(Node, gnome);
    PIECE(Person, man);
    int last = -1;                   // the corner from which the next side goes on
    int touched = 0;                 // corners, since no finger was there

    void Start() override {
        for (int i : {0, 1, 2}) flamingos[i].Need<Button>().entered.Add([this, i] { Touch(i); });
        WhenHandsOff([this] { if (std::exchange(touched, 0) == 1 && CountSides() == 2) Clear(); });
        WhenReleased(flamingos, [this] {
            if (CountSides() == 2) Say(man, "So close! Just one side missing.");
            else if (CountSides() == 0) Say(man, "One Bermuda by itself? Nobody vanishes there.");
        });
    }

    int CountSides() const { return int(std::ranges::count_if(sides, [](Node& side) { return side.IsShown(); })); }

    // Taps one after the other only draw a way, and that is a dead end.
    void Touch(int corner) {
        bool mayDraw = touched++ > 0 || CountSides() < 2;
        int from = std::exchange(last, corner);
        if (IsOver() || from == corner) return;
        Play("snap");
        flamingos[corner].Punch(0.2f);
        if (mayDraw && from >= 0 && !sides[3 - from - corner].IsShown()) sides[3 - from - corner].PopIn(0.25f);
        auto hasFinger = [this](int one) { return GetScene().engine.pointers.CountOver(flamingos[one]) > 0; };
        bool isTogether = std::ranges::count_if(std::vector{0, 1, 2}, hasFinger) > 1;
        if (CountSides() == 3 || (CountSides() == 2 && isTogether)) Disappear();
    }

    Routine Clear() {
        Lock lock(GetNode());
        Play("error");
        co_await Wait(0.9f);
        for (Node& side : sides) side.Hide();
        last = -1;
    }

    void Disappear() {
        for (Node& side : sides) side.Show();
        Play("magic");
        gnome->Vanish(0.5f);
        man->SetPose("cheer");
        man->SetFace("star-struck");
        Win(1);
    }
};
LEVEL(Level833);
