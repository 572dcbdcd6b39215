/*
 * Checks and reshapes JSON by tables of models, in both directions. ReadModel and WriteModel each
 * make a Conversion for one server; its Convert walks down the value, guided by a type text, and
 * its helpers lead back to Convert for what lies inside. ModelsOf parses the tables at the first
 * call and keeps them. What doesn't fit is thrown as an exception, though reading is lenient with
 * unknown words and writing fills in or leaves out much that nobody has set. Trimmed and ReadUuid
 * tidy single texts.
 */
#include "backend/Models.h"

#include <algorithm>
#include <map>
#include <regex>
#include <sstream>
#include <vector>

// Each model with its members in the order in which they are written: "name:type", a text if there is no type. One with
// a question mark is left out while it is empty. "A|B|C" are the words that a member may hold.
static const std::map<std::string, std::string> tables = {
    {"Game", R"(
AdLogRequest: type? mediation? adType? adUnit? network? revenue?:number currency? placement? errorCode? errorMessage?
    latencyMs?:long
TestLogRequest: id timestamp?:time sessionId deviceId appVersion buildNumber deviceAlias platform brand model
    osVersion severity category eventName message metadata:{any} ad?:AdLogRequest country? acquisitionNetwork?
IngestLogsResponse: accepted:int duplicates:int duplicate:bool
PairDeviceRequest: code deviceId deviceAlias brand model platform osVersion
PairDeviceResponse: outcome ownerName deviceAlias pairedAt?:time loggingEnabled:bool
PairingStatusResponse: paired:bool ownerName deviceAlias pairedAt?:time loggingEnabled:bool
RemoteConfigSnapshotRequest: sessionId fetchId timestamp?:time beforeFetch:{any} afterFetch:{any}
RemoteConfigSnapshotResponse: keyCount:int changedCount:int duplicate:bool sessionFound:bool
SessionCreateRequest: platform:IOS|ANDROID deviceId deviceInfo:{any} idfv? vendorId? gameVersionCode:int
    gameVersionName
SessionCreateWithoutAdIdsRequest: platform:IOS|ANDROID deviceId deviceInfo:{any} gameVersionCode:int gameVersionName
UserTag: id?:uuid tag company
Wallet: data:{any}
MediationConfigResponse: id?:uuid key name providers:[text]
LibraryVersionsResponse: libraries:[LibraryVersionResponse] mediations:[MediationVersionResponse]
    adapters:[AdapterVersionResponse] properties:[PropertyVersionResponse] common:[LibraryVersionResponse]
LibraryVersionResponse: platform:BOTH|ANDROID|IOS key name versions:VersionRuleResponse deprecated:bool
MediationVersionResponse: platform:BOTH|ANDROID|IOS key name versions:VersionRuleResponse
AdapterVersionResponse: platform:ANDROID|IOS mediation mediationKey network key versions:VersionRuleResponse
PropertyVersionResponse: valueType:VERSION|INTEGER|STRING|BOOLEAN|STRING_LIST platform:BOTH|ANDROID|IOS key name
    allowedValues:[text] supportedPlatforms:[ANDROID|IOS] versions:VersionRuleResponse deprecated:bool
VersionRuleResponse: exactVersions:[text] recommendedVersion excludedVersions:[text] minVersion maxVersion
GameNetworksResponse: mediations:[MediationNetworksResponse] networks:[text]
MediationNetworksResponse: mediation mediationKey group networks:[NetworkResponse]
NetworkResponse: name key active:bool
ValidationResponse: valid:bool issues:[ValidationIssue]
ValidationIssue: path section field message
GameSettingsEnvelope: gameSettings:GameSettingsDocument
GameSettingsDocument: common:CommonSettings ads:AdsSettings
CommonSettings: googleMobileAds:GoogleMobileAdsSettings facebook:FacebookSettings applovin:ApplovinSettings
    adjust:AdjustSettings encryptionCustomKey?
GoogleMobileAdsSettings: androidAppId? iosAppId?
FacebookSettings: facebookAppId? clientToken?
ApplovinSettings: sdkKey?
AdjustSettings: appToken?
AdsSettings: mediationConfig:PlatformValuesString max?:MaxSettings adMobMediation?:AdUnitOnlySettings
    cloudX?:CloudXSettings appOpenAds?:AppOpenAdsSettings amazonAps?:AmazonApsSettings
    adMobBackfill?:AdMobBackfillSettings
MaxSettings: adConfig:PlatformValuesAdUnitTriple waterfall3:PlatformValuesWaterfall3Fields
    nefta:PlatformValuesNeftaFields
AdUnitOnlySettings: adConfig:PlatformValuesAdUnitTriple
CloudXSettings: adConfig:PlatformValuesCloudXFields
AppOpenAdsSettings: adConfig:PlatformValuesAppOpenAdsFields
AmazonApsSettings: adConfig:PlatformValuesAmazonApsFields
AdMobBackfillSettings: adConfig:PlatformValuesAdMobBackfillFields
AdUnitTriple: bannerAdUnitId? interstitialAdUnitId? rewardedAdUnitId?
Waterfall3Fields: enabled:bool interstitialHighUnitId? interstitialMediumUnitId? interstitialMainUnitId?
NeftaFields: enabled:bool appId? interstitialBUnitId? rewardedBUnitId?
CloudXFields: appKey? bannerAdUnitId? interstitialAdUnitId? rewardedAdUnitId?
AppOpenAdsFields: adUnitId?
AmazonApsFields: appId? bannerSlotId? videoInterstitialSlotId? rewardedVideoSlotId?
AdMobBackfillFields: bannerAdUnitId? interstitialAdUnitId? rewardedAdUnitIds:[text]
PlatformValuesString: android? ios?
PlatformValuesAdUnitTriple: android?:AdUnitTriple ios?:AdUnitTriple
PlatformValuesWaterfall3Fields: android?:Waterfall3Fields ios?:Waterfall3Fields
PlatformValuesNeftaFields: android?:NeftaFields ios?:NeftaFields
PlatformValuesCloudXFields: android?:CloudXFields ios?:CloudXFields
PlatformValuesAppOpenAdsFields: android?:AppOpenAdsFields ios?:AppOpenAdsFields
PlatformValuesAmazonApsFields: android?:AmazonApsFields ios?:AmazonApsFields
PlatformValuesAdMobBackfillFields: android?:AdMobBackfillFields ios?:AdMobBackfillFields
TeamCreateRequest: type:PUBLIC|PRIVATE region?:Region name description avatarUrl requiredLevel:int
TeamUpdateRequest: type?:PUBLIC|PRIVATE description requiredLevel?:int
TeamResponse: type:PUBLIC|PRIVATE region:Region id?:uuid name code description avatarUrl totalScore:int
    requiredLevel:int memberCount:int ownerUserId:uuid roomId:uuid
MemberResponse: role:LEADER|CO_LEADER|MEMBER memberId:uuid userId:uuid userName userLevel:int
ParticipationResponse: status:PENDING|APPROVED|REJECTED|BANNED|LEFT|CANCELED id?:uuid userId:uuid createdAt:time
HelpRequestDto: status:ACTIVE|COMPLETED|EXPIRED type:LIFE|BOOST id:uuid userId:uuid createdAt:time cooldownAt:time
    amount:int received:int
InventoryResponse: type:LIFE|BOOST status:AVAILABLE|USED id:uuid createdAt:time userId:uuid teamId:uuid gameId:uuid
TeamRankInfoDTO: currentWeek:RankStatsDTO lastWeek?:RankStatsDTO canClaimLastWeek:bool
RankStatsDTO: weekKey totalStars:int goals:[GoalSnapshot]
GoalSnapshot: type:WEEKLY_MEMBER_COUNT|WEEKLY_HELPS|WEEKLY_LEVELS|WEEKLY_TEAM_ADVENTURE|WEEKLY_BATTLE_TOP_RANK
    targetValue:int currentValue:int isCompleted:bool rewardCoins:int order:int
RankClaimResult: totalCoins:int success:bool
DateRange: startDate:time endDate:time remainingTime:long currentUtcTime:time
EventDates: dayOfWeek:Weekday dateRange:DateRange
Tournament: type:BATTLE|TREASURE region:Region status:ACTIVE|FINISHED level:NORMAL|HARD|SUPER_HARD
    initStrategy:IMMEDIATELY|ON_TIME matchType:TIME_BASED|TEAM_BASED scoreSubmissionType:INCREMENT| id?:uuid
    createdAt:time updatedAt:time gameId:uuid name groupThreshold:int description dateRange:DateRange
    minMemberLevel:int minMemberCount:int treasureMilestones:[int] eventDays:[Weekday] eventDuration:int
    topTeamCount:int topContributorCount:int
TournamentReward: rewardType:RewardType rewardId:uuid tournamentId:uuid teamId:uuid matchId:uuid
Room: type:PRIVATE|GROUP id?:uuid createdAt:time tenantId:uuid name photoUrl
RoomDto: type:PRIVATE|GROUP id:uuid name photoUrl createdAt:time
RoomMemberDto: role:ADMIN|MEMBER userId:uuid joinedAt:time
Message: type:TEXT|SYSTEM|ACTION|ADMIN_ACTION id?:uuid createdAt:time room:Room senderId?:uuid content data?:{any}
MessageDto: type:TEXT|SYSTEM|ACTION|ADMIN_ACTION id:uuid senderId?:uuid content createdAt:time data?:{any}
SendMessageRequest: content
)"},
    {"AuthServer", R"(
SocialLoginRequest: provider?:GOOGLE|FACEBOOK|APPLE token?
TokenResponse: access_token? refresh_token?
User: id?:uuid username? deviceId? vendorAdId?
UserRegistrationRequest: platform?:IOS|ANDROID brand? model? osVersion? deviceId? vendorAdId? idfv?
UserRegistrationWithoutAdIdsRequest: platform?:IOS|ANDROID brand? model? osVersion? deviceId?
UserResponse:
    result?:CREATED|EXISTING|ATTACHED|ALREADY_ATTACHED|CONFLICT_SWITCHED_TO_EXISTING_ACCOUNT|CONFLICT_CREATED_NEW_ACCOUNT
    user?:User token?:TokenResponse
)"},
    {"Profile", R"(
Profile: gender:MALE|FEMALE|UNKNOWN region:Region platform:IOS|ANDROID displayName avatarIconUrl age:int
    avatarIconIndex:int backgroundIndex:int frameIndex:int data:{{any}}
PublicProfile: userId:uuid displayName avatarIconUrl avatarIconIndex:int backgroundIndex:int frameIndex:int
    data:{{any}}
)"},
    {"Level", R"(
ProgressLogRequest: levelType?:TYPE_1|TYPE_2|TYPE_3|TYPE_4|TYPE_5 platform?:IOS|ANDROID level?:int network? campaign?
    channel? deviceId? vendorAdId? appVersion? offerId?:uuid
ProgressLogWithoutAdIdsRequest: levelType?:TYPE_1|TYPE_2|TYPE_3|TYPE_4|TYPE_5 platform?:IOS|ANDROID level?:int
    network? campaign? channel? deviceId? appVersion? offerId?:uuid
)"},
    {"Leaderboard", R"(
Leaderboard: type:ALL_TIME|MONTHLY region:Region id:uuid name period?
Profile: userId:uuid displayName avatarIconUrl avatarIconIndex:int backgroundIndex:int frameIndex:int
Ranking: rank:int value:long profile:Profile
RankingRequest: region:Region period? referenceRank:int threshold:int size:int
EnumEntriesRegion:
)"},
    {"Tournament", R"(
DateRange: startDate:time endDate:time remainingTime:long currentUtcTime:time
Event: dayOfWeek:Weekday dateRange:DateRange
EventInfo: active:bool eventData:Event
Match: status:PENDING|STARTED|FINISHED id:uuid name dateRange:DateRange
Player: status:ACTIVE|LEFT id:uuid score:long user:User match:Match
Profile: displayName avatarIconUrl
Rank: rank:int score:long createdAt:time updatedAt:time user:User
Tournament: region:Region matchType:SCORE_THRESHOLD|TIME_BASED|ELIMINATION|FIRST_TO_SCORE|TEAM_BASED
    scoreSubmissionType:INCREMENT|REPLACE|TEAM_BASED id:uuid name eventDays:[Weekday] eventDuration:int
    matchDuration:int dateRange:DateRange
User: platform?:IOS|ANDROID region:Region id:uuid username deviceId vendorAdId game profile:Profile gameData:{any}
)"},
    {"Config", R"(
ProfilerLog: platform:IOS|ANDROID|BOTH versionName versionCode:int device ram:number profiledAt:time
    profilerData:[PerformanceLogEntry] eventData:[EventDataLogEntry]
PerformanceLogEntry: time:int fps:int frameTime:number systemMemory:int gcMemory:int totalUsedMemory:int
EventDataLogEntry: time:int name
BuildInfo: platform:IOS|ANDROID|BOTH versionName versionCode:int published:bool data:{any}
GameConfig: tag data:{any}
LibraryVersion: platform:IOS|ANDROID|BOTH sdkGroup:COMMON|APPLOVIN_MAX|ADMOB id?:uuid name minVersion maxVersion
    active:bool excludedVersions:[text] recommended:[text] exact:[text]
LocalizationData: name category level:int
)"},
    {"CrossPromotion", R"(
CrossPromotion: status:PENDING|LAUNCHED|REWARDED|DEFAULT type:TYPE_1|TYPE_2 id:uuid source:Game game:Game user:User
CrossPromotionInfo: language:EN|ES|FR|IT|ZH_HANS|ZH|PT|HI|AR|RU|DE|JA|NL|FA|HE|TR|KO|VI|ID|TH|ZH_HANT_TW|ZH_HANT_HK
    platform:IOS|ANDROID status:PENDING|LAUNCHED|REWARDED|DEFAULT id:uuid source:Game game:Game displayName iconUrl
    trackerUrl icons:{text}
Game: id:uuid name description
Profile: displayName avatarIconUrl
SseEmitter: timeout?:long
User: region:Region platform?:IOS|ANDROID id:uuid username deviceId vendorAdId game profile:Profile gameData:{any}
    shard:int
)"},
    {"AdEventService", R"(
AdEvent: session:int mediationName adType revenue:number currency networkName adLoadTime:time adWatchTime:time
    timeSinceLastLoadedAd:int adPlacement campaignType:int country cmp att:int adLoadedRevenue:number
    adUnitIdIndex:int adUnitId
)"},
    {"ExternalEvent", R"(
ExternalEventRequest: gameId:uuid userId:uuid mobilePlatform data:{any}
ExternalEventResponse: id:uuid createdAt:time gameId:uuid userId:uuid platform externalPlatformName data:{any}
StatusResponse: success:bool message
)"},
    {"Others", R"(
OfferClaimSummary: user?:UserSummary partnerUserId?:uuid redeemed?:bool offerCreated?:bool offerId?:text
    taskCompletionRatioPercentage?:int
UserSummary: id?:uuid username? name?
UserJoinedInfo: tournamentName? matchId? matchStatus?:PENDING|STARTED|FINISHED userId?
ScoreInfo: score?:long rank?:int userId? createdAt?:time updatedAt?:time
ScoreInfoList: deviceId? match?:any scores?:[ScoreInfo]
MatchFinishedInfo: matchId? status?:PENDING|STARTED|FINISHED
WebSocketMessage: type? content?:{any}
ServerSentEvent: id?:int timestamp?:long channel? message?
IpAnswer: status? message? address? location?:IpLocation network?:IpNetwork detections?:IpDetections query_time?:number
IpLocation: country_code?
IpNetwork: asn? range? hostname? provider? organisation? type?
IpDetections: proxy?:bool vpn?:bool compromised?:bool scraper?:bool tor?:bool hosting?:bool anonymous?:bool risk?:int
    confidence?:int first_seen? last_seen?
)"},
    {"ProfanityCheck", R"(
ProfanityCheckRequest: text
ProfanityCheckResponse: text is_offensive:bool prediction:int
ProfanityProbabilityResponse: text probability:number
)"},
};

