#pragma once
#include "engine/base/Signal.h"

#include <climits>
#include <filesystem>
#include <map>
#include <optional>
#include <string>

// Values that the operator changes without a new version of the game. Each arrives as text.
class RemoteConfig {
public:
    virtual ~RemoteConfig() = default;
    virtual void Fetch() = 0;
    virtual std::optional<std::string> Find(const std::string& key) const = 0;    // nothing: the operator hasn't set it

    // Each puts the operator's value in place of the one that stands there. One that makes no sense is only logged.
    void Read(const std::string& key, int& value, int least = 0, int most = INT_MAX) const;
    void Read(const std::string& key, bool& value) const;
    void Read(const std::string& key, std::string& value) const;

    Signal<> fetched;          // a fetch has ended, well or badly
};

// Stands in for the service: reads the values from a JSON file, if the operator has put one there.
class LocalRemoteConfig : public RemoteConfig {
public:
    explicit LocalRemoteConfig(std::filesystem::path file) : file(std::move(file)) {}
    void Fetch() override;
    std::optional<std::string> Find(const std::string& key) const override;

private:
    std::filesystem::path file;
    std::map<std::string, std::string> values;
};
