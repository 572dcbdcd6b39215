/*
 * Renders a recipe into samples by adding up tones. Synthesise turns each part into a Tone, the
 * shorter Play places its repetitions in time, and the longer Play computes one of them: a wave
 * driven by a phase, then a filter where needed, then loudness. Each part is scaled by its
 * measured Loudness before it is added, and the sum once more at the end. One Random runs through
 * all parts in order, so one more draw anywhere alters the chance in what follows.
 */
#include "pack/Synthesiser.h"

#include "engine/base/Random.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <optional>
#include <sstream>

using nlohmann::json;

namespace {

constexpr float Turn = 2 * std::numbers::pi_v<float>;

// A value that stays, or several through which it glides smoothly.
class Curve {
public:
    // The list must not be empty, since its highest value is looked up at once; Numbers sees to
    // that for recipes. A single value is doubled below, so that there are two points from which
    // to extend the ends.
    explicit Curve(std::vector<float> values)
        : points(std::move(values)), highest(*std::max_element(points.begin(), points.end())), steady(points.size() == 1) {
        if (steady) points.push_back(points[0]);
        float before = 2 * points[0] - points[1], after = 2 * points.back() - points[points.size() - 2];
        points.insert(points.begin(), before);      // both ends go straight on, so two values make a line
        points.push_back(after);
    }
    float At(float share) const {                   // a Catmull-Rom spline
        // The added ends are no part of the glide, so n values make n - 1 stretches. With three
        // values a share of 0.75 gives place 1.5: from is 1 and t 0.5, halfway between the second
        // and third. At share 1 the limit on from keeps the last stretch, with t at 1.
        float place = share * float(points.size() - 3);
        size_t from = std::min(size_t(place), points.size() - 4);
        float a = points[from], b = points[from + 1], c = points[from + 2], d = points[from + 3], t = place - float(from);
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    // The largest value given; the glide itself may swing higher between two points: 0, 1, 1, 0
    // reaches 1.125 in the middle.
    float Highest() const { return highest; }
    bool Steady() const { return steady; }

private:
    std::vector<float> points;
    float highest;
    bool steady;
};

struct Tone {
    std::string wave, say;
    std::vector<std::optional<Curve>> pitches{Curve({std::log2(440.f)})};    // in octaves above 1 Hz; none is a rest
    Curve loud{{1, 0}}, swell{{1}};
    std::optional<Curve> every;
    float seconds = 0.3f, wobble = 0, vary = 0, at = 0;
    int times = 1;
};

std::vector<float> Numbers(const json& value) {
    if (value.is_number()) return {value};
    if (value.empty()) throw std::runtime_error("a list is empty");
    return value;
}

std::optional<Curve> ReadNote(const std::string& note) {
    if (note == "-") return {};
    // The place in this text is the number of semitones above C, the gaps being the black keys: E
    // is 4, F is 5, A is 9.
    size_t step = std::string_view("C D EF G A B").find(note[0]);
    bool sharp = note.size() == 3 && note[1] == '#';
    if (step == std::string::npos || note.size() != (sharp ? 3 : 2) || !std::isdigit(note.back()))
        throw std::runtime_error("\"" + note + "\" is no note");
    // Counted from A4: C5 is one octave up minus 9/12, so 0.25 octaves above 440 Hz. The step must
    // become an int first, or the subtraction would wrap around for notes below A.
    return Curve({std::log2(440.f) + float(note.back() - '4') + float(int(step) + sharp - 9) / 12});
}

std::vector<std::optional<Curve>> ReadPitches(const json& value) {
    std::vector<std::optional<Curve>> pitches;
    if (value.is_string()) {
        std::istringstream notes(value.get<std::string>());
        for (std::string note; notes >> note;) pitches.push_back(ReadNote(note));
    } else {
        std::vector<float> points = Numbers(value);
        // Gliding over octaves sounds even: from 220 to 880 Hz the middle is 440, not 550.
        for (float& point : points) point = std::log2(point);
        pitches.push_back(Curve(points));
    }
    return pitches;
}

Tone ReadTone(const json& recipe) {
    Tone tone;
    for (auto& [word, value] : recipe.items()) {
        if (word == "wave") tone.wave = value;
        else if (word == "say") tone.say = value;
        else if (word == "pitch") tone.pitches = ReadPitches(value);
        else if (word == "seconds") tone.seconds = value;
        else if (word == "loud") tone.loud = Curve(Numbers(value));
        else if (word == "wobble") tone.wobble = value;
        else if (word == "times") tone.times = value;
        else if (word == "every") tone.every = Curve(Numbers(value));
        else if (word == "swell") tone.swell = Curve(Numbers(value));
        else if (word == "vary") tone.vary = value;
        else if (word == "at") tone.at = value;
        else throw std::runtime_error("\"" + word + "\" is no word for a sound");
    }
    // Only after the loop is it known whether there is something to say. A mouth needs overtones
    // to shape, which a sine hasn't.
    if (tone.wave.empty()) tone.wave = tone.say.empty() ? "sine" : "saw";
    return tone;
}

// Lets the surroundings of one frequency through.
class Band {
public:
    // Sets up a state variable filter. The memory in first and second stays, so it can be retuned
    // in the middle of a tone. The tangent grows without bound towards half the sample rate, hence
    // the limit of 0.45.
    void Tune(float hz, float narrowness) {
        step = std::tan(Turn / 2 * std::min(hz / SampleRate, 0.45f));
        width = 1 / narrowness;
        scale = 1 / (1 + step * (step + width));
    }
    float Pass(float value) {
        float band = scale * (first + step * (value - second)), low = second + step * band;
        first = 2 * band - first;
        second = 2 * low - second;
        return band * width;
    }

private:
    float step = 0, width = 1, scale = 1, first = 0, second = 0;
};

// Shapes a tone as a mouth does that glides from letter to letter.
class Mouth {
public:
    void Tune(const std::string& letters, float share, float size) {
        // For "miaau" a share of 0.375 gives place 1.5, halfway from i to a, so the first band
        // sits at 550 Hz before size is applied.
        float place = share * float(letters.size() - 1), part = place - std::floor(place);
        const Shape &from = Of(letters[size_t(place)]), &to = Of(letters[size_t(std::ceil(place))]);
        for (int i = 0; i < 3; i++) {
            bands[i].Tune(std::lerp(from.hz[i], to.hz[i], part) / size, 7);
            loud[i] = std::lerp(from.loud[i], to.loud[i], part);
        }
    }
    float Pass(float value) {
        return loud[0] * bands[0].Pass(value) + loud[1] * bands[1].Pass(value) + loud[2] * bands[2].Pass(value);
    }

private:
    struct Shape {
        float hz[3], loud[3];
    };
    static const Shape& Of(char letter) {
        static const std::map<char, Shape> shapes{
            {'a', {{800, 1200, 2700}, {1, 0.6f, 0.2f}}}, {'e', {{450, 1900, 2700}, {1, 0.4f, 0.2f}}},
            {'i', {{300, 2300, 3000}, {1, 0.3f, 0.2f}}}, {'o', {{450, 800, 2600}, {1, 0.5f, 0.06f}}},
            {'u', {{320, 700, 2500}, {1, 0.2f, 0.03f}}}, {'m', {{250, 1000, 2200}, {0.5f, 0.04f, 0.02f}}}};
        auto found = shapes.find(letter);
        if (found == shapes.end()) throw std::runtime_error(std::string("no mouth can say \"") + letter + '"');
        return found->second;
    }