// Words that several models have, or that fill lines.
static const std::map<std::string, std::string> namedWords = {
    {"Region", "AE|AR|AT|AU|BE|BD|BR|CA|CH|CN|DE|DK|EG|ES|FI|FR|GB|HK|ID|IN|IS|IT|JP|KR|KZ|LATAM|LU|MX|MY|NA|NG|NL|NO|PL|PK|"
               "QA|RU|SA|SE|SG|TH|TR|UK|US|VN|WORLD_WIDE|EMEA|APAC|OTHER"},
    {"Weekday", "MONDAY|TUESDAY|WEDNESDAY|THURSDAY|FRIDAY|SATURDAY|SUNDAY"},
    {"RewardType", "BATTLE_NORMAL_TEAM_REWARD|BATTLE_HARD_TEAM_REWARD|BATTLE_SUPER_HARD_TEAM_REWARD|"
                   "BATTLE_NORMAL_TOP_CONTRIBUTOR|BATTLE_HARD_TOP_CONTRIBUTOR|BATTLE_SUPER_HARD_TOP_CONTRIBUTOR|"
                   "TREASURE_MILESTONE_1|TREASURE_MILESTONE_2|TREASURE_MILESTONE_3|TREASURE_EXTRA_CONTRIBUTION"},
};

// One entry of a table. type holds the text behind the colon, with the names of namedWords already
// replaced by their words; Convert takes it apart anew for each value.
struct Member {
    std::string name, type;
    bool optional;
};
using Models = std::map<std::string, std::vector<Member>>;

