#include "game/core/Strings.h"

#include "engine/base/Archive.h"
#include "engine/base/Preferences.h"

#include <nlohmann/json.hpp>

static Language SystemLanguage(const std::string& locale) {
    using enum Language;
    static const std::map<std::string, Language> known = {
        {"ar", AR}, {"cs", CZ}, {"de", DE}, {"es", ES}, {"fr", FR}, {"hu", HU}, {"id", IN}, {"it", IT}, {"ja", JP},
        {"ko", KR}, {"pl", PL}, {"pt", PT}, {"ro", RO}, {"ru", RU}, {"th", TH}, {"tr", TR}, {"vi", VN}, {"zh", CNT}};
    auto found = known.find(locale.substr(0, locale.find_first_of("_-.")));
    return found == known.end() ? EN : found->second;
}

std::string SystemLocale() {
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* locale = std::getenv(name);
        if (locale && *locale) return locale;
    }
    return "";
}

std::string NameOf(Language language) {
    std::string name = CodeOf(language);
    std::ranges::transform(name, name.begin(), toupper);
    return name;
}

Language LanguageOf(const std::string& code) {
    auto found = std::ranges::find(languageCodes, code);
    if (found == languageCodes.end()) throw std::runtime_error("there is no language " + code);
    return Language(found - languageCodes.begin());
}

Language StoredLanguage(const Preferences& preferences, const std::string& key, Language otherwise) {
    if (!preferences.Has(key)) return otherwise;
    int number = preferences.Int(key, -1);
    if (number >= 0 && number < int(languageCodes.size())) return Language(number);
    LogWarning("the stored \"{}\" is no language; {} stands in", key, CodeOf(otherwise));
    return otherwise;
}

std::string Fill(std::string_view text, const std::vector<std::string>& values) {
    std::string filled;
    for (size_t at = 0; at < text.size(); at++) {
        bool place = at + 2 < text.size() && text[at] == '{' && text[at + 2] == '}';
        size_t number = place ? size_t(text[at + 1] - '0') : values.size();
        if (number < values.size()) {
            filled += values[number];
            at += 2;
        } else {
            filled += text[at];
        }
    }
    return filled;
}

Strings::Strings(const Archive& packed, Preferences& preferences, const std::string& locale)
    : packed(packed), preferences(preferences), curLang(StoredLanguage(preferences, "lang", SystemLanguage(locale))) {
    // The simplified script lasts for the run in which it was chosen.
    if (curLang == Language::CNS) curLang = Language::CNT;
    Load();
}

void Strings::SetCurLang(Language language) {
    curLang = language;
    preferences.Set("lang", int(language));
    Load();
    languageChanged();
}

void Strings::Load() {
    texts = nlohmann::json::parse(packed.Get("strings_" + CodeOf(curLang) + ".json")).get<decltype(texts)>();
}

const std::string& Strings::Find(std::string_view key) const {
    auto found = texts.find(key);
    if (found == texts.end()) throw std::runtime_error("there is no text \"" + std::string(key) + '"');
    return found->second;
}
