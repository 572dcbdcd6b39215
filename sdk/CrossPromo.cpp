/*
 * Fetches a text list of games and, if wanted, their films, one request after the other with a
 * rest between. Fetch fills games by way of Get and Read, then starts FetchFilms, which puts each
 * film into folder under its own file name. Next and FilmOf can be asked at any time and answer
 * from what has arrived so far.
 */
#include "sdk/CrossPromo.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/net/Http.h"

#include <algorithm>
#include <sstream>

static constexpr size_t mostGames = 20, longestList = 16 << 10, largestFilm = 256 << 20;
static constexpr float rest = 0.3f;             // seconds from one request to the next

CrossPromo::CrossPromo(std::string address, std::filesystem::path folder, Http& http, Waits& waits)
    : address(std::move(address)), folder(std::move(folder)), http(http), waits(waits) {}

// What comes from outside and becomes part of a path or an address.
static bool IsPlain(const std::string& name) {
    auto isPlain = [](unsigned char c) { return std::isalnum(c) || c == '.' || c == '_' || c == '-'; };
    // No slash and no dot in front: "film_1.mp4" passes, "../x" and ".x" don't.
    return !name.empty() && name.size() <= 100 && name[0] != '.' && std::ranges::all_of(name, isPlain);
}

// Their number, then three lines for each: its name, its id in the store, its film.
std::vector<CrossPromo::Game> CrossPromo::Read(const std::string& list) {
    // Empty lines are dropped before the grouping by three, so a game can't leave a field blank:
    // the lines after it would move up.
    std::vector<std::string> lines;
    std::istringstream in(list);
    for (std::string line; std::getline(in, line);) {
        std::erase(line, '\r');
        if (!line.empty()) lines.push_back(line);
    }
    std::vector<Game> games;
    // A first line of "50" gives 20 games at most; "-3" or "abc" gives none.
    size_t count = lines.empty() ? 0 : size_t(std::clamp(std::atol(lines[0].c_str()), 0l, long(mostGames)));
    // A last game that is cut short is left out: with 6 lines and a count of 2, i = 4 fails as 4 +
    // 2 isn't below 6. A store id or film that isn't plain becomes empty, but its game stays.
    for (size_t i = 1; games.size() < count && i + 2 < lines.size(); i += 3)
        games.push_back({lines[i], IsPlain(lines[i + 1]) ? lines[i + 1] : "", IsPlain(lines[i + 2]) ? lines[i + 2] : ""});
    return games;
}

Result<std::string> CrossPromo::Get(std::string path, size_t largest) {
    Result<std::string> content;
    http.Send({.address = address + path, .isLong = true, .largest = largest}, [content, path](const Http::Answer& answer) {
        if (answer.status != 200) LogWarning("{} : {}", path, answer.status ? std::to_string(answer.status) : answer.problem);
        content.Give(answer.status == 200 ? answer.body : "");
    });
    return content;
}

// The list in the player's language, or else the one for all.
Routine CrossPromo::Fetch(std::string language, bool withFilms) {
    if (address.empty()) co_return;
    std::string list, ending = language.empty() ? ".txt" : '_' + language + ".txt";
    // For "de" the first try asks for games_de.txt and the other ten for games.txt.
    for (int tries = 11; list.empty() && tries > 0; tries--) {
        list = co_await Get("/cross/android/games" + ending, longestList);
        ending = ".txt";
        if (list.empty()) co_await waits.Wait(this, rest);
    }
    // This ends the life of the old games, and with it that of a pointer Next() has given out.
    games = Read(list);
    if (withFilms && !folder.empty()) FetchFilms();
}

Routine CrossPromo::FetchFilms() {
    for (size_t i = 0; i < games.size(); i++) {
        // What is on disk already costs neither a request nor a rest, so a later run goes on where
        // this one stopped.
        if (games[i].film.empty() || !FilmOf(games[i]).empty()) continue;
        std::string film = co_await Get("/cross/video/" + games[i].film, largestFilm);
        if (!film.empty()) ReplaceFile(folder / games[i].film, film);
        co_await waits.Wait(this, rest);
    }
}

const CrossPromo::Game* CrossPromo::Next() {
    if (games.empty()) return nullptr;
    // The step comes before the look: of three games the order is 1, 2, 0. The remainder also
    // brings shown back into range when a new list is shorter.
    shown = (shown + 1) % games.size();
    return &games[shown];
}

std::filesystem::path CrossPromo::FilmOf(const Game& game) const {
    std::filesystem::path film = folder / game.film;
    return !game.film.empty() && std::filesystem::is_regular_file(film) ? film : "";
}
