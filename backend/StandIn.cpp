/*
 * Runs an Http server on this machine that plays the backend, with players kept in players.json
 * and reports in reports.txt. A request first meets Misbehave, which notes it and may delay it or
 * answer it as ordered. Otherwise the route set up by Offer calls a method of Office and turns its
 * Json, or the Refused it throws, into the response. Obey, Heard and SetTokenLife reach the same
 * state from outside, so one mutex guards it all.
 */
#include "backend/StandIn.h"

#include "backend/Models.h"
#include "backend/Tokens.h"
#include "engine/base/Files.h"
#include "engine/base/Random.h"

#include <condition_variable>
#include <fmt/format.h>
#include <fstream>
#include <httplib.h>
#include <thread>

using httplib::Request;
using httplib::Response;

// Thrown by a call to end it with this status; Offer catches it.
struct Refused {
    int status;
};

// The server's threads and the owner's share players, orders, heard, tokenLife and closes, which
// are used under the mutex. The calls don't lock it themselves: Offer holds it around them, and
// locking it again would hang.
struct StandIn::Office {
    using Call = Json (Office::*)(const Request&);

    Office(const std::filesystem::path& folder, int wantedPort);
    ~Office();

    void Offer(const std::string& method, const std::string& path, Call call);
    std::string OrderFor(const Request& request) const;
    bool Misbehave(const Request& request, Response& response);
    // Writes all players anew, so a call that changes one must come here before it answers, or the
    // change is lost with the process.
    void Store() const { ReplaceFile(folder / "players.json", players.dump(1)); }

    Json& PlayerOf(const Request& request);
    Json Tokens(const std::string& id, Json& player) const;
    Json Welcome(const std::string& id, const char* result);

    Json Register(const Request&);
    Json Refresh(const Request&);
    Json IsLinked(const Request&);
    Json Link(const Request&);
    Json ReadWallet(const Request&);
    Json WriteWallet(const Request&);
    Json Profile(const Request&);
    Json Tag(const Request&);
    Json BeginSession(const Request&);
    Json Note(const Request&);
    Json Pair(const Request&);
    Json Pairing(const Request&);
    Json TakeLogs(const Request&);
    Json TakeValues(const Request&);
    Json OfferExists(const Request&);
    Json Claims(const Request&);
    Json OfferId(const Request&);
    Json IpKind(const Request&);
    Json Configs(const Request&);
    Json TakeEvent(const Request&);

    const std::filesystem::path folder;
    Json players = Json::object();               // by id
    std::map<std::string, std::string> orders;   // by the beginning of the path
    std::vector<std::string> heard;
    // Seconds, for access tokens; refresh tokens have a fixed life.
    int tokenLife = 3600;
    std::mutex mutex;
    // Wakes the requests that are being kept waiting when the office closes.
    std::condition_variable closing;
    bool closes = false;
    httplib::Server server;
    int port;
    std::thread thread;
};

