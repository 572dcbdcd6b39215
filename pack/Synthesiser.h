#pragma once
#include <nlohmann/json.hpp>
#include <vector>

// Makes a sound from its recipe, content/sounds/NAME.json: one tone, or a list of tones that sound together.
//
//   {"pitch": [300, 900], "seconds": 0.08}                                              pop
//   {"wave": "bell", "pitch": "G5 C6", "every": 0.1, "seconds": 0.6}                    correctAnswer
//   {"say": "miaau", "pitch": [480, 700, 650, 420], "seconds": 0.8, "loud": [0.4, 1, 0]}    cat
//   {"wave": "noise", "pitch": 1500, "seconds": 0.07, "times": 5, "every": 0.2, "vary": 0.15}    clap
//
//   wave      sine, triangle, square, saw; string and bell begin bright, as if struck;
//             noise is broad and wind narrow, both around the pitch
//   say       a mouth says these letters: a e i o u, and m with closed lips. High voices have small mouths;
//             "wave": "noise" whispers
//   pitch     in Hz, or notes one after the other: "C4 F#4 - C5", where - is a rest
//   seconds   how long each tone lasts
//   loud      0 to 1; 0.5 sounds half as loud. A tone dies away unless this is given: one number keeps it steady
//   wobble    how many times a second the tone trembles
//   times     how many times it comes
//   every     seconds from one tone to the next; 0 makes a chord. If not given, each follows when the last has ended
//   swell     0 to 1, the loudness from the first tone to the last
//   vary      0 to 1, how much chance changes the pitch, loudness and moment of each tone
//   at        seconds before the first tone
//
// A list of numbers is a glide. Whatever the wave, tones of the same `loud` sound equally loud, and so do whole
// sounds: one that is to be quieter than the others stays below 1 in all its tones.
//
// The result has SampleRate values a second, from -1 to 1. A word that isn't known throws.
constexpr int SampleRate = 44100;
std::vector<float> Synthesise(const nlohmann::json& recipe);