// Spaces and line breaks both separate words, so a model may run over several lines, but a type
// can't contain a blank. From "Wallet: data:{any}" the first word opens the model Wallet, and the
// second gives it the member data of type {any}. A table has to begin with a model's name, because
// members is null until then.
static Models ReadTable(const std::string& table) {
    Models models;
    std::vector<Member>* members = nullptr;
    std::istringstream words(table);
    for (std::string word; words >> word;) {
        if (word.ends_with(':')) {
            // The pointer stays good while models grows, for a std::map doesn't move its elements.
            // A model without members, such as EnumEntriesRegion, is entered here too and converts
            // to an empty object.
            members = &models[word.substr(0, word.size() - 1)];
            continue;
        }
        size_t colon = word.find(':');
        // "revenue?:number" ends as the optional member revenue of type number; "currency?" has no
        // colon and becomes an optional text.
        std::string name = word.substr(0, colon), type = colon == word.npos ? "text" : word.substr(colon + 1);
        bool optional = name.ends_with('?');
        if (optional) name.pop_back();
        // The name is replaced wherever it stands in the type, so "[Weekday]" becomes a list of
        // the seven days. That would also hit a longer type name with Region, Weekday or
        // RewardType inside it, so a model that members refer to mustn't be named like that.
        for (auto& [meant, those] : namedWords)
            if (size_t at = type.find(meant); at != type.npos) type.replace(at, meant.size(), those);
        members->push_back({name, type, optional});
    }
    return models;
}

