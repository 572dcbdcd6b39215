#pragma once
#include <nlohmann/json.hpp>

using Json = nlohmann::ordered_json;

// What travels to our servers and back, told by the tables in Models.cpp. A type is one of their models or "text",
// "int", "uuid" ..., "[T]" a list, "{T}" an object with members of any name. Both throw for what doesn't fit.
Json ReadModel(const std::string& server, const std::string& type, const Json& received);     // has every member
Json WriteModel(const std::string& server, const std::string& type, const Json& value);       // as the server wants it

// A text that may be missing.
inline std::string TextOf(const Json& value) {
    return value.is_string() ? value.get<std::string>() : "";
}

inline bool IsBlank(std::string_view text) { return text.find_first_not_of(" \t\r\n") == text.npos; }
bool IsUuid(std::string_view text);
