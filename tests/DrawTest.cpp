/*
 * Tests drawing from the packed file to the pixel. DrawTest packs a handful of simple shapes and
 * opens the result as Pictures, whose sizes and errors are checked without a screen; the TextTest
 * cases measure and draw text alone. ScreenTest adds an invisible window and a Renderer: Show
 * draws a list of items and At reads a colour back. Places are in canvas units with the origin in
 * the middle and y upwards, while the drawings themselves count y downwards.
 */
#include "engine/base/Archive.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Surface.h"
#include "engine/draw/Text.h"
#include "pack/Pack.h"
#include "tests/TestFolder.h"

#include <SDL.h>
#include <fmt/format.h>
#include <fstream>
#include <gtest/gtest.h>

namespace fs = std::filesystem;

// A set of a few drawings: heads, faces and a flag of two colours.
class DrawTest : public testing::Test {
protected:
    // The shapes differ on purpose. The woman's head is wider than the man's, the sleeping face
    // has a patch that sticks out at the top right, and the flag changes from red to blue exactly
    // in its middle, so a wrong side or turn shows.
    static constexpr const char* set = R"({"aliases": {"turned-flag": {"parent": "flag", "hFlip": true}}, "icons": {
        "man": {"body": "<path fill='#f1a11e' d='M4 2H28V30H4z'/><path fill='#fff' d='M9 14h4v4h-4z'/>"},
        "woman": {"body": "<path fill='#f1a11e' d='M2 2H30V30H2z'/>"},
        "calm-face": {"body": "<path fill='#ffb02e' d='M2 2H30V30H2z'/><path fill='#402a32' d='M10 10h3v3h-3z'/>"},
        "sleeping-face": {"body": "<path fill='#ffb02e' d='M2 2H30V30H2z'/><path fill='#00a6ed' d='M22 0h10v9H22z'/>"},
        "flag": {"body": "<path fill='#ff0000' d='M4 8H16V24H4z'/><path fill='#0000ff' d='M16 8H28V24H16z'/>"}}})";

    DrawTest() {
        // The files must be written before PackPictures reads them; each stream is a temporary
        // that closes at the end of its statement.
        fs::create_directories(folder / "own/backgrounds");
        std::ofstream(folder / "set.json") << set;
        std::ofstream(folder / "own/backgrounds/dusk.svg")
            << R"(<svg viewBox="0 0 800 1422"><path fill="#00ff00" d="M0 0H800V1422H0z"/>)"
            << R"(<path fill="#ff00ff" d="M0 0H9V1422H0z"/><g class="once"><path fill="#ffff00" d="M700 0H800V99H700z"/></g>)"
            << R"(<g id="ground" data-top="1111"><path fill="#0000ff" d="M0 1111H800V1422H0z"/></g></svg>)";
        Archive::Write(folder / "pictures.pack", PackPictures(folder / "set.json", folder / "own"));
        archive.emplace(folder / "pictures.pack");
        pictures.emplace(*archive);
    }

    const TestFolder folder;
    // Optional because the pack has to be made first. Pictures is built on the archive, so it
    // stands after it and is destroyed before it.
    std::optional<Archive> archive;
    std::optional<Pictures> pictures;
};

// Whatever goes wrong must say with what.
template <class Call> static std::string ErrorOf(Call call) {
    try {
        call();
    } catch (const std::exception& error) {
        return error.what();
    }
    // A call that throws nothing gives this word, so a missing error fails the comparison too.
    return "none";
}

TEST_F(DrawTest, ErrorsNameWhatIsWrong) {
    EXPECT_EQ(ErrorOf([&] { pictures->Named("unicorn"); }), "there is no picture \"unicorn\"");
    EXPECT_EQ(ErrorOf([&] { pictures->Named("flag", {{"#123456", "#000"}}); }), "the drawing has no colour #123456");
    EXPECT_EQ(ErrorOf([&] { pictures->Person({.who = "queen", .face = "calm-face"}); }), "there is no head \"queen\"");
    EXPECT_EQ(ErrorOf([&] { pictures->Person({.face = "bored-face"}); }), "there is no face \"bored-face\"");
    EXPECT_EQ(ErrorOf([&] { pictures->Person({.face = "calm-face", .pose = "fly"}); }), "there is no pose \"fly\"");
    EXPECT_EQ(ErrorOf([&] { pictures->Person({.face = "calm-face", .wears = "armour"}); }), "there is no garment \"armour\"");
    EXPECT_NE(ErrorOf([&] { pictures->Drawn("<path d='M0 0"); }), "none");

    // Added after the fixture has packed, so just the second packing meets it. Its attribute is
    // never closed.
    std::ofstream(folder / "own/broken.svg") << R"(<svg viewBox="0 0 32 32"><path fill="red</svg>)";
    EXPECT_NE(ErrorOf([&] { PackPictures(folder / "set.json", folder / "own"); }).find("broken.svg"), std::string::npos);
}