// The maps are static, so the references stay valid, which Conversion counts on. An unknown server
// gets an empty set: plain types still convert, but a model's name is then taken for a kind of
// text, and an object for it is refused.
static const Models& ModelsOf(const std::string& server) {
    static const std::map<std::string, Models> all = [] {
        std::map<std::string, Models> read;
        for (auto& [name, table] : tables) read[name] = ReadTable(table);
        return read;
    }();
    static const Models none;
    auto found = all.find(server);
    return found == all.end() ? none : found->second;
}

// One way: what a server sent is read, or what it gets is written.
class Conversion {
public:
    // refusesNull holds for one server, and only for reading. From the others a null in a required
    // member passes and is replaced by what Empty gives.
    Conversion(const std::string& server, bool reading)
        : models(ModelsOf(server)), reading(reading), refusesNull(reading && server == "CrossPromotion") {}

    // After "any" the first character decides: '[' is a list, '{' a map, '(' a choice of shapes.
    // Then date and the models are tried, and last the plain types. There, whatever isn't bool,
    // int, long or number has to be a JSON string, so uuid and time are passed on without a look
    // at their form.
    Json Convert(const std::string& type, const Json& value) const {
        if (type == "any") return value;
        if (type[0] == '[' || type[0] == '{') return ConvertEach(type, value);
        if (type[0] == '(') return ConvertFitting(type, value);
        if (type == "date") return ConvertDate(value);
        auto model = models.find(type);
        if (model != models.end()) return ConvertModel(type, model->second, value);
        // JSON numbers keep integers and fractions apart: 5.0 is refused as an int, while 5 is
        // accepted as a number and turned into 5.0 further down.
        bool fits = type == "bool" ? value.is_boolean() : type == "int" || type == "long" ? value.is_number_integer()
                  : type == "number" ? value.is_number() : value.is_string();
        if (!fits) throw std::runtime_error(type + " expected");
        if (IsWords(type)) return ConvertWord(type, value.get<std::string>());
        return type == "number" ? Json(value.get<double>()) : value;
    }

private:
    // A bar makes a type a set of words. "INCREMENT|" has one at its end so that its single word
    // isn't taken for the name of a type. A list of words is excluded, so that Empty gives null
    // for it and not a piece of its text.
    static bool IsWords(const std::string& type) { return type[0] != '[' && std::ranges::count(type, '|') > 0; }

