/*
 * Keeps the servers' operations as lines of text and turns a full name into a parsed operation
 * while compiling. OperationName splits the name at its dots, finds the entry for server and api,
 * cuts out the matching line and has it read word by word. What comes out points into the table
 * instead of copying from it, so the table has to live as long as the program. A new operation
 * needs just a new line, but its layout matters, since the parser goes by single spaces and line
 * breaks.
 */
#pragma once
#include <algorithm>
#include <stdexcept>
#include <string>
#include <string_view>

// One of the publisher's servers. All stand behind one address.
struct Server {
    // The first part of an operation's full name. Lookup compares this text, not the identity of
    // the object, so two servers must not share a name.
    std::string_view name;
    std::string_view path = "";                  // before those of its operations
    bool escapesAgent = false;                   // it expects our User-Agent with escaped slashes
};

// How a call proves who it comes from.
enum class Proof { None, Game, Player, BuildKey, Password };

// Operations that belong together, a line for each: "Name GET /things/{id}?needed&[left out when absent] body -> result".
// Body and result are types of Models.cpp; without a result nobody reads the answer.
struct Api {
    // Refers to one of the constants in servers. They have static storage, which is what lets a
    // constexpr table hold references to them.
    const Server& server;
    std::string_view name;
    // Holds for all lines of the entry. An api whose operations need different proofs is split
    // into entries of the same name, as ExternalEventRestControllerApi is: Player for finding
    // events, Password for saving them.
    Proof proof;
    // Must start with a line break, because lookup searches for a break, the name and a space;
    // without it the first operation would not be found. Words are parted by exactly one space, as
    // a second one would be read as an empty word and shift the rest.
    std::string_view operations;
};

