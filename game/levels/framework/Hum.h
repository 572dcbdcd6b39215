#pragma once
#include "engine/audio/Audio.h"
#include "engine/audio/Sound.h"
#include "engine/scene/Scene.h"

// Its piece is heard for as long as the player has it in the hand.
class Hum : public Component {
public:
    std::string sound;

    std::unique_ptr<Component> Copy() const override {
        auto copy = std::make_unique<Hum>(*this);
        copy->playing = {};
        return copy;
    }
    void LateStep() override {
        bool isHeld = GetNode().IsHeld();
        if (isHeld == playing.IsOn()) return;
        if (!isHeld) return playing.Stop();
        Audio& audio = GetNode().scene.engine.audio;
        playing = {audio, audio.Loop(sound)};
    }
    void Stopped() override { playing.Stop(); }

private:
    Sound playing;
};
