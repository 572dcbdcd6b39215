/*
 * Opens the screens in each language, early and late in the game, and reports texts that are
 * covered, leave their place or shrink too far. CheckScreens shares out the combinations; FaultsOf
 * builds an app for one of them, brings each screen up and passes it to FaultsIn. That compares
 * the drawn items by their pixels, for which InkOf paints single items on small cairo surfaces.
 * Faults travel as lines of text, and an empty string means that all is well.
 */
#include "engine/draw/Renderer.h"
#include "engine/draw/Surface.h"
#include "game/GameManager.h"
#include "game/commands/Commands.h"
#include "game/commands/LevelTexts.h"
#include "game/commands/Levels.h"
#include "game/commands/ShareOut.h"
#include "game/commands/StepPlayer.h"
#include "game/core/LevelChallenge.h"
#include "game/core/Strings.h"
#include "game/screens/Popup.h"
#include "sdk/ads/Ads.h"

#include <algorithm>
#include <numbers>

// What is drawn, and whose each picture is.
struct Sight {
    // Both lists run side by side: the owner at an index has drawn the item at the same index.
    std::vector<DrawItem> items;
    std::vector<const Node*> owners;
};

static Sight Look(const Scene& scene) {
    Sight seen;
    DrawState state;
    state.owners = &seen.owners;
    for (const Node* piece : scene.root.Children()) piece->Draw(seen.items, state);
    return seen;
}

static Rect AreaOf(const DrawItem& item) {
    // Half the width and half the height are turned, and their reaches added up, which gives the
    // upright box around a turned item. With 100 x 40 at 90 degrees the half is (20, 50).
    Vec2 across = Turned({item.size.x * item.middle.scale.x / 2, 0}, item.middle.angle);
    Vec2 up = Turned({0, item.size.y * item.middle.scale.y / 2}, item.middle.angle);
    Vec2 half{std::abs(across.x) + std::abs(up.x), std::abs(across.y) + std::abs(up.y)};
    return {item.middle.place - half, item.middle.place + half};
}

static void DrawOn(cairo_t* cairo, const DrawItem& item) {
    cairo_save(cairo);
    // The clip is given on the canvas, so it has to be set before the item's own place, angle and
    // scale apply.
    if (item.clip) {
        cairo_rectangle(cairo, item.clip->low.x, -item.clip->high.y, item.clip->Size().x, item.clip->Size().y);
        cairo_clip(cairo);
    }
    cairo_translate(cairo, item.middle.place.x, -item.middle.place.y);
    cairo_rotate(cairo, -item.middle.angle * std::numbers::pi / 180);
    cairo_scale(cairo, item.middle.scale.x, item.middle.scale.y);
    // Cairo applies the last change first: the item is moved so that its middle lies at zero, then
    // scaled, turned and put in its place.
    cairo_translate(cairo, -item.size.x / 2, -item.size.y / 2);
    // The picture is drawn as a group and faded as a whole. Otherwise parts that overlap would
    // show through each other. Only alpha matters to InkOf, so the colour isn't set.
    cairo_push_group(cairo);
    if (item.picture) {
        cairo_scale(cairo, item.size.x / item.picture->size.x, item.size.y / item.picture->size.y);
        item.picture->Draw(cairo);
    } else {
        cairo_rectangle(cairo, 0, 0, item.size.x, item.size.y);
        cairo_fill(cairo);
    }
    cairo_pop_group_to_source(cairo);
    cairo_paint_with_alpha(cairo, item.colour.a);
    cairo_restore(cairo);
}

// The pixels of that part of the canvas that it hides.
static std::vector<bool> InkOf(const DrawItem& item, const Rect& part) {
    constexpr float pixels = 0.5f;               // of a unit
    // A part of 200 x 50 gives 101 x 26 pixels. The one more keeps a tiny part from having none.
    Surface surface(int(part.Size().x * pixels) + 1, int(part.Size().y * pixels) + 1);
    cairo_scale(surface.cairo, pixels, pixels);
    // Brings the top left corner of the part to the first pixel; DrawOn has y downwards, so the
    // top is at minus high.y.
    cairo_translate(surface.cairo, -part.low.x, part.high.y);
    DrawOn(surface.cairo, item);
    std::vector<bool> ink(size_t(surface.width) * size_t(surface.height));
    // The top byte is alpha. An item at 0.3 reaches about 76 and leaves no ink, so it neither
    // covers anything nor counts as letters.
    std::transform(surface.Pixels(), surface.Pixels() + ink.size(), ink.begin(), [](uint32_t pixel) { return pixel >> 24 > 100; });
    return ink;
}

// Whose picture hides some of the letters, if any does.
static const Node* CoverOf(const Sight& seen, size_t text) {
    constexpr float few = 0.01f;
    const Rect area = AreaOf(seen.items[text]);
    std::vector<bool> letters;
    // Later items are drawn above earlier ones, so the search starts after the text.
    for (size_t i = text + 1; i < seen.items.size(); i++) {
        if (!AreaOf(seen.items[i]).Meets(area)) continue;
        // Painted at the first item that comes near, since many texts have none. Both inks are
        // taken of the same area, so their pixels match by index.
        if (letters.empty()) letters = InkOf(seen.items[text], area);
        const std::vector<bool> above = InkOf(seen.items[i], area);
        int hidden = 0;
        for (size_t pixel = 0; pixel < letters.size(); pixel++) hidden += letters[pixel] && above[pixel];
        // Each item is measured alone. Of 1000 pixels of letters 8 may be hidden, 12 may not.
        if (float(hidden) > few * float(std::ranges::count(letters, true))) return seen.owners[i];
    }
    return nullptr;
}

