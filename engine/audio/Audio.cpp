/*
 * Plays sounds from an archive through SDL_mixer, in mono with 16 bits a sample. Start loads a
 * sound when it is first wanted, finds or adds a channel and gives the sound a running number; End
 * looks that number up among the channels. Without a device names are still checked and numbers
 * still given, so callers needn't care.
 */
#include "engine/audio/Audio.h"

#include "engine/base/Log.h"

#include <SDL_mixer.h>
#include <algorithm>

constexpr int Rate = 44100, StopMilliseconds = 100;

// The last 0 allows the device no other format, which CloseLoop relies on when it takes two bytes
// for a sample.
Audio::Audio(const Archive& sounds, bool silent)
    : sounds(sounds), device(!silent && Mix_OpenAudioDevice(Rate, AUDIO_S16SYS, 1, 1024, nullptr, 0) == 0) {
    // Start adds channels one by one, so that there are as many as sources has entries.
    if (device) Mix_AllocateChannels(0);
    else if (!silent) LogWarning("the game is silent: {}", Mix_GetError());
}

Audio::~Audio() {
    if (!device) return;
    Mix_FreeMusic(music);
    for (auto& [name, chunk] : chunks) Mix_FreeChunk(chunk);
    Mix_CloseAudio();
}

std::string_view Audio::Find(const std::string& name) const {
    // Comes before any look at the device, so a wrong name also throws where the game is silent.
    if (!Has(name)) throw std::runtime_error("there is no sound \"" + name + '"');
    return sounds.Get(name);
}

// Steady sounds fade in and out within 0.03 s. In a loop the end lies over the beginning, so they go on evenly.
static void CloseLoop(Mix_Chunk& chunk) {
    auto samples = reinterpret_cast<int16_t*>(chunk.abuf);
    uint32_t count = chunk.alen / 2, fade = std::min<uint32_t>(Rate * 0.03, count / 2);
    const int16_t* end = samples + count - fade;
    // Two loud samples together can exceed 16 bits and would wrap around without the limit. Of
    // 44100 samples the last 1323 are added to the first 1323, and 42777 remain.
    for (uint32_t i = 0; i < fade; i++) samples[i] = int16_t(std::clamp(samples[i] + end[i], -32768, 32767));
    chunk.alen = (count - fade) * 2;
}

int Audio::Start(const std::string& name, bool looped) {
    std::string_view wav = Find(name);
    started++;
    if (!device) return started;
    // A looped sound has a chunk of its own, because CloseLoop changes the samples.
    Mix_Chunk*& chunk = chunks[{name, looped}];
    if (!chunk) {
        chunk = Mix_LoadWAV_RW(SDL_RWFromConstMem(wav.data(), int(wav.size())), true);
        if (looped) CloseLoop(*chunk);
    }
    // -1 asks among all channels, and comes back when each is busy.
    int channel = Mix_GroupAvailable(-1);
    if (channel < 0) {
        channel = int(sources.size());
        sources.emplace_back();
        Mix_AllocateChannels(channel + 1);
    }
    Mix_PlayChannel(channel, chunk, looped ? -1 : 0);
    // The new number replaces that of the sound before, so a late End for that one can't stop this
    // one.
    sources[channel] = {name, started};
    return started;
}

void Audio::End(int sound) {
    for (size_t i = 0; i < sources.size(); i++)
        if (sources[i].number == sound) Mix_FadeOutChannel(int(i), StopMilliseconds);
}

void Audio::PlayMusic(const std::string& name) {
    std::string_view wav = Find(name);
    if (!device) return;
    Mix_FreeMusic(music);
    // The music is read from the archive's memory while it plays, so the archive must outlive it.
    music = Mix_LoadMUS_RW(SDL_RWFromConstMem(wav.data(), int(wav.size())), true);
    Mix_PlayMusic(music, -1);
}

void Audio::Rest(bool resting) {
    if (!device) return;
    resting ? Mix_Pause(-1) : Mix_Resume(-1);
    resting ? Mix_PauseMusic() : Mix_ResumeMusic();
}

void Audio::SetOn(Group group, bool on) {
    (group == Group::Music ? Mix_VolumeMusic : Mix_MasterVolume)(on ? MIX_MAX_VOLUME : 0);
}
