/*
 * Turns an operation's description and a Json object of arguments into a complete Http::Request,
 * and the text of an answer back into a Json value. MakeRequest has a RequestMaker fill in path,
 * query and body, then adds the headers and, last, what the operation's proof asks of the caller.
 * ReadResult goes the other way once the answer is there. No state is kept between calls, and a
 * missing argument or an unreadable answer leaves as an exception.
 */
#include "backend/Request.h"

#include "backend/Tokens.h"
#include "engine/base/Random.h"

static constexpr int patience = 100;             // seconds
static constexpr size_t largest = 64 << 20;      // bytes of an answer

// "grant_type" is the argument "grantType".
static std::string ArgumentName(std::string_view name) {
    std::string camel;
    for (size_t i = 0; i < name.size(); i++) {
        bool joint = name[i] == '_' || name[i] == '-';
        camel += joint ? char(std::toupper(static_cast<unsigned char>(name[++i]))) : name[i];
    }
    return camel;
}

// Names the body in the complaint about a missing one: "[Score]" loses its brackets and becomes
// "score".
static std::string BodyName(std::string_view type) {
    if (type == "{any}") return "requestBody";
    std::string name(type.substr(type.starts_with('[')));
    if (name.ends_with(']')) name.pop_back();
    name[0] = char(std::tolower(static_cast<unsigned char>(name[0])));
    return name;
}

// Strings go bare, since dump() would put them in quotes, and a list becomes its elements joined
// by commas: [1, "a"] gives 1,a.
static std::string ToText(const Json& value) {
    if (value.is_string()) return value.get<std::string>();
    if (!value.is_array()) return value.dump();
    std::string joined;
    for (const Json& each : value) joined += (joined.empty() ? "" : ",") + ToText(each);
    return joined;
}

// Holds references only, so the operation and the arguments must outlive it, and what Body returns
// lives in the arguments.
class RequestMaker {
public:
    RequestMaker(const Operation& operation, const Json& arguments) : operation(operation), arguments(arguments) {}

    // From its end: of a period and a region that are both missing, callers are told of the period.
    std::string Path() const {
        std::string made(operation.path.substr(0, operation.path.find('?')));
        for (size_t open = made.rfind('{'); open != made.npos; open = made.rfind('{')) {
            size_t close = made.find('}', open);
            const Json& argument = Needed(made.substr(open + 1, close - open - 1));
            std::string value = ToText(argument);
            // An empty string would leave a hole in the path, and "." or ".." would be read as a
            // step within it. An empty list may pass as empty text.
            bool isNone = value.empty() && !argument.is_array();
            if (isNone || value == "." || value == "..") throw std::runtime_error("a path can't hold \"" + value + '"');
            made.replace(open, close - open + 1, Http::Escaped(value));
        }
        return made;
    }

    // The names stand behind the '?' of the operation's path, optional ones in brackets. From
    // "/x?a&[b]" with a = 1 and no b comes "?a=1"; without a it throws.
    std::string Query() const {
        std::string made;
        size_t begin = operation.path.find('?');
        while (begin != operation.path.npos) {
            // ++begin steps over the '?' or the '&'. At the last name end is npos, so substr takes
            // the rest and the loop ends.
            size_t end = operation.path.find('&', ++begin);
            std::string_view name = operation.path.substr(begin, end - begin);
            bool optional = name.starts_with('[');
            if (optional) name = name.substr(1, name.size() - 2);
            if (!optional || Find(name)) made += (made.empty() ? '?' : '&') + std::string(name) + '=' + Http::Escaped(ToText(Needed(name)));
            begin = end;
        }
        return made;
    }

    const Json& Body() const { return Find("body") ? *Find("body") : Missing(BodyName(operation.body)); }

private:
    // A null argument counts as absent, for required and optional ones alike.
    const Json* Find(std::string_view name) const {
        auto found = arguments.find(name);
        return found == arguments.end() || found->is_null() ? nullptr : &*found;
    }
    const Json& Needed(std::string_view name) const { return Find(name) ? *Find(name) : Missing(ArgumentName(name)); }
    // It never returns. The type lets it stand in a conditional beside *Find(name) without a copy
    // being made.
    [[noreturn]] const Json& Missing(const std::string& name) const {
        throw std::runtime_error(fmt::format("Missing required parameter '{}' when calling {}->{}", name, operation.api->name, operation.name));
    }

