/*
 * Checks the texts from two sides: how Strings picks a language, fills places and translates
 * speech in a running game, and what PackTexts makes of the source files. MakeCatalogue turns
 * written entries into a binary catalogue, from which StringsTest builds an archive with a table
 * for each language and PackTextsTest a small project in a temporary folder. Two tests between
 * them read the real texts and levels instead and hold them to rules for places and length.
 */
#include "engine/base/Archive.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/draw/Text.h"
#include "game/core/Strings.h"
#include "pack/Pack.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>
#include <regex>
#include <unistd.h>

using nlohmann::json;

static const std::filesystem::path content = CONTENT "/texts";

TEST(FillTest, PutsInWhatIsThereAndKeepsTheRest) {
    // A value is put in and not searched again, so {1} given as a value stays as it is. Places
    // without a value or with anything but a plain number are kept, and {{0}} loses just the inner
    // pair: {a}.
    struct { const char* text; std::vector<std::string> values; const char* filled; } cases[] = {
        {"LEVEL {0}", {"12"}, "LEVEL 12"},
        {"{1} of {0}, {1}!", {"ten", "one"}, "one of ten, one!"},
        {"{0} {1}", {"{1}"}, "{1} {1}"},
        {"{1} {9} {x} {} {0 } {{0}}", {"a"}, "{1} {9} {x} {} {0 } {a}"},
        {"{0", {"a"}, "{0"},
        {"", {"a"}, ""},
    };
    for (auto& [text, values, filled] : cases) EXPECT_EQ(Fill(text, values), filled);
}

TEST(FillTest, FindsTheValuesAgain) {
    // A repeated place gives its value once. An empty list can mean no match, an empty value or a
    // pattern without places.
    struct { const char *text, *pattern; std::vector<std::string> values; } cases[] = {
        {"3 to go ...", "{0} to go ...", {"3"}},
        {"1 = 2. And?", "{0} = {1}. And?", {"1", "2"}},
        {"A fat 4 is still a 4.", "A fat {0} is still a {0}.", {"4"}},
        {"3 to come ...", "{0} to go ...", {}},
        {" to go ...", "{0} to go ...", {}},
        {"3 to go ...", "3 to go ...", {}},
    };
    for (auto& [text, pattern, values] : cases) EXPECT_EQ(ValuesIn(text, pattern), values) << text;
}

// As the build makes it.
static std::string MakeCatalogue(const std::string& entries) {
    TestFolder folder;
    // The entry with the empty msgid is the header of the catalogue; it names the charset, which
    // the umlauts in the entries need.
    ReplaceFile(folder / "po", "msgid \"\"\nmsgstr \"Content-Type: text/plain; charset=UTF-8\\n\"\n" + entries);
    EXPECT_EQ(std::system(fmt::format("msgfmt -o {0}/mo {0}/po", folder.string()).c_str()), 0);
    return ReadFile(folder / "mo");
}

class StringsTest : public testing::Test {
protected:
    static Archive Pack() {
        std::map<std::string, std::string> entries;
        for (std::string code : languageCodes) {
            entries["strings_" + code + ".json"] = json{{"name", code}, {"hours", code + " {0} h"}}.dump();
        }
        // A context is the level, or the level and the piece, which wins where both fit. msgfmt
        // leaves out fuzzy entries unless told otherwise, so "Moo!" has no translation here.
        entries["de.mo"] = MakeCatalogue(R"(
msgctxt "Level7"
msgid "Mine!"
msgstr "Meins!"
msgctxt "Level7 woman"
msgid "I'm the boss!"
msgstr "Ich bin die Chefin!"
msgctxt "Level7"
msgid "I'm the boss!"
msgstr "Ich bin der Chef!"
msgctxt "Level7"
msgid "{0}? For {1}?"
msgstr "Für {1}? {0}?"
msgctxt "Level7"
msgid "Gold"
msgstr "Gold!"
#, fuzzy
msgctxt "Level7"
msgid "Moo!"
msgstr "Mäh!"
)");
        Archive::Write(file, entries);
        return Archive(file);
    }
    void TearDown() override { std::filesystem::remove(file); }
    std::string Start(const std::string& locale) { return Strings(packed, preferences, locale).Text("name"); }

