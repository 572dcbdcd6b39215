#pragma once
#include "backend/Models.h"

#include <map>

// The address of one of several servers: [{"url": "https://{region}.example.com", "variables": {"region":
// {"default_value": "eu", "enum_values": ["eu", "us"]}}}]. Where there is no list, there is no address. Throws for a
// number or a value that the list doesn't have.
std::string ServerAddress(const Json& servers, int number, const std::map<std::string, std::string>& values = {});
