/*
 * Builds the game's sounds from their recipes once for the whole suite, then checks the samples
 * for loudness, clicks and gaps. Further tests pack faulty recipes to see what the error names,
 * and play the packed sounds through Audio both silent and with SDL's dummy driver.
 */
#include "engine/audio/Audio.h"
#include "engine/base/Files.h"
#include "pack/Pack.h"
#include "tests/TestFolder.h"

#include <algorithm>
#include <cstring>
#include <gtest/gtest.h>

static const std::filesystem::path recipes = CONTENT "/sounds";

class AudioTest : public testing::Test {
protected:
    static void SetUpTestSuite() { sounds = PackSounds(recipes); }
    static std::vector<int16_t> Samples(const std::string& wav) {
        // The samples start after a header of 44 bytes and take two bytes each: a text of 48 bytes
        // holds two. The text must not be shorter than the header, because the subtraction is
        // unsigned.
        std::vector<int16_t> samples((wav.size() - 44) / 2);
        std::memcpy(samples.data(), wav.data() + 44, samples.size() * 2);
        return samples;
    }

    const TestFolder folder;
    static inline std::map<std::string, std::string> sounds;
};

TEST_F(AudioTest, SoundsAreHeardWithoutClicks) {
    for (auto& [name, wav] : sounds) {
        std::vector<int16_t> samples = Samples(wav);
        int peak = 0;
        for (int sample : samples) peak = std::max(peak, std::abs(sample));
        // Loud enough to be heard, yet below the 16-bit limit of 32767. A sound that starts or
        // ends far from zero would jump there, and that is heard as a click.
        EXPECT_GT(peak, 3000) << name;
        EXPECT_LT(peak, 32000) << name;
        EXPECT_LT(std::abs(samples.front()), 100) << name;
        EXPECT_LT(std::abs(samples.back()), 100) << name;
    }
}

TEST_F(AudioTest, MusicStartsAgainWithoutPause) {
    std::vector<int16_t> music = Samples(sounds.at("music"));
    auto heard = [](int sample) { return std::abs(sample) > 50; };
    // Searched from both ends: at 44100 samples a second the quiet may last less than half a
    // second at the end and a twentieth at the start.
    EXPECT_LT(std::find_if(music.rbegin(), music.rend(), heard) - music.rbegin(), 44100 / 2);
    EXPECT_LT(std::find_if(music.begin(), music.end(), heard) - music.begin(), 44100 / 20);
}

TEST_F(AudioTest, MistakesInRecipesAreNamed) {
    struct { const char *recipe, *named; } cases[] = {
        {R"({"pich": 440})", "pich"},
        {R"([{"pitch": 440}, {"pitch": "C4 H4"}])", "H4"},
        {R"({"wave": "sinus"})", "sinus"},
        {R"({"say": "miaow"})", "w"},
    };
    for (auto& [recipe, named] : cases) {
        // The same file is overwritten for each case, so the folder holds one recipe at a time and
        // the error can only be about that one.
        ReplaceFile(folder / "oops.json", recipe);
        try {
            PackSounds(folder);
            ADD_FAILURE() << recipe;
        } catch (const std::exception& error) {
            EXPECT_NE(std::string(error.what()).find("oops.json: "), std::string::npos) << error.what();
            EXPECT_NE(std::string(error.what()).find('"' + std::string(named) + '"'), std::string::npos) << error.what();
        }
    }
}

TEST_F(AudioTest, KnownSoundsPlayAndUnknownOnesAreRefused) {
    setenv("SDL_AUDIODRIVER", "dummy", true);
    Archive::Write(folder / "sounds.pack", sounds);
    Archive packed(folder / "sounds.pack");
    for (bool silent : {true, false}) {
        Audio audio(packed, silent);
        audio.PlayMusic("music");
        // Many more at once than a game needs, to show that overlapping plays are accepted.
        for (int i = 0; i < 40; i++) audio.Play("pop");
        int rain = audio.Loop("rain"), tick = audio.Loop("tick");
        EXPECT_NE(rain, tick);
        audio.SetOn(Audio::Group::Sound, false);
        // Loops must still be ended by their numbers after their group has been switched off.
        audio.End(rain);
        audio.End(tick);
        EXPECT_THROW(audio.Play("nothing"), std::exception);
        EXPECT_THROW(audio.Loop("nothing"), std::exception);
        EXPECT_THROW(audio.PlayMusic("nothing"), std::exception);
    }
}
