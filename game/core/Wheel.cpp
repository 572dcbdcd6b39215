/*
 * Picks a slot index at random, with chances in proportion to the weights.
 */
#include "game/core/Wheel.h"

#include "engine/base/Random.h"

size_t DrawWheelSlot(Random& random) {
    float all = 0;
    for (const WheelSlot& slot : wheelSlots) all += slot.weight;
    float left = random.Between(0, all);
    size_t slot = 0;
    while (slot < wheelSlots.size() - 1 && left > wheelSlots[slot].weight) left -= wheelSlots[slot++].weight;
    return slot;
}
