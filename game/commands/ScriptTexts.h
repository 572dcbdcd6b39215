#pragma once
#include <set>
#include <string>
#include <vector>

// A script as a translator must know it: what is said in it, by whom, and after what.
class ScriptTexts {
public:
    struct Found {
        std::string english = {}, piece = {}, cause = {};
        bool isSign = false;             // it is written on the piece, not said
    };
    ScriptTexts(std::string source, const std::set<std::string>& pieces) : source(std::move(source)), pieces(pieces) {}

    std::vector<Found> All() const;
    Found Use(const std::string& value) const;           // where the script says one of the scene's values

private:
    Found At(size_t place, int depth = 0) const;
    Found Through(const std::string& function, Found, int depth) const;
    std::string PieceIn(const std::string& argument) const;
    size_t FindUse(const std::string& name, size_t from) const;
    std::string CauseOf(size_t place, int depth = 0) const;

    const std::string source;
    const std::set<std::string>& pieces;
};

bool HasLetters(const std::string& text);

// Names of pieces, sounds and faces begin with a small letter, what is said never does.
bool IsSaid(const std::string& text);
