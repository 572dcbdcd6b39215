/*
 * Runs HTTP requests through libcurl's multi interface on a thread of its own. Send checks a
 * request, puts it into fresh and wakes the thread; there Work moves the transfers on, lets Finish
 * take out those that are done and Begin start those for which there is room. Each answer goes
 * back through loop.Post, so a callback never runs on the thread. The mutex guards fresh alone:
 * waiting, running and the curl handles belong to the thread until the destructor has joined it.
 */
#include "engine/net/Http.h"

#include <algorithm>
#include <cstring>
#include <curl/curl.h>
#include <fmt/format.h>
#include <glib.h>

template <auto Free> struct FreedBy {
    template <class T> void operator()(T* object) const { Free(object); }
};

// One request on its way. The thread lets go of it before the main loop gets it.
struct Http::Transfer {
    // Curl keeps plain pointers to the request's body and to the header list, so both must outlive
    // the handle. As curl is declared last, it is destroyed first.
    Request request;
    Done done;
    Answer answer = {};
    // Counts header and body bytes together, and stays above request.largest when that limit ended
    // the transfer: Finish tells the reason by it.
    size_t received = 0;
    std::unique_ptr<curl_slist, FreedBy<curl_slist_free_all>> headers = {};
    std::unique_ptr<CURL, FreedBy<curl_easy_cleanup>> curl = {};

    void Prepare();
    // curl_easy_setopt is variadic and converts nothing, so numbers must be passed as long.
    template <class Value> void Set(CURLoption option, Value value) { curl_easy_setopt(curl.get(), option, value); }
    void AddHeader(const std::string& line) {
        // Appending returns the head of the same list, so the owner has to let go first, or reset
        // would free what it is about to hold.
        curl_slist* longer = curl_slist_append(headers.release(), line.c_str());
        headers.reset(longer);
    }
    static size_t TakeHeader(const char* line, size_t, size_t size, Transfer* transfer);
    static size_t TakeBody(const char* part, size_t, size_t size, Transfer* transfer);
};

// Curl calls this once for each header line. "Content-Type: text/html\r\n" becomes "content-type"
// and "text/html"; a line without a colon, such as the status line, is only counted.
size_t Http::Transfer::TakeHeader(const char* line, size_t, size_t size, Transfer* transfer) {
    std::string_view text(line, size);
    if (text.starts_with("HTTP/")) transfer->answer.headers.clear();             // what came before was a "100 Continue"
    size_t colon = text.find(':');
    if (colon != text.npos) {
        std::string name(text.substr(0, colon));
        std::ranges::transform(name, name.begin(), [](unsigned char c) { return char(std::tolower(c)); });
        // In "X:\r\n" the last character that counts is the colon itself, so end lies before begin
        // and the value is empty.
        size_t begin = text.find_first_not_of(" \t", colon + 1), end = text.find_last_not_of(" \t\r\n");
        transfer->answer.headers.emplace_back(name, end < begin ? "" : text.substr(begin, end - begin + 1));
    }
    // Returning anything but size makes curl give up the transfer.
    return (transfer->received += size) > transfer->request.largest ? 0 : size;
}

size_t Http::Transfer::TakeBody(const char* part, size_t, size_t size, Transfer* transfer) {
    // Checked before appending, so the body never grows past the limit. Exactly request.largest
    // bytes still pass.
    if ((transfer->received += size) > transfer->request.largest) return 0;
    transfer->answer.body.append(part, size);
    return size;
}

void Http::Transfer::Prepare() {
    curl.reset(curl_easy_init());
    Set(CURLOPT_PRIVATE, this);
    Set(CURLOPT_URL, request.address.c_str());
    Set(CURLOPT_PROTOCOLS_STR, "https,http");
    Set(CURLOPT_PATH_AS_IS, 1L);
    // Without this curl may use signals for its timeouts, which doesn't go with several threads.
    Set(CURLOPT_NOSIGNAL, 1L);
    // With 30 seconds, a usual request has 30 for everything. A long one has 30 to connect, and
    // fails later if it stays below one byte a second for 30; for the usual one the limit of 0
    // switches that check off.
    Set(request.isLong ? CURLOPT_CONNECTTIMEOUT : CURLOPT_TIMEOUT, long(request.seconds));
    Set(CURLOPT_LOW_SPEED_TIME, long(request.seconds));
    Set(CURLOPT_LOW_SPEED_LIMIT, long(request.isLong));                           // bytes a second
    Set(CURLOPT_HEADERFUNCTION, TakeHeader);
    Set(CURLOPT_HEADERDATA, this);
    Set(CURLOPT_WRITEFUNCTION, TakeBody);
    Set(CURLOPT_WRITEDATA, this);
    if (request.address.starts_with("http:")) Set(CURLOPT_PROXY, "");             // this machine needs none
    if (request.method == "POST" || request.method == "PUT") {
        // The size is given because a body may contain zero bytes. POSTFIELDS also makes this a
        // POST; the custom method below only changes the word that is sent, as for PUT.
        Set(CURLOPT_POSTFIELDSIZE, long(request.body.size()));
        Set(CURLOPT_POSTFIELDS, request.body.c_str());
    }
    // Otherwise curl would wait for the body whose length the answer to a HEAD may announce.
    if (request.method == "HEAD") Set(CURLOPT_NOBODY, 1L);
    Set(CURLOPT_CUSTOMREQUEST, request.method.c_str());
    if (request.method != "GET") Set(CURLOPT_FRESH_CONNECT, 1L);                  // one that has just been closed would make it go twice
    // A name with nothing after its colon takes out the header that curl would add by itself.
    for (const char* own : {"Accept:", "Expect:", "Content-Type:"}) AddHeader(own);      // not the library's
    for (auto& [name, value] : request.headers) AddHeader(name + ": " + value);
    Set(CURLOPT_HTTPHEADER, headers.get());
}

