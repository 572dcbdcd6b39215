/*
 * Checks the tables that describe the servers' models and operations against two text files, and
 * the rules for turning arguments into requests. Nothing is sent: models pass through ReadModel
 * and WriteModel, and requests are only built by MakeRequest and then inspected. Mistakes in the
 * arguments have to show as exceptions at that point.
 */
#include "backend/Request.h"
#include "engine/base/Files.h"

#include <fmt/format.h>
#include <fstream>
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <regex>

static const std::filesystem::path folder = std::filesystem::path(CONTENT).parent_path() / "tests";

// Whatever a model's JSON holds comes back as it was; only what has a question mark there may be missing.
static void TryModel(const std::string& server, const std::string& name, const Json& sample) {
    // Comparing the dumped texts also compares the order of the keys.
    EXPECT_EQ(WriteModel(server, name, ReadModel(server, name, sample)).dump(), sample.dump());
}

static Json WithoutMarks(const Json& marked) {
    // Takes the question mark from the end of each key, at any depth: {"tag?":"a"} becomes
    // {"tag":"a"}. A mark inside a value stays, since no colon follows it.
    return Json::parse(std::regex_replace(marked.dump(), std::regex(R"(\?":)"), "\":"));
}

TEST(BackendTablesTest, EveryModelIsReadAndWrittenBack) {
    std::ifstream lines(folder / "BackendModels.txt");
    int count = 0;
    for (std::string line; std::getline(lines, line); count++) {
        SCOPED_TRACE(line);
        // A line is server, dot, model, space, JSON. In "Game.UserTag {...}" the dot is at 4 and
        // the space at 12, so the name is the 7 letters from 5 on.
        size_t dot = line.find('.'), space = line.find(' ');
        std::string server = line.substr(0, dot), name = line.substr(dot + 1, space - dot - 1);
        Json marked = Json::parse(line.substr(space));
        TryModel(server, name, WithoutMarks(marked));
        // Leaves out one outer key at a time. A marked one must not be missed and must not
        // reappear in the output, and one without a mark has to cause an error.
        for (auto& [key, value] : marked.items()) {
            Json fewer = marked;
            fewer.erase(key);
            if (key.ends_with('?')) TryModel(server, name, WithoutMarks(fewer));
            else EXPECT_THROW(ReadModel(server, name, WithoutMarks(fewer)), std::runtime_error) << key;
        }
    }
    // If the file can't be opened the loop runs zero times and checks nothing, which only this
    // count would reveal.
    EXPECT_EQ(count, 118);
}

