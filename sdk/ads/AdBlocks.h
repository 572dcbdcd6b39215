#pragma once
#include "engine/base/DeviceKind.h"

#include <map>
#include <set>
#include <string>
#include <utility>
#include <vector>

// Devices on which the operator has switched advertisements off: by "network all", "network format" or "network format_2".
using BlockedModels = std::map<std::string, std::set<std::string>>;
using BlockedMemory = std::map<std::string, std::vector<std::pair<int, int>>>;       // from, to, in megabytes

void ReadBlockedModels(const std::string& text, BlockedModels& blocked);
void ReadBlockedMemory(const std::string& text, BlockedMemory& blocked);

// Index: that of a unit which can be blocked alone, or 0.
bool IsBlocked(const DeviceKind&, const BlockedModels&, const BlockedMemory&, const std::string& network,
               const std::string& format, int index = 0);