namespace servers {
// Declared before the table, whose entries refer to them. Being inline, they are the same objects
// in every source file that includes this header.
inline constexpr Server Game{"Game"}, AuthServer{"AuthServer"}, Level{"Level"}, Leaderboard{"Leaderboard"},
    Activity{"Activity", "", true}, AdEventService{"AdEventService", "/ad-events", true}, Config{"Config", "", true},
    CrossPromotion{"CrossPromotion", "", true}, ExternalEvent{"ExternalEvent", "", true},
    ProfanityCheck{"ProfanityCheck", "", true}, Profile{"Profile", "", true}, Tournament{"Tournament", "", true};

// Searched from top to bottom, and the first match wins, so an operation's name must be unique
// among entries with the same server and api name. The same api name under two servers is fine:
// TournamentRestControllerApi exists for both Game and Tournament.
inline constexpr Api apis[] = {
    {Game, "EventLogRestControllerApi", Proof::Player, R"(
IndexAdEvent POST /v1/eventlog/index {any} -> any
IndexEvent POST /v1/eventlog/index/{indexName} {any} -> any
)"},
    {Game, "GameSettingsApi", Proof::BuildKey, R"(
Configs GET /v1/mediation-configs -> [MediationConfigResponse]
LibraryVersions GET /v1/game-settings/{gameId}/library-versions -> LibraryVersionsResponse
Networks GET /v1/game-settings/{gameId}/networks -> GameNetworksResponse
Settings GET /v1/game-settings/{gameId} -> GameSettingsEnvelope
Validation GET /v1/game-settings/{gameId}/validation -> ValidationResponse
)"},
    {Game, "HelpInventoryRestControllerApi", Proof::Player, R"(
GetUserActiveInventoryList GET /v1/team/help/inventory/list -> [InventoryResponse]
UseInventory POST /v1/team/help/inventory/{inventoryId}/use
)"},
    {Game, "HelpRestControllerApi", Proof::Player, R"(
CreateHelpRequest POST /v1/team/help/request?amount&type
GetAllActiveRequestsByTeam GET /v1/team/help/{teamId}/requests -> [HelpRequestDto]
GetWeeklyHelpResponseCount GET /v1/team/help/{teamId}/count?[userId] -> int
ResponseToRequest POST /v1/team/help/{requestId}/response
)"},
    {Game, "MemberRestControllerApi", Proof::Player, R"(
ChangeRole POST /v1/team/members/{memberId}/role?role
GetMemberList GET /v1/team/members/{teamId}/list -> [MemberResponse]
)"},
    {Game, "MessageRestControllerApi", Proof::Player, R"(
GetMessages GET /v1/messages/{roomId}/get-messages -> [MessageDto]
SendMessage POST /v1/messages/{roomId}/send SendMessageRequest -> Message
)"},
    {Game, "ParticipationRestControllerApi", Proof::Player, R"(
CreateRequest POST /v1/team/participation/{teamId}/join -> ParticipationResponse
GetPendingRequests GET /v1/team/participation/{teamId}/requests -> [ParticipationResponse]
HandleRequest POST /v1/team/participation/{requestId}/handle?status -> ParticipationResponse
KickMember POST /v1/team/participation/kick?memberId&reason
LeaveTeam POST /v1/team/participation/leave
)"},
    {Game, "QATestObservabilityApi", Proof::Player, R"(
Logs POST /v1/qa/logs [TestLogRequest] -> IngestLogsResponse
Pair POST /v1/qa/pairing PairDeviceRequest -> PairDeviceResponse
RemoteConfig POST /v1/qa/remote-config RemoteConfigSnapshotRequest -> RemoteConfigSnapshotResponse
Status GET /v1/qa/pairing?deviceId -> PairingStatusResponse
)"},
    {Game, "RankRestControllerApi", Proof::Player, R"(
ClaimReward1 POST /v1/team/rank/{teamId}/claim -> RankClaimResult
GetTeamRankInfo GET /v1/team/rank/{teamId} -> TeamRankInfoDTO
)"},
    {Game, "RewardRestControllerApi", Proof::Player, R"(
ClaimReward POST /v1/team/tournaments/rewards/claim/{rewardId}
GetEligibleRewardsForCurrentMember GET /v1/team/tournaments/rewards -> [TournamentReward]
)"},
    {Game, "RoomRestControllerApi", Proof::Player, R"(
GetMembers GET /v1/rooms/{roomId}/members -> [RoomMemberDto]
GetRoom GET /v1/rooms/{roomId}/room -> RoomDto
)"},
    {Game, "SessionRestControllerApi", Proof::Player, R"(
Create POST /v1/eventlog/session SessionCreateRequest -> text
CreateWithoutAdIds POST /v1/eventlog/session/without-ad-ids SessionCreateWithoutAdIdsRequest -> text
)"},
    {Game, "TeamRestControllerApi", Proof::Player, R"(
CreateTeam POST /v1/team/create TeamCreateRequest -> TeamResponse
GetRandomTeams GET /v1/team/random?count&[region] -> [TeamResponse]
GetTeamInfo GET /v1/team/{teamId}/info -> TeamResponse
GetTopTeams GET /v1/team/top?page&size&[region] -> [TeamResponse]
SearchTeams GET /v1/team/search?query -> [TeamResponse]
UpdateTeam PUT /v1/team/{teamId}/update TeamUpdateRequest -> TeamResponse
)"},
    {Game, "TournamentRestControllerApi", Proof::Player, R"(
ActiveEvent GET /v1/team/tournaments/active-event/{tournamentId} -> EventDates
JoinTournament GET /v1/team/tournaments/join/{tournamentId}/{teamId}
LeaveTournament GET /v1/team/tournaments/leave/{tournamentId}/{teamId}
NextEvent GET /v1/team/tournaments/next-event/{tournamentId} -> EventDates
PreviousEvent GET /v1/team/tournaments/previous-event/{tournamentId} -> EventDates
SubmitScore POST /v1/team/tournaments/submit-score/{tournamentId}/{memberId}?score
Tournaments GET /v1/team/tournaments -> [Tournament]
TournamentsOfTeam GET /v1/team/tournaments/team-active-tournaments/{teamId} -> [Tournament]
)"},
    {Game, "UserTagRestControllerApi", Proof::Player, R"(
Get GET /v1/user-tags -> UserTag
Save POST /v1/user-tags?[tag]&[company] -> text
)"},
    {Game, "WalletRestControllerApi", Proof::Player, R"(
DebugHeaders GET /v1/wallet/debug -> {text}
DeleteValue DELETE /v1/wallet/{key} -> Wallet
GetData GET /v1/wallet -> {any}
GetValue GET /v1/wallet/{key} -> any
UpdateData PUT /v1/wallet {any} -> Wallet
)"},
    {AuthServer, "CertControllerApi", Proof::None, R"(
Certificates GET /certs -> text
Certificates1 GET /realms/korvo/protocol/openid-connect/certs -> text
Issuer GET /realms/korvo -> text
)"},
    {AuthServer, "SocialLoginRestControllerApi", Proof::Player, R"(
LinkUser POST /v1/social/link-user SocialLoginRequest -> UserResponse
SocialUserLinked POST /v1/social/is-linked SocialLoginRequest -> bool
)"},
    {AuthServer, "TokenControllerApi", Proof::None, R"(
GrantToken POST /token?clientId&deviceId -> TokenResponse
GrantToken1 POST /realms/korvo/protocol/openid-connect/token?grant_type&client_id&[username]&[password]&[refresh_token] -> TokenResponse
GrantTokenByRefreshToken POST /token/refresh?[refreshToken]&[refresh_token] -> TokenResponse
)"},
    {AuthServer, "UserRestControllerApi", Proof::Game, R"(
Create POST /v1/users/anonymous UserRegistrationRequest -> UserResponse
CreateByDeviceId POST /v1/users UserRegistrationRequest -> UserResponse
CreateByDeviceIdWithoutAdIds POST /v1/users/without-ad-ids UserRegistrationWithoutAdIdsRequest -> UserResponse
)"},
    {Level, "ProgressLogRestControllerV2Api", Proof::Player, R"(
SubmitProgress POST /v2/progress ProgressLogRequest -> text
SubmitProgressWithoutAdIds POST /v2/progress/without-ad-ids ProgressLogWithoutAdIdsRequest -> text
)"},
    {Leaderboard, "LeaderboardRestControllerApi", Proof::Player, R"(
AllLeaderboards GET /v1/leaderboards -> [Leaderboard]
LeaderboardByPeriodAndRegion GET /v1/leaderboards/region/{region}/period/{period} -> [Leaderboard]
LeaderboardsByPeriod GET /v1/leaderboards/period/{period} -> [Leaderboard]
LeaderboardsByRegion GET /v1/leaderboards/region/{region} -> [Leaderboard]
Regions GET /v1/leaderboards/regions -> [text]
)"},
    {Leaderboard, "RankingRestControllerApi", Proof::Player, R"(
NeighborRankings POST /v1/rankings/neighbors RankingRequest -> [Ranking]
TopRankings POST /v1/rankings/top RankingRequest -> [Ranking]
UserNeighborRankings POST /v1/rankings/user-neighbors RankingRequest -> [Ranking]
)"},
    {Leaderboard, "ScoreRestControllerApi", Proof::Player, R"(
SubmitScore POST /v1/scores?region&value
)"},
    {Profile, "ProfileRestControllerApi", Proof::Player, R"(
Get GET /v1/profiles -> Profile
PublicProfilesOf GET /v1/profiles/public/{userIds} -> [PublicProfile]
Update PUT /v1/profiles Profile -> Profile
)"},
    {Activity, "ActivityRestControllerApi", Proof::Player, R"(
Create POST /v1.0.8/activities?name&data -> text
Create1 POST /v2/activities?name&data -> text
Save POST /v1.0.8/activities/save?deviceId&name&data -> text
Save1 POST /v2/activities/save?deviceId&name&data -> text
)"},
    {Tournament, "RegionRestControllerApi", Proof::None, R"(
Regions GET /regions -> [text]
)"},
    {Tournament, "TournamentRestControllerApi", Proof::Player, R"(
ActiveEvent GET /v1/tournaments/active-event/{tournament} -> Event
ActivePlayer GET /v1/tournaments/active-player/{tournament} -> Player
EventInfo GET /v1/tournaments/event-info/{tournament} -> EventInfo
JoinTournament GET /v1/tournaments/join/{tournament} -> Player
LastMatch GET /v1/tournaments/last-match/{tournament} -> Match
LeaveTournament GET /v1/tournaments/leave/{tournament}
Match GET /v1/tournaments/match/{match} -> Match
Matches GET /v1/tournaments/matches/{tournament} -> [Match]
NextEvent GET /v1/tournaments/next-event/{tournament} -> Event
PreviousEvent GET /v1/tournaments/previous-event/{tournament} -> Event
RanksOfMatch GET /v1/tournaments/ranks/{match} -> [Rank]
SubmitScore POST /v1/tournaments/submit-score?player&score -> Player
Tournaments GET /v1/tournaments -> [Tournament]
TournamentsOfMine GET /v1/tournaments/mine -> [Tournament]
)"},
    {Config, "BuildInfoRestControllerApi", Proof::Player, R"(
Get GET /v1/buildinfo/{info} -> BuildInfo
Save2 POST /v1/buildinfo BuildInfo -> BuildInfo
Update PUT /v1/buildinfo/{info} BuildInfo -> BuildInfo
)"},
    {Config, "GameConfigRestControllerApi", Proof::Game, R"(
GameConfig GET /configs/{tag} -> GameConfig
GetAllConfigs GET /configs/all -> {{any}}
ListConfigs GET /configs/ -> [GameConfig]
)"},
    {Config, "LibraryVersionRestControllerApi", Proof::None, R"(
GetAllLibraryVersions GET /v1/library-version/{gameId} -> [LibraryVersion]
)"},
    {Config, "LocalizationDataRestControllerApi", Proof::Player, R"(
Save1 POST /v1/localization-data?name&category&level file -> LocalizationData
)"},
    {Config, "ProfilerLogRestControllerApi", Proof::Player, R"(
Save POST /v1/profiler-log ProfilerLog -> text
)"},
    {AdEventService, "AdEventRestControllerApi", Proof::Player, R"(
Save POST /v1 AdEvent -> text
)"},
    {ExternalEvent, "ExternalEventRestControllerApi", Proof::Player, R"(
FindExternalEvents GET /v1/events/{external-platform-name} -> [ExternalEventResponse]
)"},
    {ExternalEvent, "ExternalEventRestControllerApi", Proof::Password, R"(
Save POST /v1/events/{external-platform-name} ExternalEventRequest -> StatusResponse
)"},
    {ProfanityCheck, "ProfanityCheckApi", Proof::None, R"(
CheckProfanityCheckPost POST /check ProfanityCheckRequest -> ProfanityCheckResponse
CheckProfanityProbabilityCheckProbabilityPost POST /check/probability ProfanityCheckRequest -> ProfanityProbabilityResponse
)"},
    {CrossPromotion, "CrossPromotionRestControllerV2Api", Proof::Player, R"(
Award PUT /v2/cross-promotions/award?game -> CrossPromotion
AwardTargetGame PUT /v2/cross-promotions/award-target -> CrossPromotion
Create POST /v2/cross-promotions?game -> CrossPromotion
Delete DELETE /v2/cross-promotions?game
FindAll GET /v2/cross-promotions -> [CrossPromotion]
Launch PUT /v2/cross-promotions/launch
ListCrossPromotionInfos GET /v2/cross-promotions/promotions -> [CrossPromotionInfo]
ListenEvents GET /v2/cross-promotions/listen/{deviceId} -> SseEmitter
)"},
};
}