    // The process id keeps test programs that run side by side from writing the same file; within
    // one, TearDown removes it before the next test packs anew.
    static inline const std::filesystem::path file = testing::TempDir() + "strings" + std::to_string(getpid());
    const Archive packed = Pack();
    Preferences preferences{""};
};

TEST_F(StringsTest, FirstStartSpeaksTheSystemsLanguage) {
    // The code is not always the language of the locale: ja becomes jp, cs becomes cz and id
    // becomes in. Languages without texts fall back on English.
    struct { const char *locale, *code; } cases[] = {
        {"de_DE.UTF-8", "de"}, {"pt", "pt"}, {"ja-JP", "jp"}, {"zh_CN", "cnt"}, {"zh-Hant-TW", "cnt"}, {"cs", "cz"},
        {"id_ID", "in"}, {"hi_IN", "en"}, {"ms", "en"}, {"sv_SE", "en"}, {"C", "en"}, {"", "en"}};
    for (auto& [locale, code] : cases) EXPECT_EQ(Start(locale), code) << locale;
    EXPECT_FALSE(preferences.Has("lang"));
}

TEST(SystemLocaleTest, NeedsNoInstalledLocale) {
    // LC_ALL goes before LC_MESSAGES and that before LANG; an empty variable counts as not set.
    struct { const char *all, *messages, *lang, *locale; } cases[] = {
        {"", "", "de_DE.UTF-8", "de_DE.UTF-8"}, {"", "fr", "de", "fr"}, {"tr", "fr", "de", "tr"}, {"", "", "", ""}};
    for (auto& [all, messages, lang, locale] : cases) {
        setenv("LC_ALL", all, 1);
        setenv("LC_MESSAGES", messages, 1);
        setenv("LANG", lang, 1);
        EXPECT_EQ(SystemLocale(), locale);
    }
}

TEST_F(StringsTest, StoredLanguageHoldsAndABadOneDoesNot) {
    // 21 is still a language, 22 and -1 are out of range. These two fall back on the locale, as a
    // stored text instead of a number does below.
    struct { int number; const char* code; } cases[] = {{0, "en"}, {21, "ro"}, {8, "cnt"}, {22, "de"}, {-1, "de"}};
    for (auto& [number, code] : cases) {
        preferences.Set("lang", number);
        EXPECT_EQ(Start("de"), code) << number;
    }
    preferences.Set("lang", "tr");
    EXPECT_EQ(Start("de"), "de");
}

TEST_F(StringsTest, ChangeIsStoredAndTold) {
    Strings strings(packed, preferences, "en");
    std::string heard;
    // Reads a text while the change is being told, so the new table must be loaded before the
    // listeners are called.
    strings.languageChanged.Add([&] { heard += strings.Text("name"); });
    strings.SetCurLang(Language::CNS);
    EXPECT_EQ(heard, "cns");
    EXPECT_EQ(preferences.Int("lang"), 8);
    EXPECT_EQ(strings.Text("hours", 1.5), "cns 1.5 h");
    EXPECT_EQ(strings.Text("hours", 2.0), "cns 2 h");
    EXPECT_FALSE(strings.Has("question_1"));
    EXPECT_THROW(strings.Text("question_1"), std::runtime_error);
}

