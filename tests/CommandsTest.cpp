/*
 * Runs the level commands against a tiny build and compares what they print. The fixture links the
 * real picture, sound and text packs into a temporary folder; Run then writes a scenes.pack
 * holding one scene, calls a command and hands back its output. PartyLevel is the script that
 * scene names, so its handlers and the scene's "answers" together decide the expected reports. A
 * change to the script, the scene's places or its answers therefore changes the texts compared
 * further down.
 */
#include "engine/base/Archive.h"
#include "game/commands/Commands.h"
#include "game/commands/Levels.h"
#include "game/levels/framework/Level.h"
#include "tests/TestFolder.h"

#include <fstream>
#include <gtest/gtest.h>

namespace fs = std::filesystem;

// A level with an answer of every kind.
class PartyLevel : public LevelBase {
    PIECE(Node, door, cake, cat, lamp, bell);
    // Filled from "values" in the scene, so a test can choose it through Run.
    VALUE(float, opensAfter);

    void Start() override {
        WhenSwiped(door, "down", [this] { Win(); });
        WhenBrought(cake, cat, [this] { Eat(); });
        WhenTapped(lamp, [this] { lamp->SetColour("#ffd34d"); });
        WhenTapped(bell, [this] { Play("bell"); });
        // Zero means no timer at all: the door then opens by a swipe alone.
        if (opensAfter > 0) After(opensAfter, [this] { Win(); });
    }

    void Eat() {
        Res();
        Say(cat, "What cake?");
    }
};
LEVEL(PartyLevel);

// A scene entry is the path of its source on the first line, then the JSON. The text passes
// through fmt, so braces meant for the JSON are doubled; the two single pairs take opensAfter and
// the list of winning steps, in that order.
static const char* const party = R"(./party.json
{{"question": "?", "script": "PartyLevel", "values": {{"opensAfter": {}}}, "won": {}, "pieces": {{
    "wall": {{"fill": "#eee", "size": [800, 700], "answers": {{"tap": "Knock!"}}}},
    "door": {{"fill": "#a9713f", "size": [100, 200], "at": [-250, 300]}},
    "guests": {{"art": "penguin", "at": [[-250, 0], [-100, 0]], "answers": {{"tap": "Hello!", "cake": "After you!"}}}},
    "cat": {{"art": "cat", "at": [200, 0]}},
    "lamp": {{"fill": "#556", "size": [100, 100], "at": [0, 300]}},
    "bell": {{"art": "bell", "at": [200, 300]}},
    "cake": {{"art": "birthday-cake", "at": [0, -300], "drag": {{}}}}}}}})";

class CommandsTest : public testing::Test {
protected:
    const TestFolder packs;

    CommandsTest() {
        // The packs lie beside the test program, whose real place Linux tells through
        // /proc/self/exe, so the working directory doesn't matter.
        for (const char* pack : {"pictures.pack", "sounds.pack", "texts.pack"})
            fs::create_symlink(fs::canonical("/proc/self/exe").parent_path() / pack, packs / pack);
    }

    // What a command prints where this is the only level.
    std::string Run(int command(const fs::path&, Words), const Words& words, const std::string& won, int opensAfter = 0) {
        // Written anew on each call, so one test can run several variants. The format needs
        // fmt::runtime because party is no compile-time constant.
        Archive::Write(packs / "scenes.pack", {{"Level1", fmt::format(fmt::runtime(party), opensAfter, won)}});
        testing::internal::CaptureStdout();
        command(packs, words);
        return testing::internal::GetCapturedStdout();
    }
};

TEST_F(CommandsTest, ListsWinWithTheirLastStepAndNotBefore) {
    // The steps must win exactly at their end. A closing wait may follow the win, a closing tap
    // may not. In the last case the timer of 4 seconds wins without the swipe, so the swipe proves
    // nothing.
    struct { const char* won; int opensAfter; const char* told; } cases[] = {
        {R"(["tap bell", "swipe door down", "wait 1"])", 0, "1 passed, 0 failed"},
        {R"(["wait 4"])", 4, "1 passed, 0 failed"},
        {R"(["tap bell"])", 0, "ended open, not won"},
        {R"(["swipe door down", "tap bell"])", 0, "is won before \"tap bell\""},
        {R"(["swipe door down"])", 4, "is won without its last step"},           // it opens by itself
    };
    for (auto& [won, opensAfter, told] : cases) {
        std::string printed = Run(CheckLevels, {}, won, opensAfter);
        EXPECT_NE(printed.find(told), std::string::npos) << won << ": " << printed;
    }
}

