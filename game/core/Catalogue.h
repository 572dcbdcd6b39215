#pragma once
#include <string_view>
#include <vector>

// The translations into one language as GNU gettext packs them (a .mo file). They are read where they lie, so that
// opening them costs nothing.
class Catalogue {
public:
    struct Entry {
        std::string_view text, translation;
    };
    explicit Catalogue(std::string_view file = {});              // whose memory must stay

    std::string_view Find(std::string_view context, std::string_view text) const;        // empty when there is none
    std::vector<Entry> Patterns(std::string_view context) const;                         // those with a {0}

private:
    std::string_view At(size_t table, size_t index) const;
    size_t FirstFrom(std::string_view key) const;
    size_t Number(size_t place) const;

    std::string_view file;
    size_t count = 0, originals = 0, translations = 0;           // where their tables begin
};