TEST_F(StringsTest, WhatIsSaidInALevelIsTranslated) {
    // The context must fit exactly: Level70 gets nothing from Level7. "Gold? For 3?" fits the
    // pattern {0}? For {1}? with Gold and 3; Gold is translated by itself to Gold!, and the German
    // pattern turns the two round: Für 3? Gold!?. In a price the comma and the point change
    // places, and a text without an entry comes back as it is.
    struct { const char *level, *piece, *english, *german; } cases[] = {
        {"Level7", "man", "Mine!", "Meins!"},
        {"Level70", "man", "Mine!", "Mine!"},
        {"Level7", "woman", "I'm the boss!", "Ich bin die Chefin!"},
        {"Level7", "man", "I'm the boss!", "Ich bin der Chef!"},
        {"Level7", "man", "Gold? For 3?", "Für 3? Gold!?"},
        {"Level7", "price", "$1,019.99", "$1.019,99"},
        {"Level7", "question", "Noch 0,5 Liter!", "Noch 0,5 Liter!"},
        {"Level7", "cow", "Moo!", "Moo!"},               // its translation is out of date
    };
    Strings strings(packed, preferences, "de");
    for (auto& [level, piece, english, german] : cases) EXPECT_EQ(strings.Translate(level, piece, english), german);
    strings.SetCurLang(Language::EN);
    EXPECT_EQ(strings.Translate("Level7", "man", "Mine!"), "Mine!");
}

// Lists the places and tags of a text, sorted: a translation may move them but must keep each as
// often as it occurs. "{1} of {0}, {1}!" gives {0}, {1}, {1}.
static std::string Places(const std::string& text) {
    static const std::regex place("\\{\\d\\}|<[^>]*>");
    std::multiset<std::string> places;
    for (std::sregex_iterator each(text.begin(), text.end(), place), last; each != last; ++each) places.insert(each->str());
    return json(places).dump();
}

TEST(TextsTest, MenusSpeakEveryLanguage) {
    // The build must have put the pack beside the test program; /proc/self/exe finds it there
    // whatever the working directory is.
    const Archive packed(std::filesystem::canonical("/proc/self/exe").parent_path() / "texts.pack");
    const json english = json::parse(ReadFile(content / "en.json"));
    for (std::string code : languageCodes) {
        if (code == "en") continue;
        Catalogue texts(packed.Get(code + ".mo"));
        for (auto& [key, text] : english.items()) {
            std::string translated(texts.Find(key, text.get<std::string>()));
            EXPECT_FALSE(translated.empty()) << code << ' ' << key;
            EXPECT_EQ(Places(translated), Places(text)) << code << ' ' << key;
        }
    }
}

TEST(TextsTest, AQuestionHasTwoShortLines) {
    constexpr float font = 46, line = 1.2f * font;
    for (auto& file : std::filesystem::recursive_directory_iterator(content / "../../game/levels")) {
        std::string name = file.path().filename();
        if (file.path().extension() != ".json" || !name.starts_with("Level")) continue;
        json scene = json::parse(ReadFile(file));
        if (!scene.contains("question")) continue;
        // A line counts as 1.2 * 46 = 55.2, so the limit is 138: two lines take about 110 and
        // pass, three about 166 and do not.
        float height = DrawText({.text = scene["question"], .font = font, .box = {740, 120}})->size.y;
        EXPECT_LT(height, 2.5f * line) << name;
    }
}

