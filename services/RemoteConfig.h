#pragma once
#include "services/Service.h"
#include "services/StandIns.h"

#include <filesystem>

// Values that the operator changes without a new version of the game. Each arrives as text, under its key.
class RemoteConfig : public Service {
public:
    using Values = std::map<std::string, std::string>;
    using Answer = std::function<void(const std::optional<Values>&)>;                // nothing: it failed

    void Fetch(Answer done) { Ask(EvenLate(std::move(done), 60, {})); }

protected:
    using Service::Service;
    virtual void Ask(Answer done) = 0;
};

// Stands in for the service: reads the values from a JSON file, if the operator has put one there.
class LocalRemoteConfig : public RemoteConfig {
public:
    LocalRemoteConfig(const StandIns& standIns, std::filesystem::path file)
        : RemoteConfig(standIns.waits), standIns(standIns), file(std::move(file)) {}

private:
    void Ask(Answer done) override;

    const StandIns& standIns;
    const std::filesystem::path file;
};