StandIn::Office::Office(const std::filesystem::path& folder, int wantedPort) : folder(folder) {
    // Players of an earlier run are taken up again, with their seals, so tokens handed out then
    // still work until they expire.
    if (std::filesystem::exists(folder / "players.json")) players = Json::parse(ReadFile(folder / "players.json"));
    if (!std::filesystem::exists(folder / "reports.txt")) ReplaceFile(folder / "reports.txt", "");
    Offer("POST", "/v1/users", &Office::Register);
    Offer("POST", "/v1/users/without-ad-ids", &Office::Register);
    Offer("POST", "/token/refresh", &Office::Refresh);
    Offer("POST", "/v1/social/is-linked", &Office::IsLinked);
    Offer("POST", "/v1/social/link-user", &Office::Link);
    Offer("GET", "/v1/wallet/([^/]+)", &Office::ReadWallet);
    Offer("PUT", "/v1/wallet", &Office::WriteWallet);
    Offer("GET", "/v1/profiles", &Office::Profile);
    Offer("GET", "/v1/user-tags", &Office::Tag);
    Offer("POST", "/v1/eventlog/session", &Office::BeginSession);
    Offer("POST", "/v1/eventlog/session/without-ad-ids", &Office::BeginSession);
    Offer("POST", "/v1/eventlog/index/([^/]+)", &Office::Note);
    Offer("POST", "/v2/progress", &Office::Note);
    Offer("POST", "/v2/progress/without-ad-ids", &Office::Note);
    Offer("GET", "/v1/qa/pairing", &Office::Pairing);
    Offer("POST", "/v1/qa/pairing", &Office::Pair);
    Offer("POST", "/v1/qa/logs", &Office::TakeLogs);
    Offer("POST", "/v1/qa/remote-config", &Office::TakeValues);
    Offer("GET", "/offer-specs/partner-offer-spec-exist/([^/]+)", &Office::OfferExists);
    Offer("GET", "/offer-claims/summary/.+", &Office::Claims);
    Offer("GET", "/offers/by-app-and-device-id", &Office::OfferId);
    Offer("GET", "/v3/([^/]+)", &Office::IpKind);
    Offer("GET", "/v1/mediation-configs", &Office::Configs);
    Offer("POST", "/v1/events/([^/]+)", &Office::TakeEvent);
    // The pattern above wants at least one character behind "/v3/", so the bare path ends up here.
    // It passes Misbehave like the others but not Offer.
    server.Get("/v3/", [](const Request&, Response& response) { response.set_redirect("/v3/203.0.113.7?from=here"); });
    const std::filesystem::path promoted = folder / "cross/android/games.txt";    // and in "cross/video" their films
    // Written just when it's missing, so a folder prepared beforehand keeps its own list.
    if (!std::filesystem::exists(promoted)) ReplaceFile(promoted, "2\nPelmora\npelmora\npelmora.mp4\nHalvesk\nhalvesk\nhalvesk.mp4\n");
    // Mounting fails for a folder that doesn't exist, so this comes after the file was put into
    // it.
    server.set_mount_point("/cross", (folder / "cross").string());
    server.set_pre_routing_handler([this](const Request& request, Response& response) {
        return Misbehave(request, response) ? httplib::Server::HandlerResponse::Handled : httplib::Server::HandlerResponse::Unhandled;
    });
    server.new_task_queue = [] { return new httplib::ThreadPool(32); };           // the silent ones keep theirs
    // Port 0 means any free one. Binding happens here rather than in the thread, so the port is
    // known, and a taken one reported, before the constructor ends.
    port = wantedPort ? server.bind_to_port("127.0.0.1", wantedPort) ? wantedPort : -1 : server.bind_to_any_port("127.0.0.1");
    if (port < 0) throw std::runtime_error(fmt::format("port {} is taken", wantedPort));
    // Last, when the routes are in place and nothing more can throw: destroying a thread that is
    // still joinable would end the program.
    thread = std::thread([this] { server.listen_after_bind(); });
}

// The waiting requests are released first, because the server's thread ends only after its workers
// do, and a silent one could hold its worker for an hour.
StandIn::Office::~Office() {
    {
        // Set under the lock, so a request can't check closes, miss the notification and then fall
        // asleep.
        std::lock_guard lock(mutex);
        closes = true;
    }
    closing.notify_all();
    while (!server.is_running()) std::this_thread::yield();                       // it can't stop before it runs
    server.stop();
    thread.join();
}

void StandIn::Office::Offer(const std::string& method, const std::string& path, Call call) {
    auto answer = [this, call](const Request& request, Response& response) {
        // Held for the whole call, so calls run one at a time and see the players unchanged by
        // others.
        std::lock_guard lock(mutex);
        const std::string order = OrderFor(request);
        try {
            // As if the request had arrived twice; the second result is the one sent. A new device
            // is then created and answered with "EXISTING".
            if (order == "twice") (this->*call)(request);
            Json result = (this->*call)(request);
            // A session's id goes out as bare text, without the quotes that dump() would add.
            bool isPlain = request.path.starts_with("/v1/eventlog/session");
            response.set_content(isPlain ? result.get<std::string>() : result.dump(), "application/json");
        } catch (const Refused& refused) {
            response.status = refused.status;
            response.set_content(R"({"message": "no"})", "application/json");
            // With the order "unknown {}" what isn't found is answered with 200 and {} instead of
            // 404. Other refusals stay as they are.
            if (refused.status == 404 && order.starts_with("unknown")) {
                response.status = 200;
                response.body = order.substr(order.find(' ') + 1);
            }
        } catch (const Json::exception&) {
            // A body that isn't Json, or has the wrong types in it, is the sender's mistake.
            response.status = 400;
        }
        // The call has had its effect by now; just the answer's text is lost.
        if (order == "brief") response.body.clear();
    };
    if (method == "GET") server.Get(path, answer);
    else if (method == "PUT") server.Put(path, answer);
    else server.Post(path, answer);
}