    Band bands[3];
    // Without values until Tune has run, so Tune must come before the first Pass.
    float loud[3];
};

struct Moment {
    float phase;      // 0 to 2: two turns, since some waves only repeat then
    float step;       // by which the phase grows until the next sample
    float fresh;      // 1 at the beginning of the tone, 0 at its end
    Random& chance;
};

// Its edge is rounded off over two samples, since a sharp one sounds shrill.
float Saw(float phase, float step) {
    phase -= std::floor(phase);
    // Both are 0 except within one step of the jump. With a step of 0.01, phase 0.005 gives after
    // = 0.5 and lifts -0.99 to -0.74.
    float after = std::max(0.f, 1 - phase / step), before = std::max(0.f, 1 - (1 - phase) / step);
    return 2 * phase - 1 + after * after - before * before;
}

// Play compares with this function to find out which waves need the filters, so noise and wind
// must both point to it.
float Noise(const Moment& m) {
    return m.chance.Between(-1, 1);
}

const std::map<std::string, float (*)(const Moment&)> waves{
    {"sine", [](const Moment& m) { return std::sin(Turn * m.phase); }},
    {"triangle", [](const Moment& m) { return std::sin(Turn * m.phase) - std::sin(3 * Turn * m.phase) / 9; }},
    {"square", [](const Moment& m) { return Saw(m.phase, m.step) - Saw(m.phase + 0.5f, m.step); }},
    {"saw", [](const Moment& m) { return Saw(m.phase, m.step); }},
    {"string", [](const Moment& m) { return std::sin(Turn * m.phase + 1.6f * m.fresh * std::sin(Turn * m.phase)); }},
    {"bell", [](const Moment& m) { return std::sin(Turn * m.phase + m.fresh * m.fresh * std::sin(3.5f * Turn * m.phase)); }},
    {"noise", Noise},
    {"wind", Noise},
};

void Play(const Tone& tone, const Curve& pitch, float at, float loudness, Random& random, std::vector<float>& samples) {
    constexpr size_t Block = 32;       // samples for which pitch and filters stay the same
    auto wave = waves.find(tone.wave);
    if (wave == waves.end()) throw std::runtime_error("there is no wave \"" + tone.wave + '"');
    float rise = (tone.loud.Steady() ? 0.03f : 0.003f) * SampleRate, fall = 0.03f * SampleRate;
    float octaves = random.Between(-tone.vary, tone.vary), trembling = 0, unrest = 0;
    // Pitch 7, which is 128 Hz, gives size 1; at 9, or 512 Hz, it is about 0.62, which moves the
    // bands of the mouth up by a factor of about 1.6.
    float size = std::exp2(0.35f * (7 - pitch.At(0) - octaves));       // a high voice comes from a small mouth

    size_t begin = size_t(at * SampleRate), count = size_t(tone.seconds * SampleRate);
    samples.resize(std::max(samples.size(), begin + count));
    Moment moment{0, 0, 1, random};
    Band first, second;
    Mouth mouth;
    for (size_t i = 0; i < count; i++) {
        float share = float(i) / float(count);
        if (i % Block == 0) {
            trembling = std::sin(Turn * tone.wobble * float(i) / SampleRate);
            unrest += (random.Between(-1, 1) - unrest) / 8;            // no voice holds its pitch exactly
            float hz = std::exp2(pitch.At(share) + octaves + 0.05f * trembling + (tone.say.empty() ? 0 : 0.04f * unrest));
            moment.step = hz / SampleRate;
            if (!tone.say.empty()) mouth.Tune(tone.say, share, size);
            else for (Band* band : {&first, &second}) band->Tune(hz, tone.wave == "wind" ? 5 : 0.7f);
        }
        moment.fresh = 1 - share;
        float value = wave->second(moment);
        // A wrap after one turn would make the bell jump, whose inner wave has then gone through
        // 3.5 turns.
        moment.phase = std::fmod(moment.phase + moment.step, 2.f);
        if (!tone.say.empty()) value = mouth.Pass(value);
        else if (wave->second == Noise) value = second.Pass(first.Pass(value));
        float loud = tone.loud.At(share) * loudness * (1 - 0.2f * trembling);
        float edge = std::min({1.f, float(i) / rise, float(count - i) / fall});
        // Squaring turns a loudness of 0.5 into a quarter of the amplitude. The edge starts at 0
        // and ends close to it, so that the tone doesn't click.
        samples[begin + i] += value * loud * loud * std::sin(Turn / 4 * edge);
    }
}

std::vector<float> Play(const Tone& tone, Random& random) {
    std::vector<float> samples;
    float at = tone.at;
    int count = tone.times * int(tone.pitches.size());
    for (int i = 0; i < count; i++) {
        float share = float(i) / float(std::max(count - 1, 1)), every = tone.every ? tone.every->At(share) : tone.seconds;
        // Lateness is not added to at, so the beat doesn't drift, and a chord with every at 0
        // stays together.
        float late = random.Between(0, tone.vary) * every;
        float loudness = tone.swell.At(share) * (1 - random.Between(0, tone.vary));
        if (auto& pitch = tone.pitches[i % tone.pitches.size()]) Play(tone, *pitch, at + late, loudness, random, samples);
        at += every;
    }
    // Keeps the pause after the last tone, or a rest at the end, as silence.
    samples.resize(std::max(samples.size(), size_t(at * SampleRate)));
    return samples;
}

// How loud the loudest moment is to an ear, which takes about an eighth of a second to judge and hears the middle best.
float Loudness(const std::vector<float>& samples) {
    Band ear;
    ear.Tune(2000, 0.2f);
    float power = 0, most = 0;
    for (float sample : samples) {
        float heard = ear.Pass(sample);
        // A running average over about 5500 samples that starts at 0, so a sound much shorter than
        // that counts as quieter.
        power += (heard * heard - power) / (0.125f * SampleRate);
        most = std::max(most, power);
    }
    return std::sqrt(most);
}

}

std::vector<float> Synthesise(const json& recipe) {
    Random random(1);
    std::vector<float> sound;
    float loudest = 0, peak = 0;
    for (auto& part : recipe.is_array() ? recipe : json::array({recipe})) {
        Tone tone = ReadTone(part);
        std::vector<float> samples = Play(tone, random);
        sound.resize(std::max(sound.size(), samples.size()));
        // Dividing by the measured loudness levels the waves; loud squared then brings back the
        // quietness asked for, as in Play.
        float loud = tone.loud.Highest(), factor = loud * loud / Loudness(samples);
        for (size_t i = 0; i < samples.size(); i++) sound[i] += samples[i] * factor;
        loudest = std::max(loudest, loud);
    }
    for (float sample : sound) peak = std::max(peak, std::abs(sample));
    // Aims at a loudness of 0.1 if the loudest tone is 1, unless a peak would pass 0.8. With a
    // measured loudness of 0.1 and a peak of 2 the choice is between 1 and 0.4, and 0.4 wins.
    float factor = std::min(0.1f * loudest * loudest / Loudness(sound), 0.8f / peak);
    for (float& sample : sound) sample *= factor;
    return sound;
}
