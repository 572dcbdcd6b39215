/*
 * Turns the parser's message into advice: it looks for a known slip and names the line and the
 * word where reading stopped. Other messages are passed on from the word "line".
 */
#include "engine/base/JsonError.h"

#include <algorithm>
#include <fmt/format.h>

std::string InPlainWords(const nlohmann::json::parse_error& error, std::string_view text) {
    // The order counts: "unexpected '}'" also contains "expected '}'", so a comma too many must be
    // looked for before a missing one.
    static constexpr std::pair<const char*, const char*> slips[] = {
        {"end of input", "a bracket isn't closed"},
        {"U+000A", "a quote isn't closed"},
        {"object key - unexpected '}'", "there is a comma too many before {}"},
        {"value - unexpected ']'", "there is a comma too many before {}"},
        {"expected '}'", "a comma is missing before {}"},
        {"expected ']'", "a comma is missing before {}"}};
    std::string_view what = error.what(), read = text.substr(0, error.byte);
    auto slip = std::ranges::find_if(slips, [&](auto& one) { return what.find(one.first) != what.npos; });
    if (slip == std::end(slips)) return std::string(what.substr(what.find("line")));
    if (read.ends_with('\n')) read.remove_suffix(1);
    // In {"a": 1 "b": 2} reading stops after "b"; from its closing quote this goes back to the
    // opening one, so the advice names "b" with its quotes.
    size_t begin = read.ends_with('"') ? read.rfind('"', read.size() - 2) : read.find_last_of(" \n\t,:") + 1;     // of the last word
    auto line = std::ranges::count(read.substr(0, begin), '\n') + 1;
    return fmt::format("line {}: {}", line, fmt::format(fmt::runtime(slip->second), read.substr(begin)));
}
