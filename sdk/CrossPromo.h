#pragma once
#include "engine/base/Result.h"
#include "engine/base/Waits.h"

#include <filesystem>
#include <string>

class Http;

// The maker's other games, as our servers tell of them, with a short film of each. A film is fetched once and stays, in
// a folder where nothing else is kept.
class CrossPromo : public RoutineOwner {
public:
    struct Game {
        std::string name;
        std::string store;                       // its id there, or none
        std::string film;                        // the name of a file
    };

    CrossPromo(std::string address, std::filesystem::path folder, Http& http, Waits& waits);         // no address: it knows none
    ~CrossPromo() { waits.End(this); }

    Routine Fetch(std::string language, bool withFilms);
    const Game* Next();                          // each in its turn; none as long as the list isn't here
    std::filesystem::path FilmOf(const Game&) const;             // empty: it isn't here

    static std::vector<Game> Read(const std::string& list);

private:
    Result<std::string> Get(std::string path, size_t largest);   // empty: it didn't come
    Routine FetchFilms();

    const std::string address;
    const std::filesystem::path folder;
    Http& http;
    Waits& waits;
    std::vector<Game> games;
    size_t shown = 0;
};
