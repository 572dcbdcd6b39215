#pragma once
#include "engine/base/Signal.h"

#include <string>
#include <variant>

// What the operator learns about how the game is played.
class Analytics {
public:
    using Value = std::variant<int64_t, double, std::string>;
    using Parameters = std::vector<std::pair<std::string, Value>>;

    virtual ~Analytics() = default;
    virtual void LogEvent(const std::string& name, const Parameters& parameters = {}) = 0;
};

// Stands in for the service: tells whoever listens a line for each event, such as "c_start_level level=0007 bulb=50".
class LocalAnalytics : public Analytics {
public:
    void LogEvent(const std::string& name, const Parameters& parameters) override;

    Signal<const std::string&> told;
};
