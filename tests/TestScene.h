/*
 * Gives a test an engine, layers and one open scene, built on empty packs in a temporary folder
 * that goes with the object. A test adds pieces with Add and lets time pass with Step or Run.
 */
#pragma once
#include "engine/scene/Layers.h"

#include <gtest/gtest.h>
#include <unistd.h>

// An open scene on an engine without pictures and sounds, stepped as in the game.
class TestScene {
public:
    ~TestScene() { std::filesystem::remove_all(packs); }

    Node& Add(const std::string& name, Vec2 place, Vec2 size = {100, 100}) {
        Node& node = scene.Add(std::make_unique<Node>(scene, name), scene.root);
        node.position = place;
        node.size = size;
        return node;
    }

    static constexpr float frame = 1 / 60.f;
    void Step() { layers.Step(frame); }
    void Run(float seconds) { for (float time = 0; time < seconds; time += frame) Step(); }

private:
    // The process id keeps test processes that run side by side out of each other's folder.
    const std::filesystem::path packs = testing::TempDir() + "packs" + std::to_string(getpid());
    const std::filesystem::path& EmptyPacks() const {
        std::filesystem::create_directory(packs);
        for (const char* pack : {"scenes.pack", "sounds.pack", "pictures.pack"}) Archive::Write(packs / pack, {});
        return packs;
    }

public:
    Clock clock;
    // Members are made in the order of their declaration: packs must stand before engine, whose
    // initializer writes the files there, and engine before layers and scene.
    Engine engine{EmptyPacks(), clock, 1, true};
    Layers layers{engine};
    Scene& scene = layers.Open({std::make_unique<Scene>(engine, "test"), 0, false, {}});
};
