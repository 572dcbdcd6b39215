#pragma once
#include "services/TellTale.h"

#include <string>
#include <variant>

// What the operator learns about how the game is played.
class Analytics {
public:
    using Value = std::variant<int64_t, double, std::string>;
    using Parameters = std::vector<std::pair<std::string, Value>>;

    virtual ~Analytics() = default;
    virtual void LogEvent(const std::string& name, const Parameters& parameters = {}) = 0;
    virtual void SetUserProperty(const std::string& name, const std::string& value) = 0;
};

// Stands in for the service, with a line for each event, such as "c_start_level level=0007 bulb=50".
class LocalAnalytics : public Analytics {
public:
    explicit LocalAnalytics(TellTale& tellTale) : tellTale(tellTale) {}
    void LogEvent(const std::string& name, const Parameters& parameters) override;
    void SetUserProperty(const std::string& name, const std::string& value) override;

private:
    TellTale& tellTale;
};
