/*
 * Feeds small scene texts to the reader and checks the pieces that come out, or the words of the
 * refusal. The fixture writes packs into a temporary folder and starts an engine on them, and
 * further scenes are added to that engine under the name Try. A scene's text begins with a line
 * naming its file, which the messages quote, and the JSON follows. Parse covers the form of the
 * text, Read also builds the pieces.
 */
#include "engine/draw/Renderer.h"
#include "engine/scene/Engine.h"
#include "engine/scene/SceneReader.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/PieceKeys.h"

#include <gtest/gtest.h>
#include <unistd.h>

// Members are built in the order they are declared: the packs have to be on disk and the clock has
// to exist before the engine is given them.
class SceneReaderTest : public testing::Test {
protected:
    ~SceneReaderTest() override { std::filesystem::remove_all(packs); }

    // Static because it runs while the members are still being built. The sound and picture packs
    // are written empty, as the tests here bring their own drawings and need no sound.
    static std::filesystem::path Pack(const std::map<std::string, std::string>& scenes) {
        std::filesystem::path packs = testing::TempDir() + "scenes" + std::to_string(getpid());
        std::filesystem::create_directory(packs);
        for (const char* pack : {"sounds.pack", "pictures.pack"}) Archive::Write(packs / pack, {});
        Archive::Write(packs / "scenes.pack", scenes);
        return packs;
    }

    // Three scenes in a chain: the keyboard in Level is like Letters, which is like Keypad. Each
    // one changes something of the one before.
    const std::filesystem::path packs = Pack({
        {"Keypad", "Keypad.json\n" R"({"size": 10, "pieces": {"entry": {"size": 20}, "clear": {}}})"},
        {"Letters", "Letters.json\n" R"({"like": "Keypad", "pieces": {"entry": {"size": 30}, "key": {}}})"},
        {"Level", "Level.json\n" R"({"pieces": {"keyboard": {"like": "Letters", "pieces": {"clear": null}}}})"}});
    Clock clock;
    Engine engine{packs, clock, 1, true};
    PieceKeys keys = LevelPieceKeys();

    // Takes the inside of the "pieces" object, without its braces. Each call uses the name Try
    // again, so the text added last is the one that is read.
    std::unique_ptr<Scene> Read(const std::string& pieces) {
        engine.scenes.Add("Try", "Try.json\n{\"pieces\": {" + pieces + "}}");
        return SceneReader(engine, keys).Read("Try");
    }
};

// Size 10 comes down from Keypad through both steps. The entry is 20 in Keypad, but Letters says
// 30 and wins. A null in Level takes the clear key away.
TEST_F(SceneReaderTest, PieceIsLikeOthersButForWhatItSays) {
    std::unique_ptr<Scene> level = SceneReader(engine, keys).Read("Level");
    EXPECT_EQ(level->root.Find("keyboard")->size.x, 10);
    EXPECT_EQ(level->root.Find("entry")->size.x, 30);
    EXPECT_TRUE(level->root.Find("key"));
    EXPECT_FALSE(level->root.Find("clear"));
}

TEST_F(SceneReaderTest, FloorsAndWallsReachBeyondTheScreen) {
    std::unique_ptr<Scene> level = Read(R"(
        "floor": {"top": -190, "pieces": {"skirting": {"top": 10, "bottom": -10}}},
        "right": {"left": 0})");
    auto bounds = [&](const char* piece) { return level->root.Find(piece)->Bounds(); };
    Rect floor = bounds("floor"), skirting = bounds("skirting"), right = bounds("right");
    // Edges inside a piece count from its own edge here: the skirting's 10 and -10 around the
    // floor's top at -190 give -180 and -200. The sides that aren't given run past the canvas.
    EXPECT_EQ(floor.high.y, -190);
    EXPECT_LT(floor.low.y, -Renderer::canvas.y);
    EXPECT_EQ(skirting.high.y, -180);
    EXPECT_EQ(skirting.low.y, -200);
    EXPECT_EQ(right.low.x, 0);
    EXPECT_GT(right.high.y, Renderer::canvas.y);
}

TEST_F(SceneReaderTest, PiecesStandWhereOthersDo) {
    std::unique_ptr<Scene> level = Read(R"(
        "slots": {"at": [[1, 2], [3, 4]]},
        "lamps": {"at": "slots", "list": [{"size": 5}, {"size": 6}]})");
    // Two slots come first, then two lamps, in the order of the text. The lamps have no places of
    // their own; the first gets that of the first slot, and so on.
    std::vector<Node*> all = level->All();
    ASSERT_EQ(all.size(), 4);
    EXPECT_EQ(all[2]->position, Vec2(1, 2));
    EXPECT_EQ(all[3]->position, Vec2(3, 4));
    EXPECT_EQ(all[3]->size.x, 6);
}

