#pragma once
#include "game/levels/framework/LevelBase.h"

// Equal pieces that stand in places of their own. Whoever is carried on to another one changes places with it, or only
// who is let go there.
class Slots : public Component {
public:
    // The action runs each time one has arrived.
    Slots(LevelBase& level, std::vector<Node*> pieces, Action changed);

    void Shuffle();
    int Of(int piece) const { return slots[size_t(piece)]; }         // the place in which it stands, by their order at the start
    std::string sound = "swish";
    bool whenLetGo = false;
    std::function<int(int piece, int place)> sends = [](int, int place) { return place; };       // where it goes if it's let go at that place

    std::unique_ptr<Component> Copy() const override { throw std::runtime_error("slots can't be copied"); }

private:
    void Drop(size_t carried);
    void Swap(size_t carried, size_t other);

    LevelBase& level;
    const std::vector<Node*> pieces;
    const Action changed;
    std::vector<Vec2> places;
    std::vector<int> slots;
};
