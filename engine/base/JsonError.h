#pragma once
#include <nlohmann/json.hpp>

// What is wrong with a JSON text, and in which line, for somebody who writes one by hand.
std::string InPlainWords(const nlohmann::json::parse_error&, std::string_view text);
