#pragma once
#include "engine/base/MainLoop.h"

#include <memory>
#include <string>
#include <thread>

// Asks servers, all of them on one thread. It speaks https, and plain http only with this machine; it follows no
// redirect and sends nothing twice. The answer comes through the main loop, exactly once, unless the game closes first.
class Http {
public:
    using Headers = std::vector<std::pair<std::string, std::string>>;

    struct Request {
        std::string address;
        std::string method = "GET";
        Headers headers = {};
        std::string body = {};
        int seconds = 30;                        // from when it is sent until the whole answer must be here
        bool isLong = false;                     // it may need any time, but not fall silent for so many seconds
        size_t largest = 1 << 20;                // bytes that it may have
        std::string service = {};                // a few at a time go to each, so one that hangs holds up no other
        bool hasCookies = false;                 // its server's are kept for this run, and sent back
    };
    struct Answer {
        int status = 0;                          // 0: no whole answer came
        Headers headers = {};                    // their names in lower case
        std::string body = {};
        std::string problem = {};                // why none came; tells nothing of the address
    };
    using Done = std::function<void(const Answer&)>;

    explicit Http(MainLoop& loop) : loop(loop) {}
    ~Http();
    Http(const Http&) = delete;

    void Send(Request request, Done done);

    static std::string Escaped(std::string_view text);           // for a path or a query
    static std::string Unescaped(const std::string& text);
    static std::string HostOf(const std::string& address);       // "https://example.com:8080"
    static std::string Resolved(const std::string& address, const std::string& link);    // where it leads from there
    static std::string Header(const Answer& answer, std::string_view name);              // empty: it has none
    static std::string Text(const Answer& answer);               // its body in UTF-8, whatever its server writes

private:
    struct Transfer;
    using Transfers = std::vector<std::shared_ptr<Transfer>>;

    void Work(const std::stop_token& stop);
    void Begin();
    void Finish(void* handle, int result);
    bool IsFree(const std::string& service) const;

    MainLoop& loop;
    void *multi = nullptr, *cookies = nullptr;   // made with the first request
    std::mutex mutex;
    Transfers fresh;                             // for the thread
    Transfers waiting, running;                  // the thread's own
    std::jthread thread;
};
