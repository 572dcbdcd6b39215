#pragma once
#include <memory>
#include <string>

class Audio;

// Holds on to a sound that a script has begun, to end it early. It may be dropped: the sound goes on.
class Sound {
public:
    Sound() = default;
    Sound(Audio& audio, int number) : audio(&audio), number(std::make_shared<int>(number)) {}

    void Stop() const;
    bool IsOn() const { return number && *number; }              // nobody has stopped it
    void Again(const std::string& name) const;

private:
    Audio* audio = nullptr;
    std::shared_ptr<int> number;         // 0: stopped. Copies speak of the same sound
};