TEST_F(CommandsTest, AnOldBuildIsntJudged) {
    const fs::path scene = packs / "Level1.json";
    Archive::Write(packs / "scenes.pack", {{"Level1", scene.string() + "\n{}"}});
    std::ofstream(scene) << "{}";
    // One second older than texts.pack counts as built in time. The link is followed, so this is
    // the time of the real pack.
    fs::last_write_time(scene, fs::last_write_time(packs / "texts.pack") - std::chrono::seconds(1));
    EXPECT_NO_THROW(RefuseStale(packs, {"Level1"}));
    // Writing again gives the scene a new time and a text other than the packed one; the check
    // must then refuse, with or without level names.
    std::ofstream(scene) << "{ }";
    EXPECT_THROW(CheckLevels(packs, {}), std::runtime_error);
    EXPECT_THROW(CheckLevels(packs, {"Level1"}), std::runtime_error);
}

TEST_F(CommandsTest, NobodyWinsByLookingOn) {
    // The swipe is never made here: the level has to stay open when nobody touches it.
    EXPECT_EQ(Run(CheckLevels, {"--idle"}, R"(["swipe door down"])"), "1 passed, 0 failed\n");
    EXPECT_EQ(Run(CheckLevels, {"--idle"}, R"(["swipe door down"])", 80), "Level1 [wait 75]: ended won, not open\n0 passed, 1 failed\n");
}

TEST_F(CommandsTest, NobodyWinsByAPullUnlessItIsTheTrick) {
    EXPECT_EQ(Run(CheckLevels, {"--accidents"}, R"(["swipe door down"])"), "1 passed, 0 failed\n");
    // The same pull at the door is an accident now, because the listed solution is a tap on the
    // bell.
    std::string printed = Run(CheckLevels, {"--accidents"}, R"(["tap bell"])");
    EXPECT_TRUE(printed.starts_with("Level1 is won by door (down")) << printed;
}

TEST_F(CommandsTest, MovesAreGatheredByWhatComesOfThem) {
    // Drags from the door win where they lead mostly downwards: from (-250, 300) to the cake at
    // (0, -300) is 250 across and 600 down. To the cat at (200, 0) it is 450 across and 300 down,
    // so that one falls under "elsewhere".
    EXPECT_EQ(Run(TryLevels, {"Level1"}, "[]"), R"(Level1
wins
    swipe door down, drag door to guests[0..1], drag door to cake
loses, cat: "What cake?"
    drag cake to cat
guests: "After you!"
    drag cake to guests[0..1]
guests: "Hello!"
    tap guests[0..1]
wall: "Knock!"
    pinch beside door, pinch beside guests[0..1], pinch beside lamp, pinch beside bell, pinch beside cake
changes: lamp
    tap lamp
a sound
    tap bell
silence
    tap door, swipe door other ways, drag door elsewhere, tap cake, drag cake elsewhere
all wobble
    tilt, turn the phone, shake
hear no touch
    touch cat
are as wide as the screen, and not tried
    touch wall

)");
    std::string along = Run(TryLevels, {"Level1", "--along"}, R"(["tap lamp", "swipe door down"])");
    EXPECT_NE(along.find("\nLevel1 after tap lamp\n"), std::string::npos) << along;
    // The taps agree with the list above: of six, on two guests, lamp, bell, door and cake, the
    // last two meet silence, which is 33 of 100.
    EXPECT_EQ(Run(TryLevels, {"--count"}, "[]"), R"(of 100 that meet silence
                taps   drags  shakes
Level1            33      37     100
all               33      37     100
)");
}
