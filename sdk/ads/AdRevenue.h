#pragma once
#include "sdk/Sdk.h"
#include "sdk/ads/AdSupply.h"

#include <nlohmann/json.hpp>

// Brings an event to an index of our own servers.
using SendEvent = std::function<void(const std::string& index, const nlohmann::ordered_json& event)>;

// Tells everybody who has a share in it what an advertisement has earned.
void TellRevenue(Sdk&, const AdSource&, const AdPayment&, const SendEvent&);

bool IsMediated(const AdSource&);                // by the service that sells our places to several networks
std::string NameInMediation(AdFormat);
