#pragma once
#include <random>
#include <string>
#include <vector>

// The one source of chance: the same seed gives the same run.
class Random {
public:
    explicit Random(uint32_t seed) : engine(seed) {}
    float Between(float from, float to) { return from + (to - from) * float(engine() / 4294967296.0); }
    int Below(int count) { return int(uint64_t(engine()) * uint64_t(count) >> 32); }   // 0 to count - 1

    template <class T> void Shuffle(std::vector<T>& list) {
        for (int n = int(list.size()); n > 1; n--) std::swap(list[Below(n)], list[n - 1]);
    }

private:
    std::mt19937 engine;
};

// A UUID that nobody can guess and no seed repeats.
std::string MakeId();