TEST_F(SceneReaderTest, SlipsOfThePenAreToldWithTheirLine) {
    // Lines are counted from the start of the JSON, without the line that names the file. A
    // missing comma is told at what follows it, an unclosed quote or bracket where it was opened.
    const std::pair<const char*, const char*> slips[] = {
        {"{\n\"at\": [1, 2]\n\"size\": 3}", "line 3: a comma is missing before \"size\""},
        {"{\"at\": [10 20]}", "line 1: a comma is missing before 20"},
        {"{\"list\": [{}\n{}]}", "line 2: a comma is missing before {"},
        {"{\n\"size\": 3,\n}", "line 3: there is a comma too many before }"},
        {"{\"at\": [1, 2,]}", "line 1: there is a comma too many before ]"},
        {"{\n\"text\": \"Hello,\n\"size\": 3}", "line 2: a quote isn't closed"},
        {"{\"at\": [1, 2]\n", "line 1: a bracket isn't closed"},
        {"", "line 1: a bracket isn't closed"},
        {"{\"size\" 3}", "line 1, column 9: syntax error while parsing object separator - unexpected number literal; expected ':'"}};
    for (auto& [text, told] : slips) {
        engine.scenes.Add("Try", std::string("Try.json\n") + text);
        try {
            SceneReader::Parse(engine, "Try");
            // Reached only when Parse accepts the text, which would be the failure.
            ADD_FAILURE() << text;
        } catch (const std::exception& error) {
            EXPECT_EQ(error.what(), std::string("Try.json: ") + told) << text;
        }
    }
}

TEST_F(SceneReaderTest, OnlyWhoStandsOnGroundHasAShadow) {
    // The floor begins at -100, so a box at -200 stands on it and one at 200 doesn't. The table
    // lies around (200, -300) and is 200 wide, so the box at (200, -230) is in front of it. A
    // piece that can be pressed has no shadow, and a box with a lid has one for both.
    const std::pair<const char*, int> cases[] = {
        {R"("art": "box", "at": [0, -200])", 1},
        {R"("art": "box", "at": [0, 200])", 0},                      // on the wall
        {R"("art": "box", "at": [200, -230])", 0},                   // on the table
        {R"("art": "box", "at": [0, -200], "shadow": false)", 0},
        {R"("art": "box", "at": [0, -200], "press": true)", 0},
        {R"("art": "box", "at": [0, -200], "pieces": {"lid": {"art": "box"}})", 1}};
    for (auto& [piece, shadows] : cases) {
        std::string file = R"(Try.json
            {"background": "#cceefb", "drawings": {"box": "<path d='M0 0H32V32H0z'/>"}, "pieces": {
             "floor": {"fill": "#8fd16b", "top": -100}, "table": {"fill": "#a8703e", "size": 200, "at": [200, -300]}, "thing": {)";
        // Closes the thing, the pieces and the scene, which the text above leaves open.
        file.append(piece).append("}}}");
        engine.scenes.Add("Try", file);
        std::vector<DrawItem> items;
        std::unique_ptr<Scene> scene = SceneReader(engine, keys).Read("Try");
        scene->Draw(items);
        // Shadows are drawn as items with the scene's own shadow picture, so counting that picture
        // counts them.
        EXPECT_EQ(std::ranges::count(items, scene->shadow, &DrawItem::picture), shadows) << piece;
    }
}

TEST_F(SceneReaderTest, SlipsAreRefused) {
    // Each slip is put into the cow, so each message names her. The wall stands before her without
    // a drag, which is why it can't be an answer, and "Tap" fails because names keep their case:
    // "tap" is accepted further down.
    const std::pair<const char*, const char*> slips[] = {
        {R"("rond": 8)", "\"rond\" means nothing here"},
        {R"("round": 8)", "\"round\" means nothing here"},             // without a colour
        {R"("fill": "red")", "no colour: \"red\""},
        {R"("top": 0, "size": 8)", "its edges tell the size"},
        {R"("at": "shelf")", "no piece before it has the places of shelf"},
        {R"("at": [[0, 0], [9, 9]], "list": [{}])", "it has not as many places as pieces"},
        {R"("answers": {"spoon": "Hey!"})", "there is no piece spoon"},
        {R"("answers": {"Tap": "Hey!"})", "there is no piece Tap"},
        {R"("answers": {"wall": "Hey!"})", "nobody can put wall on it, which has no drag"},
        {R"("answers": {"tap": {"sound": "mooo"}})", "there is no sound \"mooo\""},
        {R"("answers": {"tap": {"mood": "gloomy"}})", "there is no mood \"gloomy\""},
        {R"("answers": {"tap": {"face": "angry-face"}})", "cow is nobody with a face, but may have a mood"},
        {R"("drag": {"axis": "z"})", "drag can't have axis \"z\""}};
    for (auto& [slip, error] : slips) {
        try {
            Read(std::string(R"("wall": {}, "cow": {)") + slip + "}");
            ADD_FAILURE() << slip;
        } catch (const std::exception& refusal) {
            EXPECT_EQ(refusal.what(), std::string("Try.json: cow: ") + error);
        }
    }
}

TEST_F(SceneReaderTest, AnswersMaySpeakOfCopiesAndOfWhatIsTyped) {
    // Neither 12 nor MOON is a piece, yet both are accepted as something typed, unlike spoon
    // above. The word copy is dropped from the key, so the answer is found under "falling".
    std::unique_ptr<Scene> level = Read(R"("cow": {"answers": {"copy falling": "Ouch!", "12": "No.", "MOON": "No."}})");
    EXPECT_TRUE(level->root.Find("cow")->Get<Answers>()->to.contains("falling"));
}
