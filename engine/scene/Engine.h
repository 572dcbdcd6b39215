#pragma once
#include "engine/audio/Audio.h"
#include "engine/base/Archive.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/MainLoop.h"
#include "engine/base/Random.h"
#include "engine/draw/Pictures.h"
#include "engine/input/Device.h"
#include "engine/input/Pointers.h"

// What all scenes share, in the order in which it is made.
class Engine {
public:
    // The packs stand beside the program. With the same clock and seed a run is the same every time.
    Engine(const std::filesystem::path& packs, const Clock& clock, uint32_t seed, bool silent)
        : clock(clock), random(seed), scenes(packs / "scenes.pack"), sounds(packs / "sounds.pack"),
          drawings(packs / "pictures.pack"), audio(sounds, silent), pictures(drawings) {}
    Engine(const Engine&) = delete;

    const Clock& clock;
    Random random;
    MainLoop loop;
    Pointers pointers;
    Device device;
    Archive scenes;
    const Archive sounds, drawings;
    Audio audio;
    Pictures pictures;
    std::string language = "en";
    std::function<std::string(const std::string& scene, const std::string& key)> text;      // of that language
    // What stands on a piece, or what it says.
    std::function<std::string(const std::string& scene, const std::string& piece, const std::string& english)> translate =
        [](auto&, auto&, auto& english) { return english; };
};
