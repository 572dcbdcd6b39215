/*
 * Tells which gifts, wheel and weekly levels each language has. FeaturesOf uses the number of the
 * language as the row, and the assertion at the end stops the build when the rows and the enum
 * disagree.
 */
#pragma once
#include "game/core/Strings.h"

// Not everything is offered in every language.
struct LanguageFeatures {
    // Read only by the assertion; the lookup goes by position.
    Language language;
    bool dailyGift, notificationGift, wheel, weeklyLevels;
};

// Rows must stand in the order of the enum. The flags follow the fields above: HU has the daily
// gift and weekly levels, but no notification gift and no wheel.
inline constexpr LanguageFeatures languageFeatures[] = {
    {Language::EN,  1, 1, 1, 1},
    {Language::TR,  1, 1, 1, 1},
    {Language::ES,  1, 1, 1, 1},
    {Language::PT,  1, 1, 1, 1},
    {Language::DE,  1, 1, 1, 1},
    {Language::FR,  1, 1, 1, 1},
    {Language::IT,  1, 1, 1, 1},
    {Language::RU,  1, 1, 1, 1},
    {Language::CNS, 0, 0, 1, 1},
    {Language::VN,  1, 1, 1, 1},
    {Language::CNT, 0, 0, 0, 1},
    {Language::KR,  1, 1, 1, 1},
    {Language::PL,  1, 1, 1, 1},
    {Language::JP,  1, 1, 1, 1},
    {Language::TH,  1, 1, 1, 1},
    {Language::HI,  0, 0, 0, 0},
    {Language::IN,  1, 1, 1, 1},
    {Language::MS,  1, 1, 1, 1},
    {Language::AR,  1, 1, 1, 1},
    {Language::CZ,  1, 1, 1, 1},
    {Language::HU,  1, 0, 0, 1},
    {Language::RO,  1, 0, 0, 0},
};

constexpr const LanguageFeatures& FeaturesOf(Language language) { return languageFeatures[size_t(language)]; }

static_assert([] {
    // Counts by languageCodes, so a missing row fails too: reading past the table isn't a constant
    // expression.
    for (size_t row = 0; row < languageCodes.size(); row++) {
        if (languageFeatures[row].language != Language(row)) return false;
    }
    return true;
}());
