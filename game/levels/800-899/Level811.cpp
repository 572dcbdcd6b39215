/*
 * Put gives a sheep a free place aboard or in the pen and takes it out of its old one. Two arrays
 * record who stands where, with null for a free place, and their indexes match the seats and
 * stalls. Nothing is decided until all six places are taken: then Sail wins if each sheep aboard
 * hides a man, and otherwise Circle goes to Res.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <array>

// Under three of the sheep hang his men.
class Level811 : public LevelBase {
    PIECE(Node, ship, hull, pen);
    PIECE(Person, captain);
    PIECES(Node, sheep, 6);
    PIECES(Node, seats, 3);
    PIECES(Node, stalls, 3);
    PIECES(Node, crew, 3);
    using Places = std::array<Node*, 3>;           // who stands there
    Places aboard{}, penned{};

    void Start() override {
        WhenBrought(sheep, ship, [this](Node& one) { Put(one, aboard, seats); });
        WhenBrought(sheep, pen, [this](Node& one) { Put(one, penned, stalls); });
    }

    static bool HasMan(Node& one) { return one.Find("fingers"); }

    bool IsCrewAboard() const {
        // An empty place counts as no man, and is tested first because HasMan needs a sheep.
        return std::ranges::all_of(aboard, [](Node* one) { return one && HasMan(*one); });
    }

    void Put(Node& one, Places& places, Pieces& marks) {
        // A sheep put down where it already belongs keeps its place.
        if (std::ranges::count(places, &one)) return;
        auto free = std::ranges::find(places, nullptr);
        if (free == places.end()) return Say(captain, "Full up! One of them has to go.");
        // Clears the old place before the new one is filled. The other way round, this would wipe
        // out the new entry too.
        for (Places* old : {&aboard, &penned}) std::ranges::replace(*old, &one, nullptr);
        *free = &one;
        one.SetHome(marks[int(free - places.begin())].position);
        one.GoHome();
        Play("sheep");
        // Six sheep for six places, so this holds once each has been put somewhere.
        bool isFull = !std::ranges::count(aboard, nullptr) && !std::ranges::count(penned, nullptr);
        if (isFull) IsCrewAboard() ? Win(Sail()) : Res(Circle());
        else if (IsCrewAboard()) Say(captain, "All aboard! Now give the giant his sheep.");
        else if (&places == &aboard && !HasMan(one)) Say(captain, "You've let yourself go, Nikos.");
        else if (&places == &penned && HasMan(one)) Say(one, "Psst! Wrong way!");
    }

    Routine Sail() {
        co_await Wait(0.6f);
        for (int i = 0; i < crew.size(); i++) {
            Play("pop");
            // Sail starts only after IsCrewAboard, so no place is null and each sheep has its
            // fingers.
            aboard[i]->Find("fingers")->Hide();
            aboard[i]->MoveBy({0, -260}, 0.4f);
            crew[i].PopIn();
            co_await Wait(0.3f);
        }
        captain->SetFace("grinning-face");
        Say(crew[1], "Pfft! Wool everywhere.");
        co_await Wait(1.5f);
        Play("water");
        // All six glide together, as none is awaited; the wait below covers their 2 seconds.
        for (Node& one : Pieces{ship, hull, captain, crew[0], crew[1], crew[2]}) one.MoveBy({-700, 0}, 2, Ease::InQuad);
        co_await Wait(2);
    }

    Routine Circle() {
        Say(captain, "There's a sheep rowing! In circles!");
        for (int side : {1, -1, 1, -1}) {
            Play("water");
            ship->Nudge({30.f * float(side), 0});
            hull->Nudge({30.f * float(side), 0});
            co_await Wait(0.4f);
        }
    }
};
LEVEL(Level811);
