/*
 * Finds the texts in a script's source, and for each the piece that bears it and the event that
 * leads to it, by scanning characters and matching patterns instead of parsing. All walks forward
 * from literal to literal; At walks back from a text through the call around it, Through follows a
 * text into the function that takes it, and CauseOf looks for the rule or function it stands in.
 * At and Through call each other and CauseOf calls itself, so a depth is handed along to end this.
 */
#include "game/commands/ScriptTexts.h"

#include <algorithm>
#include <regex>

bool HasLetters(const std::string& text) {
    // Bytes from 0x80 on belong to letters beyond ASCII in UTF-8 and count as letters.
    return std::ranges::any_of(text, [](unsigned char letter) { return std::isalpha(letter) || letter >= 0x80; });
}

bool IsSaid(const std::string& text) {
    return HasLetters(text) && !std::islower(text[0]) && text[0] != '#' && !text.starts_with("{:");
}

// What stands between quotes from there on, also over several lines. The place moves behind it.
static std::string ReadLiteral(const std::string& source, size_t& place) {
    std::string text;
    // Starts on the opening quote. An escaped n becomes a line break, any other escaped sign
    // stands for itself.
    for (place++; source[place] != '"'; place++) {
        if (source[place] == '\\') text += source[++place] == 'n' ? '\n' : source[place];
        else text += source[place];
    }
    // Literals with only blanks and line breaks between them are one text, as in C++. If no other
    // follows, the place stays right behind the closing quote.
    size_t next = source.find_first_not_of(" \n", ++place);
    if (next == std::string::npos || source[next] != '"') return text;
    place = next;
    return text + ReadLiteral(source, place);
}

// A sentence with places for values counts them as translators do, who may need them in another order.
static std::string Numbered(std::string text) {
    int number = 0;
    // "{} has {}" becomes "{0} has {1}". The number put in keeps the same braces from being found
    // again.
    for (size_t place = 0; (place = text.find("{}", place)) != std::string::npos;) text.insert(place + 1, std::to_string(number++));
    return text;
}

std::vector<ScriptTexts::Found> ScriptTexts::All() const {
    std::vector<Found> all;
    for (size_t place = 0; place < source.size();) {
        bool isSkipped = source.compare(place, 2, "//") == 0 || source[place] == '#';
        if (isSkipped) {
            place = std::min(source.find('\n', place), source.size());
        } else if (source[place] == '\'') {
            // A quote in a character literal must not open a text. The search for the end starts
            // at the third sign, or at the fourth after a backslash, so that an escaped apostrophe
            // doesn't end it.
            place = source.find('\'', place + (source[place + 1] == '\\' ? 3 : 2)) + 1;
        } else if (source[place] == '"') {
            size_t begin = place;
            std::string text = ReadLiteral(source, place);
            if (!IsSaid(text)) continue;
            Found found = At(begin);
            found.english = Numbered(text);
            all.push_back(found);
        } else {
            place++;
        }
    }
    return all;
}

// "men[0]" is a piece, "lamp->IsShown()" only speaks of one.
std::string ScriptTexts::PieceIn(const std::string& argument) const {
    static const std::regex piece(R"(\s*\*?(\w+)(\[.*\])?\s*)");
    std::smatch parts;
    return std::regex_match(argument, parts, piece) && pieces.contains(parts[1]) ? parts[1].str() : "";
}

size_t ScriptTexts::FindUse(const std::string& name, size_t from) const {
    // Only whole words count: "cat" is not found in "catch". At place 0 the sign before wraps
    // round to a huge index, which the size check turns down.
    auto isPart = [&](size_t place) { return place < source.size() && (std::isalnum(source[place]) || source[place] == '_'); };
    size_t place = source.find(name, from);
    while (place != std::string::npos && (isPart(place - 1) || isPart(place + name.size()))) place = source.find(name, place + 1);
    return place;
}

static std::string WordBefore(const std::string& source, size_t end) {
    size_t begin = end;
    while (begin > 0 && (std::isalnum(source[begin - 1]) || source[begin - 1] == '_')) begin--;
    return source.substr(begin, end - begin);
}

