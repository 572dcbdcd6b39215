#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// Three Bermudas are a Bermuda triangle, once all three corners are touched together or a stroke has come full circle.
class Level833 : public LevelBase {
    PIECES(Node, flamingos, 3);
    PIECES(Node, sides, 3);          // each opposite the flamingo of its number
    PIECE(Node, gnome);
    PIECE(Person, man);
    static constexpr float patience = 3;
    std::vector<int> touched;
    int lifts = 0, begun = 0;        // how often all fingers had left when the first corner was touched

    void Start() override {
        for (int i : {0, 1, 2}) flamingos[i].Need<Button>().entered.Add([this, i] { Touch(i); });
        WhenReleased(flamingos, [this] { if (touched.size() == 1) Say(man, "One Bermuda alone? Nobody vanishes there."); });
        WhenHandsOff([this] { GiveTime(); });
    }

    void Touch(int corner) {
        if (touched.size() == 3 && lifts != begun) Wipe();
        if (touched.size() == 3 && corner == touched.front()) return Disappear();
        if (std::ranges::count(touched, corner)) return;
        Play("snap");
        flamingos[corner].Punch(0.2f);
        if (!touched.empty()) Draw(touched.back(), corner);
        else begun = lifts;
        touched.push_back(corner);
        auto hasFinger = [this](int one) { return GetScene().engine.pointers.CountOver(flamingos[one]) > 0; };
        if (touched.size() == 3 && std::ranges::count_if(touched, hasFinger) > 1) Disappear();
    }

    void Draw(int from, int to) { sides[3 - from - to].PopIn(0.25f); }

    // Three corners without the last side are nothing, unless that comes soon.
    void GiveTime() {
        After(patience, [this, now = ++lifts] { if (now == lifts && touched.size() == 3 && !IsOver()) Wipe(); });
    }

    void Wipe() {
        Play("wrongAnswer");
        Say(man, "So close! Only one side was open.");
        for (Node& side : sides) side.FadeOut(0.5f);
        touched.clear();
    }

    void Disappear() {
        Draw(touched.front(), touched.back());
        Play("magic");
        gnome->Vanish(0.5f);
        man->SetPose("cheer");
        man->SetFace("star-struck");
        Win(1);
    }
};
LEVEL(Level833);