    const Operation& operation;
    const Json& arguments;
};

// An empty secret sends no header, so a player without a token still goes with the game's id
// alone. A blank build key is refused instead.
static void AddProof(Http::Headers& headers, Proof proof, const Caller& caller) {
    auto add = [&](const char* name, const std::string& kind, const std::string& secret) {
        if (!secret.empty()) headers.emplace_back(name, kind + secret);
    };
    if (proof == Proof::Game || proof == Proof::Player) add("X-GAME-ID", "", caller.gameId);
    if (proof == Proof::Player) add("Authorization", "Bearer ", caller.token);
    if (proof == Proof::BuildKey && Trimmed(caller.buildKey).empty())
        throw std::runtime_error("A build key is required for the Game Settings API.");
    if (proof == Proof::BuildKey) add("X-BUILD-KEY", "", Trimmed(caller.buildKey));
    bool known = !caller.user.empty() || !caller.password.empty();
    if (proof == Proof::Password && known) add("Authorization", "Basic ", Base64(caller.user + ':' + caller.password));
}

// A name that can't stand between quotes goes as an encoded word.
static std::string Quoted(const std::string& name) {
    // Both bounds matter: bytes beyond ASCII are negative where char is signed and above '~' where
    // it isn't.
    bool isPlain = std::ranges::all_of(name, [](char c) { return c >= ' ' && c <= '~' && c != '"' && c != '\\'; });
    return '"' + (isPlain ? name : "=?utf-8?B?" + Base64(name) + "?=") + '"';
}

// The one file that is ever sent goes as a form.
static void AttachFile(Http::Request& request, const Json& file) {
    std::string boundary = "---------" + MakeId();
    // The last part of the path is enough; the folders of this machine aren't sent.
    std::string name = std::filesystem::path(file.at("name").get<std::string>()).filename().string();
    request.headers.emplace_back("Content-Type", "multipart/form-data; boundary=\"" + boundary + '"');
    request.body = fmt::format("--{0}\r\nContent-Type: application/octet-stream\r\n"
                               "Content-Disposition: form-data; name=file; filename={1}; filename*=utf-8''{2}\r\n\r\n{3}\r\n--{0}--\r\n",
                               boundary, Quoted(name), Http::Escaped(name), file.at("content").get<std::string>());
}

Http::Request MakeRequest(const std::string& address, const Operation& operation, const Json& arguments, const Caller& caller) {
    const Server& server = operation.api->server;
    RequestMaker maker(operation, arguments);
    Http::Request request{.address = address + std::string(server.path) + maker.Path() + maker.Query(),
                          .method = std::string(operation.method), .seconds = patience, .largest = largest,
                          .service = std::string(operation.api->name), .hasCookies = true};
    if (operation.body == "file") {
        AttachFile(request, maker.Body());
    } else if (!operation.body.empty()) {
        request.headers.emplace_back("Content-Type", "application/json; charset=utf-8");
        // Bytes that aren't UTF-8 become replacement characters, where dump() would throw by
        // default.
        request.body = WriteModel(std::string(server.name), std::string(operation.body), maker.Body())
                           .dump(-1, ' ', false, Json::error_handler_t::replace);
    }
    request.headers.emplace_back("Accept", "application/json");
    request.headers.emplace_back("User-Agent", server.escapesAgent ? "OpenAPI-Generator%2F1.0.0%2Fcpp" : "OpenAPI-Generator/1.0.0/cpp");
    AddProof(request.headers, operation.api->proof, caller);
    return request;
}

static Json ParseAnswer(const std::string& text) {
    constexpr int deepest = 64;
    // Called for each value while it's being read, so an answer that goes too deep is given up
    // midway.
    return Json::parse(text, [](int depth, Json::parse_event_t, Json&) {
        if (depth > deepest) throw std::runtime_error("too many levels");
        return true;
    });
}

Json ReadResult(const Operation& operation, const std::string& answer) {
    std::string type(operation.result);
    if (type.empty()) return nullptr;
    // A text may come bare or as a Json string: abc and "abc" both give abc, while "a" b isn't
    // valid Json and stays as it is.
    if (type == "text") return answer.starts_with('"') && Json::accept(answer) ? Json::parse(answer) : Json(answer);
    Json read = Trimmed(answer).empty() ? Json() : ParseAnswer(answer);
    return read.is_null() ? read : ReadModel(std::string(operation.api->server.name), type, read);
}