// Why a request may not leave; empty: it may.
static std::string Refusal(const Http::Request& request) {
    std::unique_ptr<CURLU, FreedBy<curl_url_cleanup>> url(curl_url());
    char *scheme = nullptr, *host = nullptr;
    curl_url_set(url.get(), CURLUPART_URL, request.address.c_str(), CURLU_PATH_AS_IS);
    curl_url_get(url.get(), CURLUPART_SCHEME, &scheme, 0);
    curl_url_get(url.get(), CURLUPART_HOST, &host, 0);
    std::string spoken = scheme ? scheme : "", with = host ? host : "";
    curl_free(scheme);
    curl_free(host);
    bool here = with == "127.0.0.1" || with == "localhost" || with == "[::1]";
    if (spoken != "https" && !(spoken == "http" && here)) return "only https is safe";
    // A line break in a value would begin another header. The argument is unsigned so that UTF-8
    // bytes above 127 don't count as negative and so as control characters.
    auto isControl = [](unsigned char c) { return c < ' ' || c == 127; };
    for (auto& [name, value] : request.headers)
        if (std::ranges::any_of(name + value, isControl)) return "a header has a line break or the like";
    return "";
}

void Http::Send(Request request, Done done) {
    if (request.service.empty()) request.service = HostOf(request.address);
    auto transfer = std::make_shared<Transfer>(Transfer{std::move(request), std::move(done)});
    transfer->answer.problem = Refusal(transfer->request);
    // Even a refusal goes through the loop, so done is never called from within Send.
    if (!transfer->answer.problem.empty()) return loop.Post([transfer] { transfer->done(transfer->answer); });
    // The thread starts last, as Work uses multi at once. The cookie share gets no lock functions,
    // so handles that use it must stay on one thread while it runs.
    if (!multi) {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi = curl_multi_init();
        cookies = curl_share_init();
        curl_share_setopt(cookies, CURLSHOPT_SHARE, CURL_LOCK_DATA_COOKIE);
        thread = std::jthread([this](const std::stop_token& stop) { Work(stop); });
    }
    std::lock_guard lock(mutex);
    fresh.push_back(std::move(transfer));
    // Ends the poll in Work, which might otherwise sleep on for up to a minute.
    curl_multi_wakeup(multi);
}

Http::~Http() {
    if (!multi) return;
    // The stop is requested before the wake-up, so the loop sees it when its poll returns. After
    // the join this thread may touch running; the callbacks of what is left there are not called.
    thread.request_stop();
    curl_multi_wakeup(multi);
    thread.join();
    for (auto& transfer : running) {
        curl_multi_remove_handle(multi, transfer->curl.get());
        transfer->Set(CURLOPT_QUICK_EXIT, 1L);                                    // don't wait for a silent name server
    }
    // Frees the easy handles before the multi handle and the share, which can't be cleaned up
    // while a handle still uses it.
    running.clear();
    curl_multi_cleanup(multi);
    curl_share_cleanup(cookies);
}

void Http::Work(const std::stop_token& stop) {
    constexpr int idle = 60'000;
    while (!stop.stop_requested()) {
        int left = 0;
        curl_multi_perform(multi, &left);
        while (CURLMsg* message = curl_multi_info_read(multi, &left)) Finish(message->easy_handle, message->data.result);
        // Comes after Finish, so a place that has just become free is filled in the same round.
        Begin();
        curl_multi_poll(multi, nullptr, 0, idle, nullptr);
    }
}

bool Http::IsFree(const std::string& service) const {
    constexpr int most = 8;
    return std::ranges::count(running, service, [](auto& transfer) { return transfer->request.service; }) < most;
}

