/*
 * Brings the short forms to eight digits, reads them as one number and cuts that into four parts
 * from 0 to 1.
 */
#include "engine/base/Colour.h"

#include <charconv>
#include <stdexcept>
#include <string>

Colour ParseColour(std::string_view text) {
    std::string digits(text.substr(text.starts_with('#') ? 1 : 0));
    // "#f80" becomes "ff8800", then "ff8800ff", which is opaque.
    if (digits.size() == 3) digits = {digits[0], digits[0], digits[1], digits[1], digits[2], digits[2]};
    if (digits.size() == 6) digits += "ff";
    unsigned value = 0;
    auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value, 16);
    // Reading stops at the first character that is no digit, so the end shows whether all eight
    // were read.
    if (!text.starts_with('#') || digits.size() != 8 || error != std::errc{} || end != digits.data() + 8)
        throw std::runtime_error("no colour: \"" + std::string(text) + "\"");
    auto part = [value](int shift) { return float(value >> shift & 255) / 255; };
    return {part(24), part(16), part(8), part(0)};
}