// Needs the lock. A key may begin with the method, without a space, as in "GET/v1/wallet". Such
// keys sort behind those that begin with '/', so they win over them at any length. Without a match
// the order is empty.
std::string StandIn::Office::OrderFor(const Request& request) const {
    std::string order;
    for (auto& [path, each] : orders)                                            // the longest has the last word
        if (request.path.starts_with(path) || (request.method + request.path).starts_with(path)) order = each;
    return order;
}

// True: it has been answered already, in the way that was ordered.
bool StandIn::Office::Misbehave(const Request& request, Response& response) {
    std::unique_lock lock(mutex);
    // Noted before the order is looked at, so requests that are delayed or refused are heard too.
    heard.push_back(request.method + ' ' + request.path);
    const std::string order = OrderFor(request);
    // These orders let the request through; Offer looks the order up again and carries out its
    // part.
    if (order.empty() || order == "well" || order == "brief" || order == "twice" || order.starts_with("unknown")) return false;
    bool isLate = order.starts_with("late");
    auto rest = std::chrono::duration<double>(isLate ? std::atof(order.c_str() + 4) : 3600);
    // Waiting gives the lock back, so other requests are served meanwhile. "late 0.5" waits half a
    // second and then goes on to the usual call; "silent" waits up to an hour.
    if (isLate || order == "silent") closing.wait_for(lock, rest, [this] { return closes; });
    if (isLate) return false;
    const std::string text = order.find(' ') == order.npos ? "" : order.substr(order.find(' ') + 1);
    // "503 {}" gives status 503 with the body {}. For a 3xx the text is the place to go: "302
    // /v1/x" leads to /v1/x, a lone "302" to /elsewhere.
    if (int status = std::atoi(order.c_str())) response.status = status;
    if (response.status / 100 == 3) response.set_header("Location", text.empty() ? "/elsewhere" : text);
    else response.set_content(text, "application/json");
    return true;
}

// Finds the player whose seal ends the bearer token, or refuses with 401. The reference leads into
// players, so a change through it is a change to the player, though not on disk until Store.
Json& StandIn::Office::PlayerOf(const Request& request) {
    std::string token = request.get_header_value("Authorization");
    for (Json& player : players) {
        bool isHers = token.starts_with("Bearer ") && token.ends_with('.' + player["seal"].get<std::string>());
        // The prefix has been checked first, so there are at least the seven characters of "Bearer
        // " to cut off.
        if (isHers && !IsExpired(std::string_view(token).substr(7), Clock().Now())) return player;
    }
    throw Refused{401};
}

// The two tokens end in different seals, so neither passes for the other: PlayerOf looks for
// "seal", Refresh for "refreshSeal". Nothing is stored, and older tokens stay good until they
// expire.
Json StandIn::Office::Tokens(const std::string& id, Json& player) const {
    WallTime now = Clock().Now();
    return {{"access_token", MakeToken(id, now + std::chrono::seconds(tokenLife), player["seal"].get<std::string>())},
            {"refresh_token", MakeToken(id, now + std::chrono::days(30), player["refreshSeal"].get<std::string>())}};
}

// The id must be that of a known player, since players[id] would add an empty one otherwise.
Json StandIn::Office::Welcome(const std::string& id, const char* result) {
    Json& player = players[id];
    return {{"result", result}, {"user", player["user"]}, {"token", Tokens(id, player)}};
}

