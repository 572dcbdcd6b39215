#pragma once
#include "engine/scene/Fields.h"

#include <algorithm>

// The player chooses pieces one after the other, and each gets the next of these numbers. Where a number stands in the
// scene, seen from the middle of the screen, there it stands beside its piece.
class Numbering {
public:
    explicit Numbering(Pieces numbers) : numbers(std::move(numbers)) {}

    const std::vector<int>& Order() const { return order; }

    // False when it has its number already.
    bool Add(int which, const Node& piece) {
        if (std::ranges::count(order, which)) return false;
        Node& number = numbers[int(order.size())];
        number.SetHome(number.Home());
        number.SetPlace(piece.Place() + number.Home());
        number.PopIn();
        order.push_back(which);
        return true;
    }

    // Whoever comes after it moves up.
    void Remove(int which) {
        for (size_t i = size_t(std::ranges::find(order, which) - order.begin()); i + 1 < order.size(); i++)
            numbers[int(i)].SetPlace(numbers[int(i) + 1].Place());
        numbers[int(order.size()) - 1].Hide();
        std::erase(order, which);
    }

    void Clear() {
        for (Node& number : numbers) number.Hide();
        order.clear();
    }

private:
    Pieces numbers;
    std::vector<int> order;
};
