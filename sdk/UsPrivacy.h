#pragma once
#include <optional>
#include <string>

// Whether the player has forbidden under a law of a US state that data are sold, shared or used for advertisements.
// Both texts are as consent services store them; nothing: they don't tell.
std::optional<bool> TryGetOptOut(const std::string& gppString, const std::string& sectionIds = "");
