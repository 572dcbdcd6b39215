#pragma once
#include "engine/draw/Text.h"
#include "engine/scene/Scene.h"

// What somebody says, in a bubble above his head for as long as it takes to read. The next one takes its place.
class Speech : public Copyable<Speech> {
public:
    static void Say(Node& speaker, const std::string& text);
    static TextLook Look();                          // of the words
    static float SecondsLeft(const Scene&);          // until everything that is being said has been read
    static void Outshout(Scene&);                    // if somebody has just begun to speak, older words go

    Speech(const Node& speaker, double since, double until) : speaker(speaker), since(since), until(until) {}
    void LateStep() override;

    const Node& speaker;

private:
    const double since, until;
};
