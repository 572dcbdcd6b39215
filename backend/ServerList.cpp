/*
 * Picks one server from a list by its number and fills the variables in its url, each with the
 * given value or else its default.
 */
#include "backend/ServerList.h"

#include <algorithm>
#include <fmt/format.h>

static std::string Choose(const std::string& name, const Json& variable, const std::map<std::string, std::string>& values) {
    auto given = values.find(name);
    // The default isn't checked against enum_values, and a variable without enum_values takes any
    // value.
    if (given == values.end()) return variable.at("default_value");
    const Json allowed = variable.value("enum_values", Json());
    if (!allowed.is_null() && std::ranges::count(allowed, Json(given->second)) == 0)
        throw std::runtime_error(fmt::format("The variable `{}` in the server URL has invalid value #{}. Must be {}", name, given->second,
                                             allowed.dump()));
    return given->second;
}

std::string ServerAddress(const Json& servers, int number, const std::map<std::string, std::string>& values) {
    if (servers.is_null()) return "";
    if (number < 0 || number >= int(servers.size()))
        throw std::runtime_error(fmt::format("Invalid index {} when selecting the server. Must be less than {}.", number, servers.size()));
    const Json& server = servers[size_t(number)];
    std::string address = server.at("url");
    // A named copy, because items() only refers to its object and would outlive a temporary in the
    // loop.
    const Json variables = server.value("variables", Json::object());
    for (auto& [name, variable] : variables.items()) {
        const std::string place = '{' + name + '}', value = Choose(name, variable, values);
        for (size_t at = 0; (at = address.find(place, at)) != address.npos; at += value.size()) address.replace(at, place.size(), value);
    }
    return address;
}