    // What stands there when nobody has set it.
    static Json Empty(const Member& member) {
        static const std::map<std::string, Json> zeros = {
            {"bool", false}, {"int", 0}, {"long", 0}, {"number", 0.0}, {"time", "0001-01-01T00:00:00"},
            {"uuid", "00000000-0000-0000-0000-000000000000"}};
        // Looked up before optional is asked for, so an optional int also has 0 here and not null.
        // ConvertModel compares with it to decide what is left out.
        auto zero = zeros.find(member.type);
        if (zero != zeros.end()) return zero->second;
        // A required set of words starts with its first one, IOS for "IOS|ANDROID". Texts, lists,
        // maps, models and optional words have null, which tells ConvertModel that a required
        // member must be given.
        if (member.optional || !IsWords(member.type)) return nullptr;
        return member.type.substr(0, member.type.find('|'));
    }

    // A word that this version doesn't know yet says nothing, so it is no reason to refuse an answer.
    Json ConvertWord(const std::string& words, std::string word) const {
        // "ios" passes as "IOS", and it is the capital form that is handed on.
        std::ranges::transform(word, word.begin(), [](unsigned char c) { return char(std::toupper(c)); });
        // The bars on both sides make it match whole words: "|IO|" isn't found in "|IOS|ANDROID|".
        if (('|' + words + '|').find('|' + word + '|') != std::string::npos) return word;
        if (!reading) throw std::runtime_error(word + " is none of " + words);
        return nullptr;
    }