TEST_F(DrawTest, PicturesHaveNoEmptyBorder) {
    // The flag fills x 4 to 28 and y 8 to 24 of its drawing, which leaves 24 by 16.
    EXPECT_EQ(pictures->Named("flag")->size, (Vec2{24, 16}));
    EXPECT_EQ(pictures->Named("flag", {{"#0000ff", "#000"}})->size, (Vec2{24, 16}));
    // With the blue half painted in no colour, the red 12 remain.
    EXPECT_EQ(pictures->Named("flag", {{"#0000ff", "none"}})->size.x, 12);
    EXPECT_EQ(pictures->Named("background-dusk")->size, Renderer::canvas);
    // Compares pointers: asking twice gives the same picture, not a second copy.
    EXPECT_EQ(pictures->Named("flag"), pictures->Named("flag"));
}

// The size may not follow the face or head, or a person would jump or grow when the expression
// changes.
TEST_F(DrawTest, PeopleOfOnePoseAreEquallyLarge) {
    for (const char* pose : {"stand", "cheer", "sit", "lie"}) {
        Vec2 size = pictures->Person({.face = "calm-face", .pose = pose})->size;
        EXPECT_EQ(pictures->Person({.face = "sleeping-face", .pose = pose})->size, size) << pose;
        EXPECT_EQ(pictures->Person({.who = "woman", .face = "calm-face", .pose = pose})->size, size) << pose;
    }
}

TEST(TextTest, FitsItsPlace) {
    auto sizeOf = [](TextLook look) { return DrawText(look)->size; };
    const std::string text = "The boat holds only one of them";
    Vec2 line = sizeOf({.text = text});
    // Half the width at 24 implies a usual font size of 48, and letters that scale evenly.
    EXPECT_EQ(sizeOf({.text = text, .font = 24}).x, line.x / 2);

    Vec2 wrapped = sizeOf({.text = text, .width = 500});
    EXPECT_LE(wrapped.x, 500);
    EXPECT_EQ(wrapped.y, 2 * line.y);
    EXPECT_EQ(sizeOf({.text = text, .box = line + Vec2{1, 1}}), line) << "it fits as it is";
    // The text must shrink into the box, yet fill more than 0.6 of it one way, so that shrinking
    // too far fails as well.
    for (Vec2 box : {Vec2{300, 50}, Vec2{90, 300}, Vec2{20, 20}}) {
        Vec2 size = sizeOf({.text = text, .box = box});
        EXPECT_TRUE(size.x <= box.x && size.y <= box.y) << box.x;
        EXPECT_TRUE(size.x > box.x * 0.6f || size.y > box.y * 0.6f) << "smaller than it must be: " << box.x;
    }
}

TEST(TextTest, KeepsItsLastLetterWhenItIsSmall) {
    constexpr float scale = 0.2f;
    PicturePtr text = DrawText({.text = "Nobody hears the last oneI", .font = 48, .width = 0});
    // Rounding down can cut the page by a part of a pixel, which is where a last letter gets lost.
    Surface page(int(text->size.x * scale), int(text->size.y * scale));
    cairo_scale(page.cairo, scale, scale);
    text->Draw(page.cairo);
    uint32_t ink = 0;
    // Gathers the last three pixels of the middle row. The upright stroke of the "I" crosses that
    // row, so some ink must be there.
    for (int x = page.width - 3; x < page.width; x++) ink |= page.Pixels()[page.height / 2 * page.width + x];
    EXPECT_NE(ink, 0u);
}

