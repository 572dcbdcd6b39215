#include "backend/StandIn.h"
#include "game/commands/Commands.h"

#include <fmt/format.h>
#include <iostream>
#include <unistd.h>

int RunBackend(const std::filesystem::path&, Words words) {
    std::string port = TakeOption(words, "--port"), folder = TakeOption(words, "--folder");
    StandIn servers(folder.empty() ? Home() / "backend" : std::filesystem::path(folder), port.empty() ? 8080 : std::stoi(port));
    fmt::print("{} stands in for our servers. What is typed here tells how it answers the paths that begin so:\n"
               "/v1/wallet 503 | /v1/users late 5 | / empty | /token silent | / well |\n"
               "/v1/eventlog says <html> | PUT/v1/wallet brief | GET/v1/wallet unknown null\n", servers.Address());
    // Into a pipe the help would otherwise stay in the buffer, since this process doesn't end by
    // itself.
    std::fflush(stdout);
    for (std::string order; std::getline(std::cin, order);) servers.Obey(order);
    while (true) pause();                        // nobody types any more
}
