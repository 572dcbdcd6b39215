/*
 * Turns the operator's texts into typed values. A value enters itself in its RemoteValues list
 * when it is constructed; RemoteValues::Read then looks up its text by key, and a reader converts
 * that or throws. A std::exception ends in the default for that value, so one bad text leaves the
 * others untouched.
 */
#include "sdk/RemoteValues.h"

#include "engine/base/Log.h"

#include <algorithm>
#include <charconv>
#include <set>
#include <stdexcept>

AnyRemoteValue::AnyRemoteValue(RemoteValues& values, const char* key) : key(key) {
    values.all.push_back(this);
}

bool AnyRemoteValue::Read(const std::string& text) {
    if (text.empty()) {
        Reset();
        return true;
    }
    try {
        Take(text);
        written = text;
        problem = "";
        return true;
    } catch (const std::exception& error) {
        Reset();
        // Has to come after Reset, which empties problem.
        problem = error.what();
        LogError("Failed to get Remote Config value for key '{}': {}", key, problem);
        return false;
    }
}

std::function<void(const std::string&, int&)> Between(int least, int most) {
    return [least, most](const std::string& text, int& value) {
        int number = 0;
        auto [rest, error] = std::from_chars(text.data(), text.data() + text.size(), number);
        // from_chars stops at the first character it can't use, so "12a" leaves rest at the 'a'
        // and fails; a full read leaves it at the string's closing null.
        if (error != std::errc() || *rest || number < least || number > most)
            throw std::range_error(fmt::format("{} is no number from {} to {}", text, least, most));
        value = number;
    };
}

void ReadRemote(const std::string& text, int& value) {
    constexpr int most = 1'000'000'000;          // sums of such numbers are numbers, too
    Between(-most, most)(text, value);
}

void ReadRemote(const std::string& text, bool& value) {
    static const std::set<std::string> yes = {"1", "true", "t", "yes", "y", "on"};
    static const std::set<std::string> no = {"0", "false", "f", "no", "n", "off"};
    std::string word = text;
    // tolower is undefined for negative characters, hence the unsigned char.
    std::ranges::transform(word, word.begin(), [](unsigned char c) { return std::tolower(c); });
    if (!yes.contains(word) && !no.contains(word)) throw std::invalid_argument(text + " is neither yes nor no");
    value = yes.contains(word);
}

void ReadRemote(const std::string& text, std::string& value) {
    value = text;
}

void RemoteValues::Read(const std::map<std::string, std::string>& set) {
    for (AnyRemoteValue* value : all) {
        auto found = set.find(value->key);
        // A key that the operator has removed goes back to its default.
        if (found == set.end()) value->Reset();
        else value->Read(found->second);
    }
}