// One line of the table, taken apart. Its pointer and views lead into the table, so copies are
// cheap and stay valid for the whole run, and server and proof are reached through the api.
struct Operation {
    const Api* api;
    // The path is still the raw pattern, with its braces and query names, such as
    // "/v1/team/top?page&size&[region]"; values have yet to be filled in. An empty body or result
    // means that the line names none.
    std::string_view name, method, path, body = "", result = "";
};

// Cuts the first word off the line and returns it, dropping the space behind it: "GET /certs"
// returns "GET" and leaves "/certs". An empty line gives an empty word and stays empty, so callers
// may ask for more words than there are.
constexpr std::string_view TakeWord(std::string_view& line) {
    size_t end = std::min(line.find(' '), line.size());
    std::string_view word = line.substr(0, end);
    // The last word has no space behind it, so end + 1 would lie beyond the line, and removing
    // more than a view holds is undefined.
    line.remove_prefix(std::min(end + 1, line.size()));
    return word;
}

constexpr Operation ReadOperation(const Api& api, std::string_view line) {
    // Initializers in braces are evaluated from left to right, so the three calls take name,
    // method and path in that order. In the parentheses of a function call the order would not be
    // fixed.
    Operation operation{&api, TakeWord(line), TakeWord(line), TakeWord(line)};
    // A body stands between path and arrow. In "GetData GET /v1/wallet -> {any}" the arrow comes
    // at once and the body stays empty; in "UpdateData PUT /v1/wallet {any} -> Wallet" it is
    // "{any}". If the line ends after the path, the word taken is empty too.
    if (!line.starts_with("->")) operation.body = TakeWord(line);
    // Drops the arrow, so that the rest of the line is the result. On a line that has already
    // ended this does nothing.
    TakeWord(line);
    operation.result = line;
    return operation;
}

