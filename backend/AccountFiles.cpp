/*
 * Keeps one account on disk in three small files, with a journal in front of them. Write and
 * Restore hand their texts to Replace, which stores them together in the journal; Finish then
 * carries them to their places and removes it. Read runs Finish first, so an interrupted change is
 * completed before anything is read. BackUp copies tokens and user aside for a later Restore.
 */
#include "backend/AccountFiles.h"

#include "backend/Tokens.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"

static constexpr const char *tokensFile = "tokenData.dat", *userFile = "user.dat", *providerFile = "socialProvider.dat";
static constexpr const char *tokensBackup = "backupTokenData.dat", *userBackup = "backupUser.dat";
static constexpr const char* journal = "newAccount.dat";         // all three, until each is in its place

std::string Account::Id() const { return TextOf(user.value("id", Json())); }
std::string Account::DeviceId() const { return TextOf(user.value("deviceId", Json())); }

bool AccountFiles::Write(const Account& account) const {
    if (folder.empty()) return true;
    Json tokens = {{"access_token", account.accessToken}, {"refresh_token", account.refreshToken}};
    return Replace({{tokensFile, tokens.dump(2)},
                    {userFile, WriteModel("AuthServer", "User", account.user).dump()},
                    {providerFile, account.provider}});
}

bool AccountFiles::Replace(const Json& contents) const {
    // If the journal can't be written, the three files are untouched. Once it is there the change
    // counts as made, because the next Read goes on with whatever Finish doesn't manage now.
    if (!ReplaceFile(folder / journal, contents.dump())) return false;
    Finish();
    return true;
}

void AccountFiles::BackUp() const {
    if (folder.empty()) return;
    ReplaceFile(folder / tokensBackup, ReadOr(tokensFile));
    ReplaceFile(folder / userBackup, ReadOr(userFile));
}

bool AccountFiles::Restore() const {
    std::string tokens = folder.empty() ? "" : ReadOr(tokensBackup);
    return !tokens.empty() && Replace({{tokensFile, tokens}, {userFile, ReadOr(userBackup)}});
}

void AccountFiles::Finish() const {
    if (!std::filesystem::exists(folder / journal)) return;
    Json files = Json::parse(ReadFile(folder / journal), nullptr, false);
    bool whole = true;
    // A name that the journal lacks keeps its file; one with an empty text loses it, as an account
    // without a provider does.
    for (const char* name : {tokensFile, userFile, providerFile}) {
        if (!files.is_object() || !files.value(name, Json()).is_string()) continue;      // damaged: the three are as they were
        std::string text = files[name];
        if (text.empty()) std::filesystem::remove(folder / name);
        else whole &= ReplaceFile(folder / name, text);
    }
    // After a failed write the journal stays, and the next run repeats all of it.
    if (whole) std::filesystem::remove(folder / journal);
}

std::string AccountFiles::ReadOr(const char* name) const {
    return std::filesystem::exists(folder / name) ? ReadFile(folder / name) : "";
}

Account AccountFiles::Read() const {
    Account account;
    if (folder.empty()) return account;
    try {
        Finish();
        std::string tokens = ReadOr(tokensFile);
        if (tokens.empty()) return account;
        Json read = ReadModel("AuthServer", "TokenResponse", Json::parse(tokens));
        // The tokens come first, with the id taken from the access token. If the user's file is
        // then missing or broken, the exception still leaves an account with tokens.
        account = {TextOf(read["access_token"]), TextOf(read["refresh_token"]), {{"id", UserOf(TextOf(read["access_token"]))}},
                   ReadOr(providerFile)};
        account.user = ReadModel("AuthServer", "User", Json::parse(ReadOr(userFile)));
    } catch (const std::exception&) {            // its text might quote a token
        LogError("Failed to deserialize {}", account.Id().empty() ? "token data: the device asks for its account again" : "user data; the tokens are good");
    }
    return account;
}
