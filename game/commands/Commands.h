#pragma once
#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

using Words = std::vector<std::string>;

// Each returns what the program exits with. The packs stand beside the program; the README lists the words.
int PlayGame(const std::filesystem::path& packs, Words words);
int CheckLevels(const std::filesystem::path& packs, Words words);
int TryLevels(const std::filesystem::path& packs, Words words);
int DrawScene(const std::filesystem::path& packs, Words words);
int DrawSet(const std::filesystem::path& packs, Words words);
int ListSounds(const std::filesystem::path& packs, Words);
int ListTexts(const std::filesystem::path& packs, Words words);
int FitTexts(const std::filesystem::path& packs, Words words);
int ListOrder(const std::filesystem::path& packs, Words);
int RunBenchmark(const std::filesystem::path& packs, Words);
int RunBackend(const std::filesystem::path& packs, Words words);

// Plays the lists of these levels, or of all, and names those that end otherwise than they say.
struct Score {
    long passed = 0, failed = 0;
};
Score PlayLists(const std::filesystem::path& packs, Words levels, bool mouse);        // with it: only what wins
Score LookOn(const std::filesystem::path& packs, const Words& levels);                // who does nothing neither loses nor wins
Score CheckGround(const std::filesystem::path& packs, Words levels);                  // whoever stands has something below the soles
Score CheckScreens(const std::filesystem::path& packs, Words screens);                // in every language each text can be read
Score PlayAccidents(const std::filesystem::path& packs, const Words& levels);         // what nobody has thought about doesn't win
Score PlayWildly(const std::filesystem::path& packs, const Words& levels, uint32_t seed);       // whatever is done, it goes on

class App;
void ShowScene(App&, const std::string& scene);          // a level at its place in the game, any screen too

std::filesystem::path Home();                            // what the player keeps

// Takes "--name value" out of the words; empty when it isn't there.
std::string TakeOption(Words& words, const std::string& name);
