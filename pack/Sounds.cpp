/*
 * Builds sound files in memory from recipes. Each recipe in the folder is parsed, synthesised and
 * given a 44-byte WAV header, and goes into the map under its file name without the extension. The
 * first one that fails ends the packing.
 */
#include "pack/Pack.h"

#include "engine/base/Files.h"
#include "pack/Synthesiser.h"

// A number in the little-endian form of sound files.
template <class Number> static void Append(std::string& text, Number number) {
    // The lowest byte goes first: 44100, or AC44 in hexadecimal, becomes 44 AC 00 00.
    for (size_t i = 0; i < sizeof number; i++) text += char(number >> 8 * i);
}

static std::string Wav(const std::vector<float>& samples) {
    uint32_t size = uint32_t(samples.size() * 2);
    std::string wav = "RIFF";
    Append(wav, size + 36);
    wav += "WAVEfmt ";
    Append(wav, uint32_t(16));               // size of the following description
    Append(wav, uint16_t(1));                // plain samples
    Append(wav, uint16_t(1));                // one channel
    Append(wav, uint32_t(SampleRate));
    Append(wav, uint32_t(SampleRate * 2));   // bytes a second
    Append(wav, uint16_t(2));                // bytes a sample
    Append(wav, uint16_t(16));               // bits a sample
    wav += "data";
    Append(wav, size);
    // Values beyond 1 would not fit into 16 bits, so the samples must come scaled; 0.5 becomes
    // 16384.
    for (float sample : samples) Append(wav, int16_t(std::lround(sample * 32767)));
    return wav;
}

std::map<std::string, std::string> PackSounds(const std::filesystem::path& recipes) {
    std::map<std::string, std::string> sounds;
    for (auto& file : std::filesystem::directory_iterator(recipes)) {
        try {
            sounds[file.path().stem()] = Wav(Synthesise(nlohmann::json::parse(ReadFile(file))));
        } catch (const std::exception& error) {
            throw std::runtime_error(file.path().string() + ": " + error.what());
        }
    }
    return sounds;
}