// The speaker is the last piece among the arguments before the text: Say(cat, "Meow"), Refuse(fish, cat, "Meow"). Where there
// is none, the function that takes the text tells.
ScriptTexts::Found ScriptTexts::At(size_t place, int depth) const {
    Found found{.cause = CauseOf(place)};
    std::string function;
    size_t end = place;
    for (int inner = 0; place-- > 0;) {
        char sign = source[place];
        if (sign == ')' || sign == ']') inner++;
        // Going backwards, a closing bracket leads into an inner call and its opening one out
        // again; commas in there are not ours. An opening bracket met at level 0 encloses the
        // text.
        bool isOuter = (sign == '(' || sign == '[') && inner-- == 0;
        if (isOuter) inner = 0;
        if (inner > 0) continue;
        if (sign == ';' || sign == '{' || sign == '}') break;
        if (sign != ',' && !(isOuter && sign == '(')) continue;
        found.piece = PieceIn(source.substr(place + 1, end - place - 1));
        if (!found.piece.empty()) return found;
        end = place;
        if (sign == ',') continue;
        // The walk goes on outwards, so of nested calls the outermost name remains for Through.
        function = WordBefore(source, place);
        found.isSign = function == "SetText";
        if (!found.isSign) continue;
        // What SetText is called on: doors[1]->SetText("Open") gives "doors".
        size_t owner = source.find_last_of(" (\n!", place - 1) + 1;
        found.piece = source.substr(owner, source.find_first_of("[.-", owner) - owner);
        return found;
    }
    return function.empty() || depth > 2 ? found : Through(function, found, depth);
}

// The function's own use of its text.
ScriptTexts::Found ScriptTexts::Through(const std::string& function, Found found, int depth) const {
    static const std::regex parameter(R"(string& (\w+))");
    for (size_t place = source.find(' ' + function + '('); place != std::string::npos; place = source.find(' ' + function + '(', place + 1)) {
        std::string head = source.substr(place, source.find('\n', place) - place);
        std::smatch parts;
        // Only a line that ends in a brace and takes a string& is the function's head; calls are
        // passed over.
        if (!head.ends_with('{') || !std::regex_search(head, parts, parameter)) continue;
        size_t use = FindUse(parts[1], place + head.size());
        if (use == std::string::npos) break;
        Found inner = At(use, depth + 1);
        // The cause stays that of the call, since the function itself may be called from many
        // places.
        found.piece = inner.piece;
        found.isSign = inner.isSign;
        break;
    }
    return found;
}

ScriptTexts::Found ScriptTexts::Use(const std::string& value) const {
    size_t place = FindUse(value, 0);
    // The first use with a piece wins, otherwise the last use counts.
    for (size_t next = place; next != std::string::npos; next = FindUse(value, next + 1)) {
        Found found = At(next);
        if (!found.piece.empty()) return found;
        place = next;
    }
    return place == std::string::npos ? Found() : At(place);
}

// "WhenTapped(dog, ..." or the function, and then whatever calls that.
std::string ScriptTexts::CauseOf(size_t place, int depth) const {
    static const std::regex rule(R"(When(\w+)\(([^{}]*?), \[)"), head(R"(\n    [\w:<>&]+ (\w+)\([^\n]*\{)");
    std::string before = source.substr(0, place), name;
    size_t ruled = before.rfind("When"), begun = 0;
    for (std::sregex_iterator each(before.begin(), before.end(), head), last; each != last; ++each) {
        begun = size_t(each->position());
        name = (*each)[1];
    }
    std::smatch parts;
    // A rule before the last function head belongs to other code and doesn't count.
    std::string rest = ruled == std::string::npos || ruled < begun ? "" : before.substr(ruled);
    if (std::regex_search(rest, parts, rule)) {
        std::string verb = parts[1];
        std::ranges::transform(verb, verb.begin(), tolower);
        // "WhenTapped(dog, [" gives "dog tapped".
        return parts[2].str() + ' ' + verb;
    }
    if (name.empty() || name == "Start" || depth > 3) return "";
    size_t call = FindUse(name, 0);
    // The function's own head, or a call of itself before this place, would lead back here, so the
    // search goes on behind it.
    if (call != std::string::npos && call >= begun && call < place) call = FindUse(name, place);
    return call == std::string::npos ? "" : CauseOf(call, depth + 1);
}