Json StandIn::Office::Register(const Request& request) {
    Json device = Json::parse(request.body);
    if (TextOf(device["deviceId"]).empty()) throw Refused{400};
    // A device that is known gets its player back, so registering again makes no second account.
    for (auto& [id, player] : players.items())
        if (player["user"]["deviceId"] == device["deviceId"]) return Welcome(id, "EXISTING");
    std::string id = MakeId();
    // No player is ever removed, so the count gives each a new name: the first is "player1".
    Json user = {{"id", id}, {"username", "player" + std::to_string(players.size() + 1)}, {"deviceId", device["deviceId"]}};
    players[id] = {{"user", user}, {"seal", MakeId()}, {"refreshSeal", MakeId()}, {"wallet", Json::object()}};
    Store();
    return Welcome(id, "CREATED");
}

Json StandIn::Office::Refresh(const Request& request) {
    std::string token = request.get_param_value("refreshToken");
    for (auto& [id, player] : players.items())
        if (token.ends_with('.' + player["refreshSeal"].get<std::string>()) && !IsExpired(token, Clock().Now())) return Tokens(id, player);
    throw Refused{401};
}

// A sign-in is known by what the player's provider said of her.
static std::string SignInOf(const Request& request) {
    Json asked = Json::parse(request.body);
    return TextOf(asked["provider"]) + ' ' + TextOf(asked["token"]);
}

Json StandIn::Office::IsLinked(const Request& request) {
    // Called for its 401 alone; the player herself doesn't matter here.
    PlayerOf(request);
    std::string signIn = SignInOf(request);
    // A sign-in has at least the space in it, so players without one, read as "", never match.
    return std::ranges::any_of(players, [&](const Json& player) { return player.value("signIn", "") == signIn; });
}

Json StandIn::Office::Link(const Request& request) {
    Json& asking = PlayerOf(request);
    std::string signIn = SignInOf(request);
    // Whoever has this sign-in already is the one welcomed, with her own tokens, and the asking
    // player stays as she was. Linking the same sign-in twice therefore ends here as well.
    for (auto& [id, player] : players.items())
        if (player.value("signIn", "") == signIn) return Welcome(id, "CONFLICT_SWITCHED_TO_EXISTING_ACCOUNT");
    asking["signIn"] = signIn;
    Store();
    return Welcome(asking["user"]["id"], "ATTACHED");
}

Json StandIn::Office::ReadWallet(const Request& request) {
    Json& wallet = PlayerOf(request)["wallet"];
    // The part of the path that the route's brackets caught.
    auto found = wallet.find(request.matches[1].str());
    if (found == wallet.end()) throw Refused{404};
    return *found;
}

Json StandIn::Office::WriteWallet(const Request& request) {
    Json& wallet = PlayerOf(request)["wallet"];
    // Merges: after {"gold": 5} and then {"gems": 2} the wallet holds both, while a name sent
    // again gets the new value. A body that is no object throws before anything is stored.
    wallet.update(Json::parse(request.body));
    Store();
    return {{"data", wallet}};
}

// The same for everyone but for the name; asking for it also refuses those without a valid token.
Json StandIn::Office::Profile(const Request& request) {
    return {{"gender", "UNKNOWN"}, {"region", "WORLD_WIDE"}, {"platform", "ANDROID"}, {"avatarIconUrl", ""}, {"age", 0},
            {"displayName", PlayerOf(request)["user"]["username"]}, {"avatarIconIndex", 0}, {"backgroundIndex", 0},
            {"frameIndex", 0}, {"data", Json::object()}};
}

Json StandIn::Office::Tag(const Request& request) {
    PlayerOf(request);
    return {{"tag", "player"}, {"company", ""}};
}

Json StandIn::Office::BeginSession(const Request& request) {
    // Leaves the report and checks the token in one go, before an id is made.
    Note(request);
    return MakeId();
}

// What the game reports can be read in the folder, a line for each.
Json StandIn::Office::Note(const Request& request) {
    std::string player = PlayerOf(request)["user"]["username"];
    std::ofstream(folder / "reports.txt", std::ios::app) << player << ' ' << request.path << ' ' << request.body << '\n';
    return Json::object();
}

