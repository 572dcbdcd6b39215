#include "services/RemoteConfig.h"

#include "engine/base/Files.h"

#include <nlohmann/json.hpp>

static std::optional<RemoteConfig::Values> ReadValues(const std::filesystem::path& file) {
    RemoteConfig::Values values;
    if (!std::filesystem::exists(file)) return values;
    try {
        nlohmann::json set = nlohmann::json::parse(ReadFile(file));
        // Strings lose their quotes, and the rest stays JSON text: true becomes "true".
        for (auto& [key, value] : set.items())
            values[key] = value.is_string() ? value.get<std::string>() : value.dump();
        return values;
    } catch (const std::exception& error) {
        LogWarning("{} can't be read: {}", file.string(), error.what());
        return {};
    }
}

void LocalRemoteConfig::Ask(Answer done) {
    standIns.Answer("remote-values", [this, done = std::move(done)](bool well) {
        done(well ? ReadValues(file) : std::nullopt);
    });
}
