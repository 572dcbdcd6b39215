#pragma once
#include "game/core/Economy.h"

// What the wheel gives: bulbs or a perk. The slots stand 45 degrees apart, counter-clockwise.
struct WheelSlot {
    float weight;
    int bulbs;
    const Perk* perk;
    const char* event;
};
inline constexpr std::array<WheelSlot, 8> wheelSlots = {{
    {1.0f, 25, nullptr, "c_spinwheel_x20"},
    {0.1f, 0, &TempVIP, "c_spinwheel_vip"},
    {1.0f, 30, nullptr, "c_spinwheel_x30"},
    {0.2f, 0, &Sale10, "c_spinwheel_sale10"},
    {1.0f, 40, nullptr, "c_spinwheel_x40"},
    {0.1f, 0, &Sale50, "c_spinwheel_sale50"},
    {1.0f, 50, nullptr, "c_spinwheel_x50"},
    {0.2f, 0, &Sale20, "c_spinwheel_sale20"},
}};

size_t DrawWheelSlot(Random& random);