Json StandIn::Office::Pair(const Request& request) {
    Json& player = PlayerOf(request);
    Json asked = Json::parse(request.body);
    // One fixed code pairs; with another the player stays as she was.
    if (asked["code"] != "123456") throw Refused{404};
    player["paired"] = asked["deviceAlias"];
    Store();
    return {{"outcome", "PAIRED"}, {"ownerName", "tester"}, {"deviceAlias", asked["deviceAlias"]}, {"loggingEnabled", true}};
}

Json StandIn::Office::Pairing(const Request& request) {
    Json& player = PlayerOf(request);
    if (!player.contains("paired")) throw Refused{404};
    return {{"paired", true}, {"ownerName", "tester"}, {"deviceAlias", player["paired"]}, {"loggingEnabled", true}};
}

Json StandIn::Office::TakeLogs(const Request& request) {
    size_t lines = Json::parse(request.body).size();
    // Checked ahead of Note, so a batch that is empty or above 100 leaves no line in the reports.
    if (lines == 0 || lines > 100) throw Refused{400};
    Note(request);
    return {{"accepted", lines}, {"duplicates", 0}, {"duplicate", false}};
}

Json StandIn::Office::TakeValues(const Request& request) {
    Note(request);
    return {{"keyCount", Json::parse(request.body)["afterFetch"].size()}, {"changedCount", 0}, {"duplicate", false}, {"sessionFound", true}};
}

// Asks for the build key and not for a player, so no token is needed.
Json StandIn::Office::Configs(const Request& request) {
    if (request.get_header_value("X-BUILD-KEY") != "build key") throw Refused{401};
    return Json::array({{{"key", "max"}, {"name", "Max"}, {"providers", Json::array()}}});
}

Json StandIn::Office::TakeEvent(const Request& request) {
    // The header must be the very text that user and password give as Basic proof, so they are
    // compared encoded.
    if (request.get_header_value("Authorization") != "Basic " + Base64("partner:password")) throw Refused{401};
    return {{"success", true}, {"message", ""}};
}

// Claims and OfferId both answer with it, so the two agree on the offer.
static const char* const offerId = "0b0e7c1a-7a53-4d0f-8a44-2b6d5a1c9e10";

Json StandIn::Office::OfferExists(const Request&) { return true; }

Json StandIn::Office::Claims(const Request& request) {
    // The outer braces make a list of one claim, which repeats the user's id from the query.
    return {{{"partnerUserId", request.get_param_value("partnerUserId")}, {"redeemed", false}, {"offerCreated", true}, {"offerId", offerId}}};
}

Json StandIn::Office::OfferId(const Request&) { return offerId; }

Json StandIn::Office::IpKind(const Request& request) {
    return {{"status", "ok"}, {"address", request.matches[1].str()}, {"network", {{"provider", "a firm"}, {"type", "Residential"}}}};
}

StandIn::StandIn(const std::filesystem::path& folder, int port) : office(std::make_unique<Office>(folder, port)) {}

// Stands here because Office has to be complete where its unique_ptr destroys it.
StandIn::~StandIn() = default;

std::string StandIn::Address() const {
    return fmt::format("http://127.0.0.1:{}", office->port);
}

// "/v1/wallet 503 {}" orders "503 {}" for paths that begin with /v1/wallet. A path alone means
// "well", which ends an earlier order for it.
void StandIn::Obey(const std::string& order) {
    std::lock_guard lock(office->mutex);
    size_t space = order.find(' ');
    office->orders[order.substr(0, space)] = space == order.npos ? "well" : order.substr(space + 1);
}

// A copy, since requests may go on adding to the list once the lock is gone.
std::vector<std::string> StandIn::Heard() const {
    std::lock_guard lock(office->mutex);
    return office->heard;
}

// Counts for tokens made from now on; those handed out keep the expiry written into them.
void StandIn::SetTokenLife(int seconds) {
    std::lock_guard lock(office->mutex);
    office->tokenLife = seconds;
}