    // Strips one pair of brackets and converts the elements by what is left. For "{{any}}" the
    // inner type is "{any}", so the value has to be an object whose values are objects themselves.
    // The keys of a map stay as they came. A null element gets no default as a null member would:
    // in a "[text]" it throws.
    Json ConvertEach(const std::string& type, const Json& value) const {
        bool isList = type[0] == '[';
        if (isList ? !value.is_array() : !value.is_object()) throw std::runtime_error(type + " expected");
        std::string inner(type.begin() + 1, type.end() - 1);
        Json converted = value;
        for (Json& each : converted) each = Convert(inner, each);
        return converted;
    }

    // "(int,text)" is split at its comma and tried from the left: 7 fits int, while "7" makes
    // Convert throw and then fits text. The first shape that fits wins, so a stricter one has to
    // stand before a looser one. A shape can't have a comma of its own.
    Json ConvertFitting(const std::string& types, const Json& value) const {
        std::istringstream shapes(types.substr(1, types.size() - 2));
        for (std::string shape; std::getline(shapes, shape, ',');) {
            try {
                return Convert(shape, value);
            } catch (const std::exception&) {}   // the next one may
        }
        throw std::runtime_error(types + " expected");
    }

    // A day: its hours go when it is written.
    Json ConvertDate(const Json& value) const {
        static const std::regex day(R"((\d{4}-\d\d-\d\d)(T.*)?)");
        std::smatch found;
        const std::string text = TextOf(value);
        // Group 2 is the part from the T on. Writing "YYYY-MM-DDT10:00" gives "YYYY-MM-DD"; when
        // reading, a text with hours is refused, because a bare day is expected.
        if (!std::regex_match(text, found, day) || (reading && found[2].matched)) throw std::runtime_error("date expected");
        return found.str(1);
    }