TEST(BackendTablesTest, WhatIsOddInAnAnswerOrForgottenInACall) {
    auto read = [](const char* type, const char* text) { return ReadModel("Game", type, Json::parse(text)).dump(); };
    // Keys are matched whatever their case, unknown ones are dropped, a missing id becomes the
    // zero one, and an explicit null stays.
    EXPECT_EQ(read("UserTag", R"({"TAG": "a", "company": null, "more": 1})"),
              R"({"id":"00000000-0000-0000-0000-000000000000","tag":"a","company":null})");
    EXPECT_EQ(read("[NetworkResponse]", R"([{"name": "a", "key": "b", "active": null}])"), R"([{"name":"a","key":"b","active":false}])");
    // A value that the enumeration doesn't know becomes null in an answer, so a newer server can't
    // break reading. In a call such a value is an error, as the last line of this test shows.
    EXPECT_EQ(ReadModel("AuthServer", "UserResponse", {{"result", "WELL_MET"}})["result"], nullptr);
    EXPECT_EQ(read("(int,UserTag,[text])", R"(["a"])"), R"(["a"])");
    EXPECT_ANY_THROW(read("(int,UserTag)", R"(["a"])"));
    EXPECT_EQ(read("date", R"("2024-03-07")"), R"("2024-03-07")");
    // Reading a date refuses a time of day, whereas writing one, further down, cuts the time off.
    EXPECT_ANY_THROW(read("date", R"("2024-03-07T15:20:00")"));
    EXPECT_ANY_THROW(read("UserTag", R"({"tag": 7, "company": ""})"));
    EXPECT_ANY_THROW(read("UserTag", "[]"));
    EXPECT_ANY_THROW(ReadModel("CrossPromotion", "Game", {{"id", "a"}, {"name", nullptr}, {"description", ""}}));

    auto write = [](const char* type, const char* text) { return WriteModel("Game", type, Json::parse(text)).dump(); };
    // Missing fields are filled in and the model decides the order, so deviceId comes before
    // deviceInfo here though it was given last.
    EXPECT_EQ(write("SessionCreateWithoutAdIdsRequest", R"({"gameVersionName": null, "deviceInfo": {}, "deviceId": "a"})"),
              R"({"platform":"IOS","deviceId":"a","deviceInfo":{},"gameVersionCode":0,"gameVersionName":null})");
    EXPECT_EQ(write("[date]", R"(["2024-03-07T15:20:00"])"), R"(["2024-03-07"])");
    // In these models a number that is zero is left out, unlike gameVersionCode above. It depends
    // on the field, so both kinds are tried.
    EXPECT_EQ(write("AdLogRequest", R"({"revenue": 0, "latencyMs": 0, "type": "REVENUE"})"), R"({"type":"REVENUE"})");
    EXPECT_EQ(WriteModel("Level", "ProgressLogRequest", {{"level", 0}, {"levelType", "TYPE_1"}}).dump(), R"({"levelType":"TYPE_1"})");
    EXPECT_ANY_THROW(write("UserTag", R"({"tag": "a"})"));
    EXPECT_ANY_THROW(WriteModel("Level", "ProgressLogRequest", {{"levelType", "TYPE_6"}}));
}

static const Caller caller{.gameId = "game", .token = "token", .buildKey = "key", .user = "me", .password = ""};

// What it asks for, then the headers that prove who asks.
static std::string Asked(const Operation& operation, const Json& arguments) {
    // With an empty server address the result begins with the path.
    Http::Request request = MakeRequest("", operation, arguments, caller);
    std::string asked = request.method + ' ' + request.address;
    for (auto& [name, value] : request.headers)
        if (name.starts_with("X-") || name == "Authorization") asked += ' ' + name;
    return asked;
}

static Json SampleArguments(const std::string& path) {
    static const std::regex name(R"([{?&]\[?([\w-]+))");
    Json arguments = Json::object();
    // Finds the names that follow a brace, a question mark or an ampersand. From
    // "/v1/wallet/{key}" comes the argument key with the value "key&", whose last character must
    // be escaped to %26 in the address.
    for (std::sregex_iterator each(path.begin(), path.end(), name), end; each != end; ++each) arguments[each->str(1)] = each->str(1) + '&';
    return arguments;
}

TEST(BackendTablesTest, EveryOperationAsksAsItsServerExpects) {
    std::ifstream lines(folder / "BackendRequests.txt");
    std::string expected;
    for (const Api& api : servers::apis) {
        std::istringstream operations{std::string(api.operations.substr(1))};
        for (std::string row; std::getline(operations, row);) {
            // The file and the tables are read in step, one line for each operation in the same
            // order. A new operation in the middle therefore shifts all the lines after it.
            std::getline(lines, expected);
            Operation operation = ReadOperation(api, row);
            // Without a body in the table row, none has to be supplied as an argument.
            operation.body = "";
            std::string asked = Asked(operation, SampleArguments(std::string(operation.path)));
            EXPECT_EQ(fmt::format("{}.{}.{} {}", api.server.name, api.name, operation.name, asked), expected);
        }
    }
    // A line left over means that an operation has gone from the tables.
    EXPECT_FALSE(std::getline(lines, expected)) << expected;
}

