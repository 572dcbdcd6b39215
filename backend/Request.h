#pragma once
#include "backend/Models.h"
#include "backend/Operations.h"
#include "engine/net/Http.h"

// What tells our servers who is asking.
struct Caller {
    std::string gameId = "", token = "", buildKey = "", user = "", password = "";
};

// An operation's arguments stand under the names of its path and query, what it sends under "body". Throws for a call
// that lacks one of them or that no server could understand.
Http::Request MakeRequest(const std::string& address, const Operation&, const Json& arguments, const Caller&);

Json ReadResult(const Operation&, const std::string& answer);      // null: well, without a value. Throws for what can't be read
