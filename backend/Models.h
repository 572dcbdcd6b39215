#pragma once
#include <nlohmann/json.hpp>

using Json = nlohmann::ordered_json;

// What travels to our servers and back, told by the tables in Models.cpp. A type is one of their models or "text",
// "int", "uuid" ..., "[T]" a list, "{T}" an object with members of any name, "(T,U)" what first fits. Both throw for what
// doesn't fit.
Json ReadModel(const std::string& server, const std::string& type, const Json& received);     // has every member
Json WriteModel(const std::string& server, const std::string& type, const Json& value);       // as the server wants it

// A text that may be missing.
inline std::string TextOf(const Json& value) {
    return value.is_string() ? value.get<std::string>() : "";
}

std::string Trimmed(std::string_view text);
std::string ReadUuid(std::string_view text);     // from any usual form into the one for servers; empty: it is none
