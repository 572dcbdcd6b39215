#pragma once
#include <filesystem>
#include <memory>
#include <string>
#include <vector>

// Stands in for our servers on this machine: answers what the game asks them, and keeps accounts and wallets in a folder.
class StandIn {
public:
    explicit StandIn(const std::filesystem::path& folder, int port = 0);         // 0: any free one
    ~StandIn();

    std::string Address() const;

    // How it answers from now on, for all paths that begin so: "/v1/wallet 503" (and a text or link), "/v1/users late 5", "/ empty",
    // "/token silent", "/ well", "/v1/eventlog says <html>". "brief" does all, but confirms nothing; "twice" does
    // all once more; "unknown null" tells so of what isn't there. "PUT/v1/wallet brief" is for that method alone.
    void Obey(const std::string& order);

    std::vector<std::string> Heard() const;      // "POST /v1/users" ..., in the order in which they came
    void SetTokenLife(int seconds);              // of those that it gives from now on

private:
    struct Office;
    std::unique_ptr<Office> office;
};