TEST(TextTest, LeavesRoomForPieces) {
    // The character U+FFFC keeps a gap open, and the widths are given in the order of the text.
    TextLook look{.text = "I\nI \ufffc I \ufffcI", .font = 48, .gaps = {100, 20}};
    GapPlaces open = FindGaps(look);
    ASSERT_EQ(open.middles.size(), 2u);
    // From middle to middle lie half of each gap, 50 + 10, and the text between them.
    EXPECT_NEAR(open.middles[1].x - open.middles[0].x, 60 + DrawText({.text = " I ", .font = 48})->size.x, 8);
    EXPECT_NEAR(open.middles[0].y, -0.6f * 48, 4) << "in the second line";
    // A box of half the size shrinks letters and gaps alike, so the places of the gaps halve too.
    look.box = DrawText(look)->size * 0.5f;
    EXPECT_NEAR(FindGaps(look).shrunk, 0.5f, 0.05f);
    EXPECT_NEAR(FindGaps(look).middles[1].x, open.middles[1].x / 2, 2);
}

TEST(TextTest, EndsNoLineBetweenWhatBelongsTogether) {
    // The first line would fit with its last word or sign, but may have to give it up: Polish
    // takes "w" down to the next line, French the opening quote, and the dots pull "well" with
    // them. The English "a" may stay at the end.
    const struct { const char *language, *firstLine, *rest, *lines; } cases[] = {
        {"en", "It was a", "butterfly", "It was a\nbutterfly"},
        {"pl", "Mieszka w", "dziupli", "Mieszka\nw dziupli"},
        {"fr", "Il répond «", "Coucou", "Il répond\n« Coucou"},
        {"en", "Oh dear, well", "...", "Oh dear,\nwell ..."},
    };
    for (auto& [language, firstLine, rest, lines] : cases) {
        TextLook look{.text = firstLine, .font = 48, .language = language};
        // Just wide enough for the first line, so a plain line break would come right after it.
        look.width = DrawText(look)->size.x + 4;
        look.text += std::string(" ") + rest;
        TextLook wanted = look;
        wanted.text = lines;
        // Compares with the same text broken by hand. The widths differ if the break falls
        // elsewhere.
        EXPECT_NEAR(DrawText(look)->size.x, DrawText(wanted)->size.x, 1) << look.text;
    }
}

TEST(TextTest, UnderstandsItsTagsOnly) {
    // Not bold, so that the bold tag has something to widen.
    auto width = [](const char* text) { return DrawText({.text = text, .bold = false})->size.x; };
    EXPECT_EQ(width("<color=#ff0000>five</color>"), width("five"));
    EXPECT_GT(width("<b>five</b>"), width("five"));
    EXPECT_LT(width("<size=50%>five</size>"), width("five"));
    // Unclosed, unopened or unknown tags are shown as they stand, which makes the text wider than
    // the bare word.
    for (const char* plain : {"<i>five", "five</b>", "5 < 6 & 7", "<size=50>five"})
        EXPECT_GT(width(plain), width("five")) << plain;
}

