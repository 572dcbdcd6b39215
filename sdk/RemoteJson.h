#pragma once
#include <nlohmann/json.hpp>
#include <string>

// For remote values that are records or lists. Members that are null count as absent, and nothing at all is the default.
template <class T> void ReadRemoteJson(const std::string& text, T& value) {
    if (text.find_first_not_of(" \t\r\n") == std::string::npos) return;
    nlohmann::json document;
    document.merge_patch(nlohmann::json::parse(text));
    if (!document.is_null()) value = document.get<T>();
}
