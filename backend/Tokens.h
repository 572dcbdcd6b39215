#pragma once
#include "engine/base/Clock.h"

#include <string>
#include <string_view>

std::string Base64(std::string_view text);

// A player's tokens are three parts with dots between them; the middle one tells until when they are good. Only their
// server can tell whether they are true.
std::string MakeToken(std::string_view user, WallTime end, std::string_view seal);
bool IsExpired(std::string_view token, WallTime now);          // also one that doesn't tell
std::string UserOf(std::string_view token);                    // the player's id
