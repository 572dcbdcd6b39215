/*
 * Collects the English texts of the levels and menus into gettext templates, with plain pages
 * beside them for a translator to read. Each level becomes one string that holds its template
 * entries, a mark and its page; ListTexts cuts these apart again and gathers them by hundreds of
 * levels. The menu strings get a template of their own. Everything is built in memory before the
 * first file is written, so a level that fails leaves the folder as it was.
 */
#include "engine/base/Files.h"
#include "game/commands/Commands.h"
#include "game/commands/LevelTexts.h"
#include "game/commands/Levels.h"
#include "game/commands/ShareOut.h"

#include <algorithm>
#include <fmt/ranges.h>

// Escapes quotes, backslashes and line breaks, so that a text of several lines stays on one line.
static std::string Quoted(const std::string& text) {
    std::string quoted = "\"";
    for (char letter : text) {
        if (letter == '"' || letter == '\\') quoted += '\\';
        if (letter == '\n') quoted += "\\n";
        else quoted += letter;
    }
    return quoted + '"';
}

static std::string Entry(const std::string& context, const std::string& english, const std::string& comment) {
    bool hasPlaces = english.find("{0}") != std::string::npos;
    return fmt::format("{}{}msgctxt {}\nmsgid {}\nmsgstr \"\"\n\n", comment.empty() ? "" : "#. " + comment + '\n',
                       hasPlaces ? "#, python-brace-format\n" : "", Quoted(context), Quoted(english));
}

// On a sign that can't grow.
static int LettersOn(const TextLook& look) {
    constexpr float letter = 0.6f, line = 1.2f;                  // of the font
    return int(look.box.x / (letter * look.font)) * std::max(1, int(look.box.y / (line * look.font)));
}

static std::string AboutIt(const LevelText& text) {
    std::string about = text.where;
    if (!text.causes.empty()) about += fmt::format(", {}", fmt::join(text.causes, "; "));
    // Zero, for other texts or a box narrower than one letter, leaves the count out.
    int letters = text.where.starts_with("sign") ? LettersOn(text.look) : 0;
    return letters ? fmt::format("{}, {} letters", about, letters) : about;
}

// Its entries of the template and, behind a mark, the page that a translator reads. Both count its texts in the same way.
static std::string TemplateAndPage(App& app, const std::string& level) {
    LevelTexts texts = TextsOf(app, level);
    std::string entries, page = fmt::format("{}: {}\nwon: {}\n", level, texts.trick, texts.won);
    if (!texts.asks.empty()) page += "asks: " + texts.asks + '\n';
    int number = 0;
    for (const LevelText& text : texts.all) {
        // For the page the outer quotes are cut off again but the escapes stay, so each text keeps
        // to its line there.
        std::string about = fmt::format("{}.{} {}", level.substr(5), ++number, AboutIt(text)), told = Quoted(text.english);
        entries += Entry(text.context, text.english, about);
        page += fmt::format("{}: {}\n", about, told.substr(1, told.size() - 2));
    }
    return entries + '\1' + page + '\n';
}

static std::string MenuTemplate(const App& app) {
    std::string entries;
    const auto texts = nlohmann::json::parse(app.texts.Get("strings_en.json")).get<std::map<std::string, std::string>>();
    for (auto& [key, text] : texts)
        if (!key.starts_with("question_") && !key.starts_with("hint_") && !key.starts_with("endText_")) entries += Entry(key, text, "");
    return entries;
}

int ListTexts(const std::filesystem::path& packs, Words words) {
    if (words.size() != 1) throw std::runtime_error("zindle texts FOLDER");
    const std::string head = "msgid \"\"\nmsgstr \"Content-Type: text/plain; charset=UTF-8\\n\"\n\n";
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    Words levels = AllLevels(app.scenes);
    auto numberOf = [](const std::string& level) { return std::stoi(level.substr(5)); };
    // By number, since as text a 10 would come before a 9.
    std::ranges::sort(levels, {}, numberOf);
    std::vector<std::string> told = ShareOut(levels.size(), [&](size_t i) { return TemplateAndPage(app, levels[i]); });
    std::map<std::string, std::string> files{{"menus.pot", head + MenuTemplate(app)}};
    for (size_t i = 0; i < levels.size(); i++) {
        // Level 123 gives 100, and so the files 100-199.pot and 100-199.txt.
        int hundred = numberOf(levels[i]) / 100 * 100;
        std::string name = fmt::format("{}-{}", hundred, hundred + 99);
        size_t middle = told[i].find('\1');
        // A result without the mark is taken for the message of a failure.
        if (middle == std::string::npos) throw std::runtime_error(levels[i] + ": " + told[i]);
        // The head goes in only with the first level of a hundred.
        files.try_emplace(name + ".pot", head).first->second += told[i].substr(0, middle);
        files[name + ".txt"] += told[i].substr(middle + 1);
    }
    std::filesystem::create_directories(words[0]);
    for (auto& [name, text] : files)
        if (!ReplaceFile(std::filesystem::path(words[0]) / name, text)) throw std::runtime_error("can't write " + name);
    return 0;
}
