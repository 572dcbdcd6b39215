#include "services/Analytics.h"

void LocalAnalytics::LogEvent(const std::string& name, const Parameters& parameters) {
    std::string line = name;
    for (auto& [parameter, value] : parameters) {
        std::visit([&, &parameter = parameter](auto& v) { line += fmt::format(" {}={}", parameter, v); }, value);
    }
    tellTale.Write(line);
}

void LocalAnalytics::SetUserProperty(const std::string& name, const std::string& value) {
    tellTale.Write(fmt::format("the player has {}={}", name, value));
}