void Http::Begin() {
    {
        // Held only for the move, so Send never waits while handles are being set up.
        std::lock_guard lock(mutex);
        std::ranges::move(fresh, std::back_inserter(waiting));
        fresh.clear();
    }
    for (auto next = waiting.begin(); next != waiting.end();) {
        // A full service is passed over, not waited for. Its ninth request stays in waiting, in
        // order, until one of the eight has finished.
        if (!IsFree((*next)->request.service)) {
            ++next;
            continue;
        }
        (*next)->Prepare();
        // The empty file name switches curl's cookie handling on without reading a file.
        if ((*next)->request.hasCookies) {
            (*next)->Set(CURLOPT_SHARE, cookies);
            (*next)->Set(CURLOPT_COOKIEFILE, "");
        }
        curl_multi_add_handle(multi, (*next)->curl.get());
        running.push_back(std::move(*next));
        next = waiting.erase(next);
    }
}

void Http::Finish(void* handle, int result) {
    auto place = std::ranges::find(running, handle, [](auto& transfer) { return transfer->curl.get(); });
    std::shared_ptr<Transfer> transfer = std::move(*place);
    running.erase(place);
    Answer& answer = transfer->answer;
    // A 404 is a whole answer too: it arrives with its status and no problem. After a failure,
    // headers and body that came in part are dropped.
    if (result == CURLE_OK) {
        long status = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        answer.status = int(status);
    } else {
        answer = {.problem = transfer->received > transfer->request.largest ? "the answer is too long"
                                                                            : curl_easy_strerror(CURLcode(result))};
    }
    curl_multi_remove_handle(multi, handle);
    // Freed here because the handle may use the cookie share, which belongs to this thread. The
    // multi handle must have let go of it before.
    transfer->curl.reset();
    loop.Post([transfer = std::move(transfer)] { transfer->done(transfer->answer); });
}

std::string Http::Escaped(std::string_view text) {
    static constexpr std::string_view plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
    std::string escaped;
    // Works byte by byte: a space becomes "%20", "é" in UTF-8 "%C3%A9". A slash is escaped too, so
    // pass the parts of a path one at a time.
    for (char c : text) escaped += plain.find(c) != plain.npos ? std::string(1, c) : fmt::format("%{:02X}", static_cast<unsigned char>(c));
    return escaped;
}

std::string Http::Unescaped(const std::string& text) {
    int size = 0;
    std::unique_ptr<char, FreedBy<curl_free>> plain(curl_easy_unescape(nullptr, text.c_str(), int(text.size()), &size));
    return plain ? std::string(plain.get(), size_t(size)) : "";
}

std::string Http::HostOf(const std::string& address) {
    return address.substr(0, address.find('/', std::string_view("https://").size()));
}

std::string Http::Resolved(const std::string& address, const std::string& link) {
    std::unique_ptr<CURLU, FreedBy<curl_url_cleanup>> url(curl_url());
    char* resolved = nullptr;
    curl_url_set(url.get(), CURLUPART_URL, address.c_str(), 0);
    if (curl_url_set(url.get(), CURLUPART_URL, link.c_str(), 0) == CURLUE_OK) curl_url_get(url.get(), CURLUPART_URL, &resolved, 0);
    std::unique_ptr<char, FreedBy<curl_free>> text(resolved);
    return text ? text.get() : "";
}

std::string Http::Header(const Answer& answer, std::string_view name) {
    // The name must be in lower case, as TakeHeader stores them so. Of several with the same name
    // the first counts.
    auto found = std::ranges::find(answer.headers, name, &std::pair<std::string, std::string>::first);
    return found == answer.headers.end() ? "" : found->second;
}

std::string Http::Text(const Answer& answer) {
    std::string type = Header(answer, "content-type"), charset;
    std::ranges::transform(type, type.begin(), [](unsigned char c) { return char(std::tolower(c)); });
    // Without a semicolon behind it, find gives npos and the length reaches past the end, so
    // substr takes the rest. If the header names no charset, a byte order mark decides.
    if (size_t at = type.find("charset="); at != type.npos) charset = type.substr(at + 8, type.find(';', at) - at - 8);
    else if (answer.body.starts_with("\xff\xfe") || answer.body.starts_with("\xfe\xff")) charset = "utf-16";
    std::erase(charset, '"');
    if (charset.empty() || charset == "utf-8") return answer.body;
    gsize size = 0;
    char* text = g_convert(answer.body.data(), gssize(answer.body.size()), "UTF-8", charset.c_str(), nullptr, &size, nullptr);
    std::unique_ptr<char, FreedBy<g_free>> owner(text);
    // Conversion fails for an unknown charset or broken text; the body is then returned as it
    // came.
    return text ? std::string(text, size) : answer.body;
}