    // Goes by the table, not by the value: members that the model doesn't list are dropped without
    // an error. A vendorAdId given for UserRegistrationWithoutAdIdsRequest, for example, isn't
    // written.
    Json ConvertModel(const std::string& name, const std::vector<Member>& members, const Json& value) const {
        if (!value.is_object()) throw std::runtime_error(name + " expected");
        Json converted = Json::object();
        for (const Member& member : members) {
            Json empty = Empty(member);
            const Json* given = Find(value, member.name);
            // Reading asks for all required members. Writing asks just for those that have no
            // default: a SendMessageRequest without content throws, while a TeamCreateRequest
            // without requiredLevel is written with 0.
            bool mustBe = !member.optional && (reading || empty.is_null());
            if (mustBe && (!given || (refusesNull && given->is_null())))
                throw std::runtime_error(member.name + " is a required property for " + name + " and cannot be null");
            // A null that has passed the check above counts as not given, so a required text may
            // come out as null.
            Json content = given && !given->is_null() ? Convert(member.type, *given) : empty;
            // Reading puts in all members, so callers can look them up without asking whether they
            // are there. Writing leaves out an optional one that equals its default, even if it
            // was set: level 0 in a ProgressLogRequest isn't sent.
            if (reading || !member.optional || content != empty) converted[member.name] = std::move(content);
        }
        return converted;
    }

    // The exact name wins; failing that, "displayname" is taken for displayName as well. The
    // pointer leads into object, so it is good only as long as that is.
    static const Json* Find(const Json& object, const std::string& name) {
        auto exact = object.find(name);
        if (exact != object.end()) return &*exact;
        auto same = [](unsigned char a, unsigned char b) { return std::tolower(a) == std::tolower(b); };
        for (auto& [key, value] : object.items())
            if (std::ranges::equal(key, name, same)) return &value;
        return nullptr;
    }

    const Models& models;
    const bool reading, refusesNull;
};

std::string Trimmed(std::string_view text) {
    // A text of blanks alone has no first character to keep and gives an empty string. For "  ab "
    // begin is 2 and end is 3, which leaves two characters.
    size_t begin = text.find_first_not_of(" \t\r\n"), end = text.find_last_not_of(" \t\r\n");
    return begin == text.npos ? "" : std::string(text.substr(begin, end + 1 - begin));
}

// Takes a UUID with or without hyphens, bare or in brackets, and gives it in small letters with
// hyphens; anything else gives an empty string. The \2 repeats what stood after the first eight
// digits, so the hyphens are either all there or all missing.
std::string ReadUuid(std::string_view text) {
    static const std::regex forms(R"([{(]?([0-9a-f]{8})(-?)([0-9a-f]{4})\2([0-9a-f]{4})\2([0-9a-f]{4})\2([0-9a-f]{12})[)}]?)", std::regex::icase);
    std::string id = Trimmed(text);
    // The whole text has to match first, for regex_replace would hand on a text without a match as
    // it is.
    if (!std::regex_match(id, forms)) return "";
    id = std::regex_replace(id, forms, "$1-$3-$4-$5-$6");
    std::ranges::transform(id, id.begin(), [](unsigned char c) { return char(std::tolower(c)); });
    return id;
}

// Throws if received doesn't fit or lacks a required member, so a caller that takes what a server
// or a file holds needs a try block, as AccountFiles::Read has.
Json ReadModel(const std::string& server, const std::string& type, const Json& received) {
    return Conversion(server, true).Convert(type, received);
}

// Throws for an unknown word and for a missing required member without a default. All members of
// User are optional, so one that has just an id is written with the id alone.
Json WriteModel(const std::string& server, const std::string& type, const Json& value) {
    return Conversion(server, false).Convert(type, value);
}
