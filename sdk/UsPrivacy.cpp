/*
 * Reads from a consent string whether the player has opted out. The string is cut at "~" into a
 * header and its sections; the header, or else the separate list of ids, says which section is
 * which. Each section with a known layout is then decoded, and a single opt-out among them
 * decides. Whatever throws on the way ends as no answer.
 */
#include "sdk/UsPrivacy.h"

#include <array>
#include <map>
#include <stdexcept>
#include <vector>

using Bits = std::vector<bool>;

// Where a section has its three answers, in bits; -1: it hasn't that one.
using Layout = std::array<int, 3>;                       // sale, sharing, targeted advertising

// Each number is the bit where a two-bit answer begins: for section 11 the sale is in bits 14 and
// 15, targeted advertising in 16 and 17.
static const std::map<int, Layout> layouts = [] {
    std::map<int, Layout> all = {{7, {18, 20, 22}}, {8, {12, 14, -1}}, {11, {14, -1, 16}}};      // national, California, Utah
    for (int state : {9, 10, 12, 13, 15, 16, 23}) all[state] = {12, -1, 14};
    return all;
}();

static std::vector<std::string> Split(const std::string& text, const char* at) {
    std::vector<std::string> pieces;
    for (size_t from = 0, to = 0; to != std::string::npos; from = to + 1) {
        // Cuts at any one character of at. Empty text still gives one empty piece, so sections[0]
        // is there for the caller.
        to = text.find_first_of(at, from);
        pieces.push_back(text.substr(from, to - from));
    }
    return pieces;
}

// Base64 in either alphabet; nothing, if it isn't.
static Bits Decode(const std::string& text) {
    static const std::string alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    Bits bits;
    for (char c : text.substr(0, text.find('='))) {
        size_t value = alphabet.find(c == '-' ? '+' : c == '_' ? '/' : c);
        // One foreign character discards the whole text, so that no answer is read from half of
        // it.
        if (value == std::string::npos) return {};
        for (int bit = 5; bit >= 0; bit--) bits.push_back(value >> bit & 1);
    }
    return bits;
}

// Highest bit first. Past the end, bits.at throws, which TryGetOptOut turns into no answer.
static int ReadInt(const Bits& bits, size_t at, int length) {
    int number = 0;
    for (int i = 0; i < length; i++) number = number * 2 + bits.at(at + size_t(i));
    return number;
}

// Each bit has the weight of the two before it together; two ones in a row end the number.
static int ReadFibonacci(const Bits& bits, size_t& at) {
    // The bits 01011 give 2 + 5 = 7, and the last one only ends the number. Afterwards at stands
    // behind it.
    int number = 0, weight = 1, next = 2;
    for (bool last = false;; at++) {
        bool bit = bits.at(at);                          // throws where it isn't ended
        if (bit && last) break;
        if (bit) number += weight;
        if (number > 1'000'000 || weight > 1'000'000) throw std::range_error("no section has that number");
        std::tie(weight, next) = std::pair(next, weight + next);
        last = bit;
    }
    at++;
    return number;
}

// Singles and ranges of ids, each counted from the one before.
static std::vector<int> ReadHeader(const std::string& header, size_t sections) {
    Bits bits = Decode(header);
    std::vector<int> ids;
    if (bits.size() < 24 || ReadInt(bits, 0, 6) != 3) return ids;
    int id = 0;
    size_t at = 24;
    for (int entries = ReadInt(bits, 12, 12); entries > 0; entries--) {
        // A header that ends between entries gives no ids, so the caller falls back to its own
        // list; one that ends within a number throws.
        if (at >= bits.size()) return {};
        bool isRange = bits[at++];
        int first = id + ReadFibonacci(bits, at);
        id = isRange ? first + ReadFibonacci(bits, at) : first;
        // Checked before the loop, or a short text with a huge range would fill the memory.
        if (ids.size() + size_t(id - first) >= sections) throw std::range_error("more ids than sections");
        for (int each = first; each <= id; each++) ids.push_back(each);
    }
    return ids;
}

std::optional<bool> TryGetOptOut(const std::string& gppString, const std::string& sectionIds) try {
    std::vector<std::string> sections = Split(gppString, "~");
    std::vector<int> ids = ReadHeader(sections[0], sections.size() - 1);
    if (ids.empty())
        for (const std::string& id : Split(sectionIds, "_,")) ids.push_back(std::stoi(id));
    // Ids and sections are matched by position, so with unequal counts answers would be read by
    // the wrong layout.
    if (ids.size() != sections.size() - 1) return {};

    std::optional<bool> optOut;
    for (size_t i = 0; i < ids.size(); i++) {
        auto layout = layouts.find(ids[i]);
        if (layout == layouts.end()) continue;
        Bits core = Decode(sections[i + 1].substr(0, sections[i + 1].find('.')));
        // Questions that the section lacks or is too short for are passed over. Only the value 1
        // forbids; others make the answer false, unless one has already forbidden.
        for (int at : layout->second)
            if (at >= 0 && size_t(at) + 2 <= core.size()) optOut = optOut.value_or(false) || ReadInt(core, size_t(at), 2) == 1;
    }
    return optOut;
} catch (const std::exception&) {
    return {};
}
