/*
 * Lets pieces trade places when one is carried to another. places holds the starting positions,
 * and slots[i] is the index of the place that belongs to pieces[i]. Shuffle and Swap reorder slots
 * without repeating a number, so no two pieces share a place.
 */
#include "game/levels/framework/Slots.h"

#include "engine/scene/Engine.h"

#include <algorithm>

static constexpr float flight = 0.5f;

Slots::Slots(LevelBase& level, std::vector<Node*> all, Action changed)
    : level(level), pieces(std::move(all)), changed(std::move(changed)) {
    for (size_t i = 0; i < pieces.size(); i++) {
        places.push_back(pieces[i]->position);
        slots.push_back(int(i));
        Drag& drag = pieces[i]->Need<Drag>();
        // The listeners hold this, so the Slots must not move or go while the pieces can still
        // call them.
        pieces[i]->Need<Collider>().entered.Add([this, i, &drag](Collider& met) {
            auto other = std::ranges::find(pieces, &met.GetNode());
            if (!whenLetGo && drag.IsHeld() && other != pieces.end()) Swap(i, size_t(other - pieces.begin()));
        });
        drag.dropped.Add([this, i] { Drop(i); });
    }
}

void Slots::Shuffle() {
    level.GetScene().engine.random.Shuffle(slots);
    // With slots {2, 0, 1} the first piece stands at places[2].
    for (size_t i = 0; i < pieces.size(); i++) pieces[i]->position = places[size_t(slots[i])];
}

void Slots::Drop(size_t carried) {
    Node& piece = *pieces[carried];
    auto away = [&](size_t other) { return Distance(places[size_t(slots[other])], piece.position); };
    size_t nearest = carried;
    for (size_t i = 0; i < pieces.size(); i++)
        if (away(i) < away(nearest)) nearest = i;
    // A piece of 60 by 80 has to be let go within 50 of the other place.
    if (whenLetGo && nearest != carried && away(nearest) < Length(piece.size) / 2) {
        // sends may choose another slot than the nearest; it has to be one that is in slots, since
        // the piece found there is swapped.
        size_t other = size_t(std::ranges::find(slots, sends(int(carried), slots[nearest])) - slots.begin());
        if (other != carried) Swap(carried, other);
    }
    // Home is set before the flight, so the piece lands in its new slot, or back in its own when
    // nothing was swapped.
    piece.SetHome(places[size_t(slots[carried])]);
    piece.GoHome().Then(changed);
}

void Slots::Swap(size_t carried, size_t other) {
    std::swap(slots[carried], slots[other]);
    level.Play(sound);
    // The carried piece isn't moved here, as Drop brings it in; changed follows either flight.
    pieces[other]->MoveTo(places[size_t(slots[other])], flight).Then(changed);
}
