#include "services/Analytics.h"

void LocalAnalytics::LogEvent(const std::string& name, const Parameters& parameters) {
    std::string line = name;
    for (auto& [parameter, value] : parameters) {
        std::visit([&, &parameter = parameter](auto& v) { line += fmt::format(" {}={}", parameter, v); }, value);
    }
    told(line);
}
