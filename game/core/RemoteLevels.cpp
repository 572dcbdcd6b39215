#include "game/core/RemoteLevels.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

#include <curl/curl.h>

using Answer = RemoteLevels::Answer;
using Arrival = std::pair<Answer, std::string>;

static constexpr size_t largest = 1 << 20;       // bytes; scenes have a few thousand
static constexpr long patience = 30;             // seconds

static size_t Receive(const char* part, size_t, size_t size, std::string* text) {
    if (text->size() + size > largest) return 0;
    text->append(part, size);
    return size;
}

static int MustStop(const std::stop_token* stop, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
    return stop->stop_requested();
}

static Arrival Download(const std::string& address, const std::stop_token& stop) {
    std::string text;
    long status = 0;
    std::unique_ptr<CURL, void (*)(CURL*)> curl(curl_easy_init(), curl_easy_cleanup);
    curl_easy_setopt(curl.get(), CURLOPT_URL, address.c_str());
    curl_easy_setopt(curl.get(), CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(curl.get(), CURLOPT_TIMEOUT, patience);
    curl_easy_setopt(curl.get(), CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl.get(), CURLOPT_WRITEFUNCTION, Receive);
    curl_easy_setopt(curl.get(), CURLOPT_WRITEDATA, &text);
    curl_easy_setopt(curl.get(), CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(curl.get(), CURLOPT_XFERINFOFUNCTION, MustStop);
    curl_easy_setopt(curl.get(), CURLOPT_XFERINFODATA, &stop);
    CURLcode result = curl_easy_perform(curl.get());
    curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
    if (result == CURLE_OK && status == 200) return {Answer::Here, text};
    LogWarning("{} can't be fetched: {}, status {}", address, curl_easy_strerror(result), status);
    return {status == 404 ? Answer::Missing : Answer::NoConnection, ""};
}

static Arrival Load(const std::string& source, const std::string& file, const std::stop_token& stop) {
    if (source.starts_with("http://") || source.starts_with("https://")) return Download(source + '/' + file, stop);
    try {
        return {Answer::Here, ReadFile(std::filesystem::path(source) / file)};
    } catch (const std::exception& error) {
        LogWarning("{}", error.what());
        return {Answer::Missing, ""};
    }
}

void RemoteLevels::Fetch(const std::string& scene, Done done) {
    if (source.empty()) return loop.Post([done = std::move(done)] { done(Answer::Missing); });
    auto [download, isNew] = running.try_emplace(scene);
    download->second.waiting.push_back(std::move(done));
    if (!isNew) return;
    download->second.worker = std::jthread([this, scene](std::stop_token stop) {
        auto [answer, text] = Load(source, scene + ".json", stop);
        loop.Post([=, this] { Arrived(scene, answer, text); });
    });
}

void RemoteLevels::Arrived(const std::string& scene, Answer answer, const std::string& text) {
    auto download = running.extract(scene);
    if (answer == Answer::Here && !Accept(scene, text)) answer = Answer::Missing;
    for (const Done& done : download.mapped().waiting) done(answer);
}

bool RemoteLevels::Accept(const std::string& scene, const std::string& text) {
    scenes.Add(scene, source + '/' + scene + ".json\n" + text);
    try {
        check(scene);
        return true;
    } catch (const std::exception& error) {
        LogWarning("{}", error.what());
        scenes.Remove(scene);
        return false;
    }
}

// From a hundred levels before the first one that isn't packed, each start of a level fetches the next five.
void RemoteLevels::FetchAhead(const std::vector<int>& order, int index) {
    constexpr int lead = 100, most = 5;
    int first = -1, begun = 0;
    for (int i = 1; i + 1 < int(order.size()) && begun < most; i++) {
        std::string scene = "Level" + std::to_string(order[size_t(i)]);
        if (scenes.Has(scene) && !ahead.contains(scene)) continue;
        if (first < 0) first = i;
        if (index < first - lead) return;
        if (!ahead.insert(scene).second) continue;
        Fetch(scene, [](Answer) {});
        begun++;
    }
}
