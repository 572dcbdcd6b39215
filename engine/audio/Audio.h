#pragma once
#include "engine/base/Archive.h"

#include <map>
#include <string>
#include <vector>

struct Mix_Chunk;
struct _Mix_Music;

// Plays the packed sounds and the music. Without a sound device the game is silent, not broken.
class Audio {
public:
    enum class Group { Sound, Music };

    Audio(const Archive& sounds, bool silent);
    ~Audio();
    Audio(const Audio&) = delete;
    Audio& operator=(const Audio&) = delete;

    bool Has(const std::string& name) const { return sounds.Has(name); }
    int Play(const std::string& name) { return Start(name, false); }      // as often at once as it is asked for
    int Loop(const std::string& name) { return Start(name, true); }       // goes on until it is ended
    void End(int sound);                                                  // by the number that it got when it began
    int Begun() const { return started; }                                 // sounds since the start
    void PlayMusic(const std::string& name);                              // in a loop, in place of the music before
    void Rest(bool resting);                                              // everything holds its breath
    void SetOn(Group, bool on);                                           // what is off plays on silently

private:
    struct Source {
        std::string name;
        int number = 0;
    };
    int Start(const std::string& name, bool looped);
    std::string_view Find(const std::string& name) const;

    const Archive& sounds;
    bool device;
    std::map<std::pair<std::string, bool>, Mix_Chunk*> chunks;            // by name, and whether it is looped
    std::vector<Source> sources;                                          // what each of the mixer's channels played last
    int started = 0;
    _Mix_Music* music = nullptr;
};
