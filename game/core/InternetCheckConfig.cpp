/*
 * Reads the settings of the connection check over the present ones and repairs values that can't
 * work. The text is matched to the members by name, converted as a whole and then corrected. The
 * result reaches config only at the end, so an exception on the way leaves the old settings whole.
 */
#include "game/core/InternetCheckConfig.h"

#include "engine/base/Log.h"
#include "sdk/RemoteJson.h"

#include <algorithm>

using nlohmann::json;

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(InternetCheckConfig, enabled, offlineLevelLimit, checkIntervalSeconds, verifyWithUrl,
                                                verificationUrl, urlVerifyIntervalSeconds, requestTimeoutSeconds)

// The operator writes its names with any capitals.
void ReadRemote(const std::string& text, InternetCheckConfig& config) {
    // Writing config out as JSON gives both the list of member names and the values that stay when
    // the text doesn't name them.
    json document = json::object(), known = config;
    ReadRemoteJson(text, document);
    auto isSame = [](char a, char b) { return std::tolower(a) == std::tolower(b); };
    for (auto& [name, value] : document.items())
        for (auto& [member, otherwise] : known.items())
            if (std::ranges::equal(name, member, isSame)) otherwise = value;
    InternetCheckConfig usual, read = known.get<InternetCheckConfig>();
    if (read.verifyWithUrl && !read.verificationUrl.starts_with("https://")) {
        read.verifyWithUrl = false;              // nobody is shut out for that
        LogWarning("no page tells whether there is a connection: \"{}\" has no https:// address", read.verificationUrl);
    }
    read.offlineLevelLimit = std::max(read.offlineLevelLimit, 0);
    if (!(read.checkIntervalSeconds > 0)) read.checkIntervalSeconds = usual.checkIntervalSeconds;
    // Needs the repaired check interval from the line above: with 90 and 60 seconds, the page is
    // asked every 90.
    read.urlVerifyIntervalSeconds = std::max(read.urlVerifyIntervalSeconds, read.checkIntervalSeconds);
    if (read.requestTimeoutSeconds < 1) read.requestTimeoutSeconds = usual.requestTimeoutSeconds;
    config = read;
}
