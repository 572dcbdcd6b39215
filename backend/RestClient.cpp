/*
 * Sends requests to one configured address and hands back either the raw answer or a typed one.
 * Call builds on Ask: it waits for the answer, then fills an ApiResponse with data, or with an
 * error text when the status or the body is no good. Ask puts the headers together and, if the
 * options allow it, follows redirects by changing the same request and sending it again.
 */
#include "backend/RestClient.h"

RestClient::Body RestClient::InJson(const Json& value) {
    return {value.dump(-1, ' ', false, Json::error_handler_t::replace), "application/json; charset=utf-8"};
}

RestClient::Body RestClient::InForm(const std::map<std::string, std::string>& fields) {
    Body form{"", "application/x-www-form-urlencoded"};
    for (auto& [name, value] : fields) form.text += (form.text.empty() ? "" : "&") + Http::Escaped(name) + '=' + Http::Escaped(value);
    return form;
}

// "404 NotFound [E1]: not found"
static std::string Complaint(int status, const std::string& answer) {
    static const std::map<int, std::string> names = {
        {302, "Found"}, {400, "BadRequest"}, {401, "Unauthorized"}, {403, "Forbidden"}, {404, "NotFound"}, {409, "Conflict"},
        {429, "TooManyRequests"}, {500, "InternalServerError"}, {502, "BadGateway"}, {503, "ServiceUnavailable"}};
    auto name = names.find(status);
    // A status without a name stands twice: 418 gives "418 418".
    std::string complaint = fmt::format("{} {}", status, name == names.end() ? std::to_string(status) : name->second);
    // Parsed without exceptions: what isn't Json gives no object, so both texts are empty and the
    // raw answer is shown.
    Json told = Json::parse(answer, nullptr, false);
    auto text = [&](const char* key) { return told.is_object() ? TextOf(told.value(key, Json())) : ""; };
    if (!text("errorCode").empty()) return fmt::format("{} [{}]: {}", complaint, text("errorCode"), text("message"));
    if (!text("message").empty()) return complaint + ": " + text("message");
    return Trimmed(answer).empty() ? complaint : complaint + ": " + answer;
}

// An empty answer is the type's empty value: false, an empty list or null. A literal null in the
// answer is an error instead.
static Json ReadAnswer(const std::string& type, const std::string& answer) {
    if (answer.empty()) return type == "bool" ? Json(false) : type[0] == '[' ? Json::array() : Json();
    Json read = Json::parse(answer);
    if (read.is_null()) throw std::runtime_error("Failed to deserialize response of type " + type);
    return ReadModel("Others", type, read);
}

// The arguments come by value because a coroutine may go on after its caller's own are gone.
Result<ApiResponse> RestClient::Call(std::string method, std::string path, std::string type, Body body) {
    Http::Answer answer = co_await Ask(method, path, body);
    ApiResponse response{answer.status, nullptr, answer.problem, answer.headers, answer.body};
    // Status 0 means that no Http status came, so the problem stays as the error text. The body is
    // read just when there is no error text by then.
    if (answer.status && answer.status / 100 != 2) response.errorText = Complaint(answer.status, answer.body);
    try {
        if (response.errorText.empty()) response.data = ReadAnswer(type, answer.body);
    } catch (const std::exception& error) {
        response.errorText = error.what();
    }
    co_return response;
}

// Where an answer leads; empty: nowhere, or to where nobody should follow.
static std::string Target(const Http::Request& request, const Http::Answer& answer) {
    std::string location = Http::Header(answer, "location");
    if (answer.status / 100 != 3 || location.empty()) return "";
    std::string target = Http::Resolved(request.address, location);
    bool isDowngrade = request.address.starts_with("https:") && !target.starts_with("https:");
    return isDowngrade ? "" : target;
}

Result<Http::Answer> RestClient::Ask(std::string method, std::string path, Body body) {
    Http::Request request{.address = options.address + path, .method = method, .body = body.text, .service = options.address};
    if (!options.token.empty()) request.headers.emplace_back("Authorization", "Bearer " + options.token);
    if (!options.gameId.empty()) request.headers.emplace_back("X-GAME-ID", options.gameId);
    if (!body.type.empty()) request.headers.emplace_back("Content-Type", body.type);
    // With 10 left, up to eleven requests go out, and the last answer is returned even if it
    // redirects again. When redirects aren't followed, left is 0 and the first answer is returned.
    for (int left = options.followsRedirects ? 10 : 0;; left--) {
        Result<Http::Answer> answered;
        http.Send(request, [answered](const Http::Answer& answer) { answered.Give(answer); });
        Http::Answer answer = co_await answered;
        std::string target = Target(request, answer);
        if (left == 0 || target.empty()) co_return answer;
        // Hosts are compared before the address is replaced. 307 and 308 repeat method and body;
        // 301 to 303 go on as a GET without body or Content-Type.
        bool goesAway = Http::HostOf(target) != Http::HostOf(request.address), isSameOrder = answer.status >= 307;
        if (!isSameOrder) request.method = "GET";
        if (!isSameOrder) request.body.clear();
        // Once dropped for another host, the token isn't put back, even if a later redirect leads
        // home.
        std::erase_if(request.headers, [&](auto& header) {
            return header.first == "Authorization" ? goesAway : header.first == "Content-Type" && !isSameOrder;
        });
        request.address = target;
    }
}
