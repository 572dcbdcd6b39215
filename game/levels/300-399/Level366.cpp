#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>

// To a fish a boat full of water is the best one. And nobody reads beside a trumpet.
class Level366 : public LevelBase {
    PIECES(Node, people, 9);
    PIECES(Node, faces, 9);
    PIECES(Node, boats, 3);              // the first one has a hole
    PICTURE(faceSad, faceHappy);
    const std::vector<int> fish = {1, 5, 6}, readers = {2, 3}, trumpeters = {4, 7};
    Slots* seats = nullptr;

    void Start() override {
        seats = &SwapPlaces("people", [this] { Check(); });
        seats->whenLetGo = true;
        for (int i = 0; i < people.size(); i++) WhenTapped(people[i], [this, i] { if (!IsHappy(i)) Complain(i); });
        Check();
    }

    int BoatOf(int one) const { return seats->Of(one) / 3; }

    bool IsWith(int one, const std::vector<int>& others) const {
        return std::ranges::any_of(others, [&](int other) { return BoatOf(other) == BoatOf(one); });
    }

    bool IsHappy(int one) const {
        if (std::ranges::count(fish, one)) return BoatOf(one) == 0;
        if (std::ranges::count(readers, one)) return !IsWith(one, trumpeters);
        if (std::ranges::count(trumpeters, one)) return !IsWith(one, readers);
        return true;                     // whoever sleeps
    }

    void Complain(int one) {
        if (std::ranges::count(fish, one)) Say(people[one], "It's so dry in here!");
        else if (std::ranges::count(readers, one)) Say(people[one], "I can't read with this tooting!");
        else Say(people[one], "Nobody's listening to me!");
    }

    void Check() {
        int happy = 0;
        for (int i = 0; i < people.size(); i++) {
            faces[i].SetPicture(IsHappy(i) ? faceHappy : faceSad);
            happy += IsHappy(i);
        }
        if (happy == people.size() && !IsOver()) Sink();
    }

    void Sink() {
        Win(2);
        Play("water");
        boats[0].MoveBy({0, -50}, 1.5f);
        for (int one : fish) people[one].MoveBy({0, -50}, 1.5f);
    }
};
LEVEL(Level366);
