/*
 * Finds translations by binary search in a .mo file, without copying its texts. The constructor
 * notes where the tables are, and Find and Patterns both start from FirstFrom, one for an exact
 * key, the other for all keys of a context.
 */
#include "game/core/Catalogue.h"

#include <algorithm>
#include <cstdint>
#include <cstring>
#include <ranges>
#include <stdexcept>
#include <string>

// Four bytes each: a magic number, the form's version, how many texts there are, and where the two tables begin.
Catalogue::Catalogue(std::string_view file) : file(file) {
    if (file.empty()) return;
    // Twenty bytes hold the five numbers. They are read in the machine's byte order, so a file of
    // the opposite order is refused.
    if (file.size() < 20 || Number(0) != 0x950412de) throw std::runtime_error("this is no catalogue");
    count = Number(8);
    originals = Number(12);
    translations = Number(16);
}

size_t Catalogue::Number(size_t place) const {
    uint32_t number;
    // Copied, since the place need not be aligned for a uint32_t.
    std::memcpy(&number, file.substr(place, sizeof number).data(), sizeof number);
    return number;
}

// The tables hold length and place of each text.
std::string_view Catalogue::At(size_t table, size_t index) const {
    // For a table at 28, index 2 has its length at 44 and its place at 48.
    size_t entry = table + 8 * index;
    return file.substr(Number(entry + 4), Number(entry));
}

static std::string KeyOf(std::string_view context, std::string_view text) {
    return std::string(context) + '\4' + std::string(text);
}

// They are sorted by context and text.
size_t Catalogue::FirstFrom(std::string_view key) const {
    auto all = std::views::iota(size_t(0), count);
    // Gives count when every key is smaller, so callers test the index before At.
    return size_t(std::ranges::lower_bound(all, key, {}, [this](size_t index) { return At(originals, index); }) - all.begin());
}

std::string_view Catalogue::Find(std::string_view context, std::string_view text) const {
    std::string key = KeyOf(context, text);
    size_t index = FirstFrom(key);
    return index < count && At(originals, index) == key ? At(translations, index) : std::string_view();
}

std::vector<Catalogue::Entry> Catalogue::Patterns(std::string_view context) const {
    std::vector<Entry> patterns;
    // The closing '\4' keeps the context "menu" from matching "menu2". Sorting puts a context's
    // texts side by side, so the loop ends at the first other one.
    std::string key = KeyOf(context, "");
    for (size_t index = FirstFrom(key); index < count && At(originals, index).starts_with(key); index++) {
        std::string_view text = At(originals, index).substr(key.size());
        if (text.find("{0}") != std::string_view::npos) patterns.push_back({text, At(translations, index)});
    }
    return patterns;
}
