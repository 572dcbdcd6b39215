#pragma once
#include "engine/base/Signal.h"
#include "game/core/Catalogue.h"

#include <array>
#include <fmt/format.h>
#include <map>
#include <string>

class Archive;
class Preferences;

// Stored by number: a new one goes to the end.
enum class Language { EN, TR, ES, PT, DE, FR, IT, RU, CNS, VN, CNT, KR, PL, JP, TH, HI, IN, MS, AR, CZ, HU, RO };

constexpr std::array languageCodes = {"en", "tr", "es", "pt", "de", "fr", "it", "ru", "cns", "vn", "cnt",
                                      "kr", "pl", "jp", "th", "hi", "in", "ms", "ar", "cz", "hu", "ro"};
inline std::string CodeOf(Language language) { return languageCodes[size_t(language)]; }
std::string NameOf(Language language);                // its code in capitals

Language LanguageOf(const std::string& code);         // throws when there is none

// The language kept under that key. An impossible one is logged and gives the other, as does none.
Language StoredLanguage(const Preferences& preferences, const std::string& key, Language otherwise);

// Puts the values in the places of {0}, {1} ... Braces around anything else stay as they stand.
std::string Fill(std::string_view text, const std::vector<std::string>& values);

// And takes them out of it again. None when it is another text.
std::vector<std::string> ValuesIn(std::string_view text, std::string_view pattern);

// A text put together of single words that all have a translation: "DENTIST!!!". Empty when one has none.
std::string ByWords(const std::string& text, const std::function<std::string(const std::string& word)>& translate);

// The language that the environment asks for, such as "de_DE.UTF-8", whether or not the system has that locale.
std::string SystemLocale();
std::string SystemLanguageName();                     // "German"; a locale where the game doesn't speak it

// The player's language and the game's texts in it.
class Strings {
public:
    // The system's locale decides until the player has chosen.
    Strings(const Archive& packed, Preferences& preferences, const std::string& locale);
    Strings(const Strings&) = delete;

    Language CurLang() const { return curLang; }
    void SetCurLang(Language language);
    Signal<> languageChanged;

    bool Has(std::string_view key) const { return texts.contains(key); }
    template <class... Values> std::string Text(std::string_view key, const Values&... values) const {
        return Fill(Find(key), {fmt::format("{}", values)...});
    }

    // What a level's piece says, or what stands on it. As it is, where there is no translation yet.
    std::string Translate(const std::string& level, const std::string& piece, const std::string& english) const;

private:
    void Load();
    const std::string& Find(std::string_view key) const;       // throws when there is none

    const Archive& packed;
    Preferences& preferences;
    Language curLang;
    std::map<std::string, std::string, std::less<>> texts;
    Catalogue levels;                                          // what is said in them
};