class PackTextsTest : public testing::Test {
protected:
    // Level 7 takes its German from the catalogue. Level 12 has German of its own, which must beat
    // the catalogue, and is limited to two languages. Level 30 is weekly only, and its question is
    // not even a text.
    void SetUp() override {
        Write("texts/en.json", R"({"next": "NEXT", "yes": "YES"})");
        Write("texts/complete.json", "[]");
        Write("de.mo", MakeCatalogue(R"(
msgctxt "next"
msgid "NEXT"
msgstr "WEITER"
msgctxt "Level7"
msgid "Look."
msgstr "Schau hin."
msgctxt "Level12"
msgid "One letter!"
msgstr "Nicht dies."
)"));
        Write("order.json", R"({"weeklyOnly": [30], "levels": [12, 400]})");
        Write("game/levels/0-99/Level7.json", R"({"question": "Why?", "hint": "Look.", "pieces": {}})");
        Write("game/levels/0-99/Level12.json",
              R"({"question": "One letter!", "question_de": "Ein Buchstabe!", "languages": ["en", "de"]})");
        Write("game/levels/0-99/Level30.json", R"({"question": 5})");
        Write("game/levels/0-99/Level12.cpp", "class Level12;");
        Write("game/screens/Levels.json", "{}");
    }
    void Write(const std::string& file, const std::string& text) { ASSERT_TRUE(ReplaceFile(root / file, text)); }
    json Pack(const std::string& name) { return json::parse(PackTexts(root, root / "game", root).at(name)); }
    std::string Fault() {
        try {
            PackTexts(root, root / "game", root);
            return "";
        } catch (const std::exception& error) {
            return error.what();
        }
    }

    const TestFolder root;
};

TEST_F(PackTextsTest, MostFittingTextWins) {
    EXPECT_EQ(Pack("strings_de.json"), json({{"next", "WEITER"}, {"yes", "YES"}, {"question_7", "Why?"},
                                             {"hint_7", "Schau hin."}, {"question_12", "Ein Buchstabe!"}}));
    EXPECT_EQ(Pack("strings_ro.json"), json({{"next", "NEXT"}, {"yes", "YES"}, {"question_7", "Why?"},
                                             {"hint_7", "Look."}, {"question_12", "One letter!"}}));
}

// Level 400 comes from a server, 7 has no place yet.
TEST_F(PackTextsTest, OrderHasTheLevelsOfTheLanguage) {
    // 0 opens and 9999 closes the list. Between them come the ordered levels, then those without a
    // place; 30 is left out as weekly, and Romanian lacks 12, which allows just en and de.
    EXPECT_EQ(Pack("levels_de.json"), json({0, 12, 400, 7, 9999}));
    EXPECT_EQ(Pack("levels_ro.json"), json({0, 400, 7, 9999}));
}

TEST_F(PackTextsTest, ReleasedLevelsKeepTheirPlaces) {
    struct { const char *released, *levels, *error; } cases[] = {
        {"[]", "[12, 7, 12]", "level 12 is named twice"},
        {"[12, 400]", "[12, 400, 7]", ""},
        {"[12, 400]", "[12, 7, 400]", "level 400 is released and must keep its place"},
        {"[12, 400]", "[12]", "level 400 is released and must keep its place"},
        {"[12, 400]", "[12, 400]", "level 7 has no place"},
    };
    // A released level must keep its index: [12, 7, 400] moves 400 from 1 to 2 and is refused,
    // while 7 may follow after both. A level without a place, merely put at the end when there is
    // no released order, is now an error.
    for (auto& [released, levels, error] : cases) {
        Write("released-order.json", fmt::format(R"({{"levels": {}}})", released));
        Write("order.json", fmt::format(R"({{"weeklyOnly": [30], "levels": {}}})", levels));
        EXPECT_EQ(Fault(), *error ? (root / "order.json").string() + ": " + error : "");
    }
}

TEST_F(PackTextsTest, SlipsInALevelAreRefused) {
    // Each slip replaces the whole of Level7, and the fixture packs without an error otherwise, so
    // the exception comes from the slip.
    for (const char* slip : {R"("languages": ["gr"])", R"("pc": "Shaking")", R"("pieces": {"sign": {"text_rus": "?"}})"}) {
        Write("game/levels/0-99/Level7.json", std::string("{") + slip + "}");
        EXPECT_THROW(PackTexts(root, root / "game", root), std::runtime_error) << slip;
    }
}

TEST_F(PackTextsTest, BrokenFileIsNamed) {
    for (const char* file : {"game/levels/0-99/Level7.json", "texts/en.json", "order.json"}) {
        std::string whole = ReadFile(root / file);
        Write(file, "{\"question\": ");
        EXPECT_NE(Fault().find(file), std::string::npos) << Fault();
        // Puts the file back, so that the next round has a single broken one.
        Write(file, whole);
    }
}