TEST(BackendTablesTest, ArgumentsStandInTheAddressOrNothingIsSent) {
    struct Case {
        OperationName name;
        Json arguments;
        std::string expected;                    // the address, or why there is none
    };
    // Values in a path are escaped, so the slash in "a b/c" can't start a new segment. An empty
    // text or ".." is refused because it would lead to another path, but an empty text is fine in
    // a query. Optional arguments that are missing simply don't appear. A list is joined by
    // commas, which are escaped too, and an empty list is allowed even in a path.
    const Case cases[] = {
        {"Game.WalletRestControllerApi.GetValue", {{"key", "a b/c"}}, "/v1/wallet/a%20b%2Fc"},
        {"Game.WalletRestControllerApi.GetValue", {{"key", "é50%+1"}}, "/v1/wallet/%C3%A950%25%2B1"},
        {"Game.WalletRestControllerApi.GetValue", {{"key", ""}}, "a path can't hold \"\""},
        {"Game.WalletRestControllerApi.DeleteValue", {{"key", ".."}}, "a path can't hold \"..\""},
        {"Game.WalletRestControllerApi.GetValue", Json::object(), "Missing required parameter 'key' when calling WalletRestControllerApi->GetValue"},
        {"Game.WalletRestControllerApi.UpdateData", Json::object(), "Missing required parameter 'requestBody' when calling WalletRestControllerApi->UpdateData"},
        {"AuthServer.TokenControllerApi.GrantToken1", Json::object(), "Missing required parameter 'grantType' when calling TokenControllerApi->GrantToken1"},
        {"Game.UserTagRestControllerApi.Save", {{"tag", ""}}, "/v1/user-tags?tag="},
        {"Game.UserTagRestControllerApi.Save", {{"company", "K&Co"}}, "/v1/user-tags?company=K%26Co"},
        {"Game.TeamRestControllerApi.GetTopTeams", {{"page", 0}, {"size", 10}}, "/v1/team/top?page=0&size=10"},
        {"Profile.ProfileRestControllerApi.PublicProfilesOf", {{"userIds", {"a", "b"}}}, "/v1/profiles/public/a%2Cb"},
        {"Profile.ProfileRestControllerApi.PublicProfilesOf", {{"userIds", Json::array()}}, "/v1/profiles/public/"},
        {"Leaderboard.LeaderboardRestControllerApi.LeaderboardByPeriodAndRegion", Json::object(), "Missing required parameter 'period' when calling LeaderboardRestControllerApi->LeaderboardByPeriodAndRegion"},
    };
    for (const Case& c : cases) {
        std::string address;
        try {
            address = MakeRequest("", c.name.operation, c.arguments, caller).address;
        } catch (const std::exception& error) {
            // The message takes the place of the address, so one table covers both outcomes.
            address = error.what();
        }
        EXPECT_EQ(address, c.expected);
    }
}

TEST(BackendTablesTest, AFileGoesAsAForm) {
    OperationName save = "Config.LocalizationDataRestControllerApi.Save1";
    // Only the last part of the path is sent as the name. A name beyond ASCII goes twice: as
    // base64 of its UTF-8 bytes, here 22 C3 A9, and percent-encoded as %22%C3%A9.
    struct { const char *name, *expected; } cases[] = {
        {"/home/me/te xts.json", R"(name=file; filename="te xts.json"; filename*=utf-8''te%20xts.json)"},
        {"\"é", R"(name=file; filename="=?utf-8?B?IsOp?="; filename*=utf-8''%22%C3%A9)"}};
    for (auto& [name, expected] : cases) {
        Json file = {{"name", name}, {"content", "{}"}};
        Http::Request request = MakeRequest("", save.operation, {{"name", "a"}, {"category", "b"}, {"level", 3}, {"body", file}}, caller);
        // The text up to and including the opening quote has 31 characters, and the boundary
        // itself has 45. The next line proves both numbers by putting the header together again.
        std::string boundary = request.headers[0].second.substr(31, 45);
        EXPECT_EQ(request.headers[0].second, "multipart/form-data; boundary=\"" + boundary + '"');
        // Each part starts with two dashes and the boundary, and the last boundary also ends with
        // two dashes. The file's content "{}" has to arrive unchanged between them.
        EXPECT_TRUE(request.body.starts_with("--" + boundary + "\r\n") && request.body.ends_with("\r\n\r\n{}\r\n--" + boundary + "--\r\n"));
        EXPECT_NE(request.body.find(expected), std::string::npos) << request.body;
    }
}
