/*
 * Makes random UUIDs: the fixed 4 is the version, and 0x8000 with the mask sets the variant.
 */
#include "engine/base/Random.h"

#include <fmt/format.h>

std::string MakeId() {
    std::random_device device;
    uint32_t a = device(), b = device(), c = device(), d = device();
    return fmt::format("{:08x}-{:04x}-4{:03x}-{:04x}-{:04x}{:08x}", a, b >> 16, b & 0xfff, (c >> 16 & 0x3fff) | 0x8000, c & 0xffff, d);
}
