#include "engine/scene/Engine.h"
#include "engine/scene/SceneReader.h"

#include <gtest/gtest.h>
#include <unistd.h>

class SceneReaderTest : public testing::Test {
protected:
    ~SceneReaderTest() override { std::filesystem::remove_all(packs); }

    static std::filesystem::path Pack(const std::map<std::string, std::string>& scenes) {
        std::filesystem::path packs = testing::TempDir() + "scenes" + std::to_string(getpid());
        std::filesystem::create_directory(packs);
        for (const char* pack : {"sounds.pack", "pictures.pack"}) Archive::Write(packs / pack, {});
        Archive::Write(packs / "scenes.pack", scenes);
        return packs;
    }

    const std::filesystem::path packs = Pack({
        {"Keypad", "Keypad.json\n" R"({"size": 10, "pieces": {"entry": {"size": 20}, "clear": {}}})"},
        {"Letters", "Letters.json\n" R"({"like": "Keypad", "pieces": {"entry": {"size": 30}, "key": {}}})"},
        {"Level", "Level.json\n" R"({"pieces": {"keyboard": {"like": "Letters", "pieces": {"clear": null}}}})"}});
    Clock clock;
    Engine engine{packs, clock, 1, true};
    PieceKeys keys;
};

TEST_F(SceneReaderTest, PieceIsLikeOthersButForWhatItSays) {
    std::unique_ptr<Scene> level = SceneReader(engine, keys).Read("Level");
    EXPECT_EQ(level->root.Find("keyboard")->size.x, 10);
    EXPECT_EQ(level->root.Find("entry")->size.x, 30);
    EXPECT_TRUE(level->root.Find("key"));
    EXPECT_FALSE(level->root.Find("clear"));
}
