#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <variant>

// Small values that outlive the run. Everything that changes within one frame is stored in one step at its end,
// so what belongs together (a price and what it buys) is kept together or not at all.
class Preferences {
public:
    explicit Preferences(std::filesystem::path file);     // an empty path keeps them in memory

    int Int(const std::string& key, int otherwise = 0) const;
    float Float(const std::string& key, float otherwise = 0) const;
    std::string Text(const std::string& key, const std::string& otherwise = "") const;
    bool Has(const std::string& key) const { return values.contains(key); }

    void Set(const std::string& key, int value) { Put(key, value); }
    void Set(const std::string& key, float value) { Put(key, value); }
    void Set(const std::string& key, std::string value) { Put(key, std::move(value)); }
    void Set(const std::string& key, const char* value) { Put(key, std::string(value)); }
    void Delete(const std::string& key) { changed |= values.erase(key) > 0; }

    void Store();     // the main loop calls it at the end of each frame; writes only what changed

private:
    using Value = std::variant<int, float, std::string>;
    void Put(const std::string& key, Value value);
    void Read();

    std::filesystem::path file;
    std::map<std::string, Value> values;
    bool changed = false;
    int framesToNextTry = 0;                 // of a write that has failed
};