// An operation by its full name, such as "Game.WalletRestControllerApi.GetValue". A wrong name doesn't compile.
struct OperationName {
    // Not explicit, so a string literal can be passed wherever an OperationName is expected. As
    // consteval it needs a name known while compiling; one put together at run time is not
    // accepted.
    consteval OperationName(const char* fullName) : operation(Find(fullName)) {}
    Operation operation;

private:
    static constexpr Operation Find(std::string_view fullName) {
        // For "Game.WalletRestControllerApi.GetValue" the dots are at 4 and 28: the server is the
        // first 4 characters, the api the 23 from 5 on, and the operation what follows 28.
        size_t first = fullName.find('.'), last = fullName.rfind('.');
        // The break and the space make it match a whole name at the start of a line. Otherwise
        // "Match" could hit "Matches", or a result type at the end of another line. This string
        // ends with the function, so nothing returned may point into it.
        std::string line = '\n' + std::string(fullName.substr(last + 1)) + ' ';
        for (const Api& api : servers::apis) {
            if (api.server.name != fullName.substr(0, first) || api.name != fullName.substr(first + 1, last - first - 1)) continue;
            // The hit is at the line break, and one further is the name's first letter. If nothing
            // is found, npos + 1 wraps around to 0, which no real hit can give.
            size_t begin = api.operations.find(line) + 1;
            // Cuts the line off before its break, so the result doesn't include it. Without a hit
            // the loop goes on, which is how Save of ExternalEventRestControllerApi is found in
            // the second entry of that name.
            if (begin > 0) return ReadOperation(api, api.operations.substr(begin, api.operations.find('\n', begin) - begin));
        }
        // Reaching a throw ends constant evaluation, and the compiler reports an error at the
        // place where the name is written. Since only the consteval constructor calls this
        // function, it can't be thrown at run time.
        throw std::logic_error("no such operation");
    }
};