static std::string FaultOf(const Sight& seen, size_t text, const Label& label) {
    constexpr Vec2 border{1, 1};
    const Rect area = AreaOf(seen.items[text]), place = PlaceOf(label);
    if (const Node* cover = CoverOf(seen, text)) return "is covered by " + cover->name;
    // The text may stick out by one unit on each side.
    return place.Holds(area.low + border) && place.Holds(area.high - border) ? "" : "leaves its place";
}

// Letters shrink until all of them fit. That has a limit, also for what is shown later.
static std::string FaultOf(const Label& label) {
    constexpr float smallest = 0.7f;
    TextLook look = label.Look();
    look.text = label.Read();
    float share = FindGaps(look).shrunk;
    return share < smallest ? fmt::format("has letters of {:.0f} % only", 100 * share) : "";
}

static std::string PathOf(const Node& piece) {
    const Node* parent = piece.Parent();
    // Goes up as long as parents have names, and joins them from the outermost inwards.
    return parent && !parent->name.empty() ? PathOf(*parent) + '/' + piece.name : piece.name;
}

static std::string FaultsIn(const Scene& scene) {
    std::string faults;
    auto note = [&](const Label& label, const std::string& fault) {
        std::string text = label.Read();
        // Keeps each fault on one line.
        std::ranges::replace(text, '\n', '/');
        if (!fault.empty()) faults += fmt::format("{} ({}): {} \"{}\" {}\n", scene.name, scene.engine.language, PathOf(label), text, fault);
    };
    const Sight seen = Look(scene);
    for (size_t i = 0; i < seen.items.size(); i++) {
        auto* label = dynamic_cast<const Label*>(seen.owners[i]);
        // Where a label has drawn several items in a row, the last is taken for its text.
        bool isText = label && !label->Text().empty() && (i + 1 == seen.items.size() || seen.owners[i + 1] != label);
        if (isText) note(*label, FaultOf(seen, i, *label));
    }
    // This goes through all labels, not just the drawn ones, so a label can be named for both
    // kinds of fault.
    for (const Node* piece : scene.All())
        if (auto* label = dynamic_cast<const Label*>(piece); label && !label->Text().empty()) note(*label, FaultOf(*label));
    return faults;
}

// Levels bring their own texts into the frame around them. The longest has to fit, too.
static void WriteLongest(const App& app, Scene& scene) {
    for (const char* name : {"question", "hint", "endText"}) {
        auto* label = dynamic_cast<Label*>(scene.Find(name));
        if (!label) continue;
        std::string longest;
        for (const std::string& level : AllLevels(app.scenes)) {
            std::string text = app.text(level, name);
            // Texts with pieces to fill in are passed over, as their braces would be measured as
            // they stand.
            bool hasPieces = text.find('{') != text.npos;
            if (!hasPieces && text.size() > longest.size()) longest = text;
        }
        label->SetText(longest);
    }
}

static void Run(App& app, float seconds) {
    // Time passes in frames, as in a game, not in one leap; the last may go a little beyond.
    for (float passed = 0; passed < seconds; passed += StepPlayer::frame) app.Step(StepPlayer::frame);
}

// Some texts are there in a challenge or without advertisements, others with them. Late in the game all numbers are long.
static std::string FaultsOf(const std::filesystem::path& packs, const Words& screens, Language language, bool isLate) {
    const int level = isLate ? 777 : 8;
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    app.strings.SetCurLang(language);
    app.preferences.Set("lastUnlockedLevel", level);
    if (isLate) {
        app.game.AddCoins(12345);
        app.game.shownCoins = app.game.Coins();
        app.ads.Start();
        app.waits.Step(6);                       // the first have been loaded
    } else app.challenge.AcceptChallenge();
    std::string faults;
    for (const std::string& name : screens) {
        // Each screen is opened from a running level, so the one before it leaves nothing on view.
        app.game.OpenLevel(level);
        Run(app, 0.1f);
        Scene* bar = app.layers.Find(name);
        // What the level already shows is taken as it is; a popup is laid over the level; any
        // other scene is shown by itself.
        Scene& scene = bar ? *bar : app.Read(name)->root.Get<Popup>() ? app.OpenPopup(name) : app.Show(name);
        Run(app, 0.1f);
        WriteLongest(app, scene);
        if (Node* confetti = scene.Find("confetti")) confetti->Hide();       // it falls over all
        Run(app, 2);
        faults += FaultsIn(scene);
    }
    return faults;
}

static Words AllScreens(const std::filesystem::path& packs) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    Words screens;
    for (auto& [name, scene] : app.scenes.Entries()) {
        // The first line of an entry names its file. Parts and levels are sorted out by it before
        // a scene has to be read.
        std::string_view file = scene.substr(0, scene.find('\n'));
        bool isWhole = file.find("/parts/") == file.npos && file.find("/levels/") == file.npos;
        if (isWhole && app.Read(std::string(name))->root.Get<Screen>()) screens.emplace_back(name);
    }
    return screens;
}

Score CheckScreens(const std::filesystem::path& packs, Words screens) {
    if (screens.empty()) screens = AllScreens(packs);
    // Two jobs for each language, the odd one late in the game: job 5 is language 2, late. The
    // score counts these jobs, not single faults.
    std::vector<std::string> faults = ShareOut(2 * languageCodes.size(), [&](size_t i) { return FaultsOf(packs, screens, Language(i / 2), i % 2); });
    Score score;
    for (const std::string& found : faults) {
        (found.empty() ? score.passed : score.failed)++;
        fmt::print("{}", found);
    }
    return score;
}