// Shows lists in a window that nobody sees, and tells the colours on it.
class ScreenTest : public DrawTest {
protected:
    // The hints must be set before the video part starts, as SDL picks its driver then. Software
    // drawing gives the colours without a graphics card.
    ScreenTest() {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software");
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        SDL_InitSubSystem(SDL_INIT_VIDEO);
        window = SDL_CreateWindow("", 0, 0, 400, 711, 0);      // half a pixel for each unit
        renderer.emplace(window);
    }
    ~ScreenTest() override {
        // Members are destroyed after this body has run, so without the reset the renderer would
        // outlive its window.
        renderer.reset();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    // Ten times the flag's own size: at the middle of the screen red reaches from -120 to 0 and
    // blue from 0 to 120.
    DrawItem Flag(Transform middle, Colour colour = {}) {
        return {pictures->Named("flag"), middle, {240, 160}, colour, {}, false};
    }

    // Takes a place in units, at half a pixel each, and turns y round because rows count
    // downwards: (60, 0) is pixel (230, 355) of 400 by 711. The mask drops the alpha.
    std::string At(Vec2 place) {
        PicturePtr seen = renderer->Photograph();
        Surface screen(int(seen->size.x), int(seen->size.y));
        seen->Draw(screen.cairo);
        int x = screen.width / 2 + int(place.x / 2), y = screen.height / 2 - int(place.y / 2);
        uint32_t colour = screen.Pixels()[y * screen.width + x];
        return fmt::format("{:06x}", colour & 0xffffff);
    }

    SDL_Window* window;
    std::optional<Renderer> renderer;
};

TEST_F(ScreenTest, DrawsAsAsked) {
    struct Case {
        const char* what;
        DrawItem item;
        const char *left, *right;        // 60 units from the middle
    };
    // An item without a picture is a filled rectangle. This one reaches 50 to each side, so 60
    // must still be white.
    DrawItem clipped = Flag({}), faded = Flag({}, {1, 1, 1, 0.5f}), plain = {nullptr, {}, {100, 100}, {0, 1, 0, 1}, {}, false};
    clipped.clip = Rect{{0, -50}, {400, 50}};
    // Tint multiplies: 0.2 of 255 is 51, hex 33. Half faded over white leaves 7f in the other
    // channels. A turn of 90 goes against the clock, which brings the red end to the bottom; the
    // flag then spans x -140 to 20, so the right place is white. The small one is 72 wide around
    // -60, so the left place is its blue half.
    const Case cases[] = {
        {"plain", Flag({}), "ff0000", "0000ff"},
        {"tinted", Flag({}, {0.2f, 1, 1, 1}), "330000", "0000ff"},
        {"mirrored", Flag({{}, 0, {-1, 1}}), "0000ff", "ff0000"},
        {"turned half", Flag({{}, 180}), "0000ff", "ff0000"},
        {"turned", Flag({{-60, 60}, 90}), "ff0000", "ffffff"},
        {"small", Flag({{-60, 0}, 0, {0.3f, 0.3f}}), "0000ff", "ffffff"},
        {"clipped", clipped, "ffffff", "0000ff"},
        {"faded", faded, "ff7f7f", "7f7fff"},
        {"a rectangle", plain, "ffffff", "ffffff"},
    };
    for (const Case& test : cases) {
        renderer->Show({test.item});
        EXPECT_EQ(At({-60, 0}), test.left) << test.what;
        EXPECT_EQ(At({60, 0}), test.right) << test.what;
    }
}

TEST_F(ScreenTest, BackgroundsGoOnToTheBorders) {
    // Twice as wide at the same height: the view grows to 1600 units while the background stays
    // 800 wide, which leaves 400 to fill on each side.
    SDL_SetWindowSize(window, 800, 711);
    renderer->Show({{pictures->Named("background-dusk"), {}, Renderer::canvas, {}, {}, true}});
    // Asked for by name, the picture carries on the colour of its outermost edge.
    EXPECT_EQ(At({-790, 0}), "ff00ff");
    EXPECT_EQ(At({-380, 0}), "00ff00");
    EXPECT_EQ(At({790, 500}), "00ff00");
    renderer->Show({{pictures->Background("dusk").picture, {}, Renderer::canvas, {}, {}, true}});
    // Mirrored at -400, this place shows what lies at -396, within the strip of 9 units. -790
    // shows -10, which is green.
    EXPECT_EQ(At({-404, 0}), "ff00ff") << "as in a mirror";
    EXPECT_EQ(At({-790, 0}), "00ff00");
    EXPECT_EQ(At({390, 700}), "ffff00");
    // The mirror image of 390 would be yellow, but what is marked "once" is left out of the
    // mirrored part.
    EXPECT_EQ(At({410, 700}), "00ff00") << "there is only one";
    EXPECT_EQ(renderer->View(), (Rect{{-800, -711}, {800, 711}}));
    EXPECT_EQ(renderer->ToCanvas({0, 711}), (Vec2{-800, -711}));
}

TEST_F(ScreenTest, FloorsRise) {
    // The ground starts 1111 below the top edge at 711, hence -400.
    EXPECT_EQ(pictures->Background("dusk").ground, -400);
    Backdrop raised = pictures->Background("dusk", -100);
    renderer->Show({{raised.picture, {}, Renderer::canvas, {}, {}, true}});
    EXPECT_EQ(raised.ground, -100);
    EXPECT_EQ(At({0, -80}), "00ff00");
    EXPECT_EQ(At({0, -120}), "0000ff");
    // The ground is 311 high, so merely moved up by 300 it would end at -411. It has to reach on
    // to the lower border.
    EXPECT_EQ(At({0, -700}), "0000ff");
}

// Show tells whether it drew. An equal list is skipped unless forced by the second argument.
TEST_F(ScreenTest, DrawsOnlyWhatIsNew) {
    std::vector<DrawItem> items = {Flag({})};
    EXPECT_TRUE(renderer->Show(items));
    EXPECT_FALSE(renderer->Show(items));
    EXPECT_TRUE(renderer->Show(items, true));
    items[0].colour.a = 0.5f;
    EXPECT_TRUE(renderer->Show(items));
    EXPECT_FALSE(renderer->Show(items));
    // The items are the same, but a window of another size needs a new picture.
    SDL_SetWindowSize(window, 400, 500);
    EXPECT_TRUE(renderer->Show(items));
}
