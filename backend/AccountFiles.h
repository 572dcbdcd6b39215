#pragma once
#include "backend/Models.h"

#include <filesystem>

// The player's account at our servers. Whoever has the tokens or the device's id is the player.
struct Account {
    std::string accessToken, refreshToken;
    Json user = Json::object();                  // id, username, deviceId ...
    std::string provider;                        // with which she has signed in: "GOOGLE", "FACEBOOK", "APPLE" or none

    std::string Id() const;                      // empty until the servers know her
    std::string DeviceId() const;                // by which they know her; empty if it was lost
};

// Keeps the account in three files that only the player's user can read. What a kill leaves half written is finished
// at the next start, so they always tell of one account.
class AccountFiles {
public:
    explicit AccountFiles(std::filesystem::path folder) : folder(std::move(folder)) {}       // an empty path keeps nothing

    Account Read() const;
    bool Write(const Account& account) const;    // false: nothing is kept yet

    // A copy of whom a sign-in may replace.
    void BackUp() const;
    bool Restore() const;                        // false: there is none

private:
    bool Replace(const Json& contents) const;
    void Finish() const;
    std::string ReadOr(const char* name) const;

    const std::filesystem::path folder;
};
