#pragma once
#include "services/StandIns.h"

#include <filesystem>

// Values that the operator changes without a new version of the game. Each arrives as text, under its key.
class RemoteConfig {
public:
    using Values = std::map<std::string, std::string>;

    virtual ~RemoteConfig() = default;
    virtual void Fetch(std::function<void(std::optional<Values>)> done) = 0;         // nothing: it failed
};

// Stands in for the service: reads the values from a JSON file, if the operator has put one there.
class LocalRemoteConfig : public RemoteConfig {
public:
    LocalRemoteConfig(const StandIns& standIns, std::filesystem::path file) : standIns(standIns), file(std::move(file)) {}
    void Fetch(std::function<void(std::optional<Values>)> done) override;

private:
    const StandIns& standIns;
    const std::filesystem::path file;
};
