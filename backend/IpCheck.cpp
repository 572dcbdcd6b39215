/*
 * Asks a web service what kind of network an address belongs to and remembers complete answers for
 * a while. Check finds the address, through PublicAddress if none was given, and looks into known
 * before it turns to Ask. Ask reads the answer and lets Judge choose one word for the network.
 * Failures come back in error, with isComplete false.
 */
#include "backend/IpCheck.h"

#include <arpa/inet.h>

static bool IsAddress(const std::string& text) {
    // in6_addr has 16 bytes, so it holds the 4 of an IPv4 address as well.
    in6_addr parsed;
    return inet_pton(AF_INET, text.c_str(), &parsed) == 1 || inet_pton(AF_INET6, text.c_str(), &parsed) == 1;
}

static bool IsSame(std::string_view word, std::string_view other) {
    return std::ranges::equal(word, other, [](unsigned char a, unsigned char b) { return std::tolower(a) == std::tolower(b); });
}

// The first that holds.
static std::string Judge(const Json& detections, const std::string& networkType) {
    static constexpr std::pair<const char*, const char*> signs[] = {
        {"proxy", "Proxy"}, {"vpn", "Vpn"}, {"tor", "Tor"}, {"hosting", "Hosting"}, {"scraper", "Scraper"},
        {"compromised", "Compromised"}, {"anonymous", "Anonymous"}};
    // Their order ranks them: with both vpn and hosting set the type is "Vpn". A sign that is set
    // outweighs the network's own type.
    for (auto& [sign, type] : signs)
        if (detections.is_object() && detections[sign] == true) return type;
    for (const char* type : {"Residential", "Business", "Wireless"})
        if (IsSame(networkType, type)) return type;
    return "Unknown";
}

Result<IpKind> IpCheck::Check(std::string address) {
    address = Trimmed(address);
    if (address.empty()) {
        address = co_await PublicAddress();
        if (address.empty()) co_return IpKind{.address = "", .error = "The device's public IP address could not be resolved."};
    }
    if (!IsAddress(address)) co_return IpKind{.address = address, .error = '\'' + address + "' is not a valid IP address."};
    auto found = known.find(address);
    // An entry holds while its end lies ahead: one made at minute 0 with a validity of 60 is asked
    // for again from minute 60. An outdated one stays in the map until a complete answer
    // overwrites it.
    if (found != known.end() && found->second.first > clock.Now()) co_return found->second.second;
    IpKind kind = co_await Ask(address);
    if (kind.isComplete) known[address] = {clock.Now() + validity, kind};
    else LogWarning("IP check for {} was not answered: {}", address, kind.error);
    co_return kind;
}

// The answer's own word counts, whatever its status.
Result<IpKind> IpCheck::Ask(std::string address) {
    std::string path = "/v3/" + Http::Escaped(address) + "?short=1" + (key.empty() ? "" : "&key=" + Http::Escaped(key));
    Http::Answer answer = co_await client.Ask("GET", path);
    IpKind kind{.address = address, .error = answer.problem};
    if (!kind.error.empty()) co_return kind;
    try {
        const Json read = ReadModel("Others", "IpAnswer", Json::parse(answer.body));
        std::string status = TextOf(read["status"]), message = TextOf(read["message"]);
        if (!IsSame(status, "ok") && !IsSame(status, "warning")) {
            kind.error = message.empty() ? fmt::format("The service answered {} with status '{}'.", answer.status, status) : message;
            co_return kind;
        }
        if (!message.empty()) LogWarning("IP check warning while checking {}: {}", address, message);
        // ReadModel puts in all members of the model, null or zero where the answer had none, so
        // they can be looked up in a const Json.
        const Json &network = read["network"], &detections = read["detections"], &location = read["location"];
        if (network.is_object()) kind.provider = TextOf(network["provider"]);
        if (network.is_object()) kind.networkType = TextOf(network["type"]);
        if (location.is_object()) kind.countryCode = TextOf(location["country_code"]);
        // Without detections the answer still counts as complete, with a risk of 50 instead of the
        // 100 of an unanswered check.
        kind.risk = detections.is_object() ? detections["risk"].get<int>() : 50;
        kind.confidence = detections.is_object() ? detections["confidence"].get<int>() : 0;
        kind.type = Judge(detections, kind.networkType);
        kind.isComplete = true;
    } catch (const std::exception&) {
        kind.error = fmt::format("The service answered {} with no readable body.", answer.status);
    }
    co_return kind;
}

// The service sends whoever names no address on to her own.
Result<std::string> IpCheck::PublicAddress() {
    Http::Answer answer = co_await client.Ask("GET", "/v3/");
    std::string location = Http::Header(answer, "location");
    // From "/v3/ADDRESS?short=1" the query goes first, then all up to the last slash. Without a
    // slash nothing is cut in front, since npos + 1 is 0. Unescaping comes last, so an escaped '/'
    // or '?' can't shift the cuts.
    std::string path = location.substr(0, location.find('?')), address = Http::Unescaped(path.substr(path.rfind('/') + 1));
    if (IsAddress(address)) co_return address;
    LogWarning("Public IP lookup was not redirected to an address: {} {}", answer.status, answer.problem);
    co_return "";
}
