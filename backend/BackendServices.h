#pragma once
#include "backend/Backend.h"

// What the game tells our servers about its player, and what it learns of her there. What can't be told is lost: nobody
// waits for it.
class BackendServices : public RoutineOwner {
public:
    BackendServices(Backend& backend, std::string appVersion);

    Routine SendLevelCompleteEvent(int level);

    // One session a run, which all events name. Empty: there is none yet; asking again tries again.
    Result<std::string> SessionId();
    bool HasSession() const { return !sessionId.empty(); }
    Routine IndexEvent(std::string indexName, Json event);

    Json profile, userTag;                       // null until they are known
    const std::string appVersion;

private:
    Routine Learn();
    Result<std::string> BeginSession();

    Backend& backend;
    std::optional<Result<std::string>> session;  // shared by all who wait for it
    std::string sessionId;
};
