/*
 * Copies share one number: Stop sets it to 0, so a second Stop does nothing, and Again puts the
 * new sound's number there.
 */
#include "engine/audio/Sound.h"

#include "engine/audio/Audio.h"

#include <utility>

void Sound::Stop() const {
    if (IsOn()) audio->End(std::exchange(*number, 0));
}

void Sound::Again(const std::string& name) const {
    *number = audio->Play(name);
}
