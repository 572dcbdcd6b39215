#pragma once
#include "engine/scene/Fields.h"

#include <algorithm>

// The player chooses pieces one after the other, and each gets the next of these numbers. Where a number stands in the
// scene, seen from the middle of the screen, there it stands beside its piece.
class Numbering {
public:
    explicit Numbering(Pieces numbers) : numbers(std::move(numbers)) {}

    const std::vector<int>& Order() const { return order; }

    // Whoever has a number keeps it: false.
    bool Add(int which, const Node& piece) {
        if (std::ranges::count(order, which)) return false;
        Node& number = numbers[int(order.size())];
        number.SetHome(number.Home());
        number.SetPlace(piece.Place() + number.Home());
        number.PopIn();
        order.push_back(which);
        return true;
    }

    void Clear() {
        for (Node& number : numbers) number.Hide();
        order.clear();
    }

private:
    Pieces numbers;
    std::vector<int> order;
};
