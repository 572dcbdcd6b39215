/*
 * Determines the player's language and supplies the texts in it. The constructor takes the stored
 * language or derives one from the locale; Load then replaces the interface texts and the level
 * catalogue together. SetCurLang stores the choice and loads before it signals, so listeners
 * already read the new texts. An unknown interface key throws, while Translate tries the whole
 * text, then patterns, then single words, and at last keeps the English with its numbers adapted.
 */
#include "game/core/Strings.h"

#include "engine/base/Archive.h"
#include "engine/base/Preferences.h"

#include <nlohmann/json.hpp>
#include <set>

static Language SystemLanguage(const std::string& locale) {
    using enum Language;
    static const std::map<std::string, Language> known = {
        {"ar", AR}, {"cs", CZ}, {"de", DE}, {"es", ES}, {"fr", FR}, {"hu", HU}, {"id", IN}, {"it", IT}, {"ja", JP},
        {"ko", KR}, {"pl", PL}, {"pt", PT}, {"ro", RO}, {"ru", RU}, {"th", TH}, {"tr", TR}, {"vi", VN}, {"zh", CNT}};
    // Cuts "pt_BR.UTF-8" to "pt"; without a separator the whole text is looked up. The region is
    // ignored, so "zh_CN" gives CNT as well.
    auto found = known.find(locale.substr(0, locale.find_first_of("_-.")));
    return found == known.end() ? EN : found->second;
}

std::string SystemLocale() {
    // In the order of precedence: LC_ALL overrules the others. A variable that is set but empty
    // counts as unset.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* locale = std::getenv(name);
        if (locale && *locale) return locale;
    }
    return "";
}

std::string SystemLanguageName() {
    // In the order of Language, whose number is the index here.
    static constexpr std::array names = {
        "English", "Turkish", "Spanish", "Portuguese", "German", "French", "Italian", "Russian", "ChineseSimplified", "Vietnamese",
        "ChineseTraditional", "Korean", "Polish", "Japanese", "Thai", "Hindi", "Indonesian", "Malay", "Arabic", "Czech", "Hungarian", "Romanian"};
    std::string locale = SystemLocale();
    Language language = SystemLanguage(locale);
    bool isEnglish = locale.empty() || locale.starts_with("en") || locale.starts_with("C") || locale == "POSIX";
    // EN also stands for a language that SystemLanguage doesn't know. Only the locale tells the
    // two apart: "sv_SE" comes back as it is.
    return language == Language::EN && !isEnglish ? locale : names[size_t(language)];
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
        // A character below '0' wraps round to a huge number, so the one comparison below refuses
        // it as well as a number that has no value.
        size_t number = place ? size_t(text[at + 1] - '0') : values.size();
        if (number < values.size()) {
            filled += values[number];
            // The loop's own step passes the closing brace. What was filled in isn't searched for
            // places again.
            at += 2;
        } else {
            filled += text[at];
        }
    }
    return filled;
}

std::vector<std::string> ValuesIn(std::string_view text, std::string_view pattern) {
    std::vector<std::string> values;
    size_t place = pattern.find("{0}");
    if (place == std::string_view::npos || !text.starts_with(pattern.substr(0, place))) return {};
    text.remove_prefix(place);
    while (place != std::string_view::npos) {
        size_t number = size_t(pattern[place + 1] - '0'), next = pattern.find('{', place + 3);
        std::string_view between = pattern.substr(place + 3, next - place - 3);
        bool isLast = next == std::string_view::npos;
        // The last value reaches up to the closing words at the very end of the text; an earlier
        // one stops at the first match after at least one character. For "3 to go" and "{0} to
        // go", between is " to go", end is 7 - 6 = 1 and the value "3".
        size_t end = isLast ? text.size() - std::min(text.size(), between.size()) : text.find(between, 1);
        // An end of 0 would be an empty value, which counts as no match.
        if (end == 0 || end == std::string_view::npos || text.substr(end, between.size()) != between) return {};
        // Places after {0} may come in another order; a number that the pattern leaves out gets an
        // empty value.
        values.resize(std::max(values.size(), number + 1));
        values[number] = text.substr(0, end);
        text.remove_prefix(end + between.size());
        place = next;
    }
    return values;
}

std::string ByWords(const std::string& text, const std::function<std::string(const std::string&)>& translate) {
    static const std::string gaps = " \n.,!?";
    std::string translated;
    for (size_t begin = 0, end; begin < text.size(); begin = end) {
        bool isGap = gaps.find(text[begin]) != std::string::npos;
        // Takes runs of gap characters and words by turns: "DENTIST!!!" gives "DENTIST", which is
        // translated, and "!!!", which is kept. At the last run the search gives npos, which min
        // turns into the length.
        end = std::min(isGap ? text.find_first_not_of(gaps, begin) : text.find_first_of(gaps, begin), text.size());
        std::string part = text.substr(begin, end - begin), word = isGap ? part : translate(part);
        if (word.empty()) return "";
        translated += word;
    }
    return translated;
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
    std::string file = CodeOf(curLang) + ".mo";
    // A language may lack its .mo file; the catalogue is then made from an empty text.
    levels = Catalogue(packed.Has(file) ? packed.Get(file) : "");
}

const std::string& Strings::Find(std::string_view key) const {
    auto found = texts.find(key);
    if (found == texts.end()) throw std::runtime_error("there is no text \"" + std::string(key) + '"');
    return found->second;
}

// "19.99" and "480,000", as they are written there. A text with words has its numbers right.
static std::string NumbersIn(Language language, const std::string& english) {
    using enum Language;
    static const std::set<Language> withPoints = {TR, ES, PT, DE, IT, VN, IN, RO}, withGaps = {FR, RU, PL, CZ, HU};
    const bool hasPoints = withPoints.contains(language);
    const bool hasWords = english.find_first_not_of("0123456789.,$% ") != english.npos;
    if (hasWords || (!hasPoints && !withGaps.contains(language))) return english;
    std::string written;
    for (size_t i = 0; i < english.size(); i++) {
        const char mark = english[i];
        // Only a mark between two digits changes, so a full stop at the end stays. In German
        // "480,000" becomes "480.000" and "19.99" becomes "19,99"; French puts a no-break space
        // into the first.
        bool isWithin = i > 0 && i + 1 < english.size() && std::isdigit(english[i - 1]) && std::isdigit(english[i + 1]);
        if (isWithin && mark == '.') written += ',';
        else if (isWithin && mark == ',') written += hasPoints ? "." : "\u00a0";
        else written += mark;
    }
    return written;
}

std::string Strings::Translate(const std::string& level, const std::string& piece, const std::string& english) const {
    auto find = [&](const std::string& text) {
        // An entry for this very piece goes before the one for the whole level.
        std::string_view own = levels.Find(level + ' ' + piece, text);
        return std::string(own.empty() ? levels.Find(level, text) : own);
    };
    if (std::string whole = find(english); !whole.empty()) return whole;
    // Some are put together by a script: "3 to go" is known as "{0} to go".
    for (auto& [pattern, translation] : levels.Patterns(level)) {
        std::vector<std::string> values = ValuesIn(english, pattern);
        // Each value takes the same route as a whole text, so a word inside can have its own
        // translation and a number gets the marks of the language. The first pattern that fits
        // decides.
        for (std::string& value : values) value = Translate(level, piece, value);
        if (!values.empty()) return Fill(translation, values);
    }
    std::string words = ByWords(english, find);
    return words.empty() ? NumbersIn(curLang, english) : words;
}
