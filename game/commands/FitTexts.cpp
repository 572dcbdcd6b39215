#include "game/commands/Commands.h"
#include "game/commands/LevelTexts.h"
#include "game/commands/Levels.h"
#include "game/commands/ShareOut.h"
#include "game/core/Strings.h"

#include <algorithm>
#include <fmt/format.h>
#include <regex>

// At how many hundredths of their size the letters fit. What can grow ends at the screen's edge, and a bubble after five lines.
static int FittingSize(TextLook look, std::string text) {
    const Vec2 box = look.box != Vec2{} ? look.box : Vec2{look.width > 0 ? look.width : 740, 6 * look.font};
    const float font = look.font;
    look.text = std::move(text);
    look.box = {};
    look.width = box.x;
    int percent = 100;
    for (; percent > 10; percent -= 5) {
        look.font = float(percent) / 100 * font;
        Vec2 size = DrawText(look)->size;
        if (size.x <= box.x + 1 && size.y <= box.y + 1) break;
    }
    return percent;
}

// A sign that grows with its text may go over the edge of what it stands on.
static bool IsCutOff(const LevelText& sign, const std::string& shown) {
    TextLook look = sign.look;
    look.text = shown;
    return sign.room > 0 && DrawText(look)->size.x > sign.room + 2;
}

// A line for each text that doesn't fit, led by how far it has to shrink in hundredths.
static std::string Misfits(App& app, const std::string& level, const std::string& language) {
    constexpr int small = 80;
    app.language = "en";
    LevelTexts texts = TextsOf(app, level);
    static const std::regex piece("\\{[^}]*\\}");            // that stands in the text
    app.language = language;
    std::string misfits;
    for (size_t i = 0; i < texts.all.size(); i++) {
        LevelText& text = texts.all[i];
        text.look.language = language;
        std::string shown = std::regex_replace(app.strings.Translate(text.context, "", text.english), piece, "O");
        int percent = FittingSize(text.look, shown), least = std::min(small, FittingSize(text.look, text.english));
        text.look.text = shown;
        bool isLong = text.where == "question" && DrawText(text.look)->size.y > 2.5f * 1.2f * text.look.font;
        bool isCut = IsCutOff(text, shown) && !IsCutOff(text, text.english);
        if (percent >= least && !isLong && !isCut) continue;
        std::ranges::replace(shown, '\n', '/');
        const char* how = isLong ? ", three lines" : isCut ? ", cut off" : "";
        misfits += fmt::format("{:3} {}.{} {}{}: {}\n", percent, level.substr(5), i + 1, text.where, how, shown);
    }
    return misfits;
}

int FitTexts(const std::filesystem::path& packs, Words words) {
    if (words.empty()) throw std::runtime_error("zindle fit pl [Level112 ...]");
    const std::string language = words[0];
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    app.strings.SetCurLang(LanguageOf(language));
    words.erase(words.begin());
    Words levels = words.empty() ? AllLevels(app.scenes) : words, misfits;
    for (const std::string& told : ShareOut(levels.size(), [&](size_t i) { return Misfits(app, levels[i], language); }))
        for (size_t begin = 0, end; (end = told.find('\n', begin)) != std::string::npos; begin = end + 1)
            misfits.push_back(told.substr(begin, end - begin));
    std::ranges::sort(misfits);
    for (const std::string& line : misfits) fmt::print("{}\n", line);
    return 0;
}
