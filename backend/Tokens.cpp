/*
 * Makes and reads tokens of three parts with dots between them. MakeToken puts the user and the
 * end into a JSON text, which MakePart turns into digits that suit an address; the seal is
 * appended as it is. IsExpired and UserOf go the other way through Told, which decodes the middle
 * part alone and looks at neither of the others.
 */
#include "backend/Tokens.h"

#include "backend/Models.h"

#include <algorithm>

static constexpr std::string_view digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

std::string Base64(std::string_view text) {
    std::string made;
    for (size_t i = 0; i < text.size(); i += 3) {
        unsigned bits = 0;
        // Missing bytes count as zero. "M" is 77, so bits are 0x4D0000, the first two digits are
        // 19 and 16, and the result is "TQ==".
        for (size_t j = i; j < i + 3; j++) bits = bits << 8 | (j < text.size() ? static_cast<unsigned char>(text[j]) : 0u);
        for (size_t j = 0; j < 4; j++) made += i + j <= text.size() ? digits[bits >> (18 - 6 * j) & 63] : '=';
    }
    return made;
}

// Within a token two digits are others, so that it can stand in an address.
static std::string ReadPart(std::string_view part) {
    std::string read;
    unsigned bits = 0, count = 0;
    for (char c : part) {
        bits = bits << 6 | unsigned(digits.find(c == '-' ? '+' : c == '_' ? '/' : c) & 63);
        count += 6;
        // Takes the upper eight of the waiting bits. The few left at the end are dropped, so the
        // text needs no '=' to fill it up.
        if (count >= 8) read += char(bits >> (count -= 8) & 255);
    }
    return read;
}

static std::string MakePart(std::string_view text) {
    std::string part = Base64(text);
    std::erase(part, '=');
    std::ranges::replace(part, '+', '-');
    std::ranges::replace(part, '/', '_');
    return part;
}

std::string MakeToken(std::string_view user, WallTime end, std::string_view seal) {
    Json content = {{"sub", user}, {"exp", std::chrono::floor<std::chrono::seconds>(end).time_since_epoch().count()}};
    return MakePart(R"({"alg":"none","typ":"JWT"})") + '.' + MakePart(content.dump()) + '.' + std::string(seal);
}

static Json Told(std::string_view token, const char* what) {
    size_t first = token.find('.'), last = token.rfind('.');
    // Without a dot both are npos, with a single one they are equal: either way there is no middle
    // part.
    if (first == last) return {};
    // With false a broken text gives a discarded value instead of an exception, and that is no
    // object either.
    Json content = Json::parse(ReadPart(token.substr(first + 1, last - first - 1)), nullptr, false);
    return content.is_object() ? content.value(what, Json()) : Json();
}

bool IsExpired(std::string_view token, WallTime now) {
    Json end = Told(token, "exp");
    if (!end.is_number() && !end.is_string()) return true;
    // A text that isn't a number becomes 0, the year 1970, and so has expired.
    long seconds = end.is_number() ? end.get<long>() : std::atol(end.get<std::string>().c_str());
    return now >= WallTime(std::chrono::seconds(seconds));
}

std::string UserOf(std::string_view token) {
    return TextOf(Told(token, "sub"));
}
