#include "backend/Backend.h"
#include "backend/StandIn.h"
#include "engine/base/Files.h"
#include "game/GameManager.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/services/SocialLoginService.h"
#include "services/TellTale.h"
#include "tests/TestFolder.h"
#include "tests/TestGame.h"

#include <dlfcn.h>
#include <gtest/gtest.h>

namespace fs = std::filesystem;

// Every file is replaced by renaming a new one. Who listens hears of it just before; what the game has asked the servers
// until then has reached them.
static std::function<void()> beforeRename;
// Held through the hook and the real rename, so that no other rename changes the folders while
// they are being copied.
static std::mutex renaming;
// Set while the program starts, on the thread that later runs the tests and with them the games.
// The servers rename on threads of their own.
static const std::thread::id gameThread = std::this_thread::get_id();
// A definition in the program goes before the one in the C library, so calls from the game and the
// servers land here. RTLD_NEXT finds the library's own, which still does the work.
extern "C" int rename(const char* from, const char* to) noexcept {
    static const auto real = reinterpret_cast<int (*)(const char*, const char*)>(dlsym(RTLD_NEXT, "rename"));
    // The wait gives the servers time to take in what was sent. It comes before the lock, since
    // with the lock held they could not finish a write of their own.
    if (std::this_thread::get_id() == gameThread && beforeRename) std::this_thread::sleep_for(std::chrono::milliseconds(5));
    std::lock_guard lock(renaming);
    if (beforeRename) beforeRename();
    return real(from, to);
}

class CloudTest : public testing::Test {
protected:
    static std::unique_ptr<TestGame> Start(const fs::path& home, const StandIn& servers) {
        fs::create_directories(home);
        return std::make_unique<TestGame>("", home, servers.Address());
    }
    // Goes the player's way through the panel and returns once the progress is uploaded too. It
    // needs saveProgress in sight, so tests that have passed a level call OpenLevel(0) first.
    static bool SignIn(TestGame& game, const std::string& player) {
        if (!game.Until([&] { return game.app.backend.IsAuthenticated(); })) return false;
        game.Run(1);
        game.Tap("saveProgress");
        game.Tap("provider");
        game.Tap("choice", player);
        return game.Until([&] { return !game.app.socialLogin.IsBusy(); }) && IsSaved(game);
    }
    // Nothing is pending either when nobody is signed in, so the provider is asked as well.
    static bool IsSaved(TestGame& game) {
        return game.Until([&] { return game.app.preferences.Int("social_login_upload_pending") == 0; })
            && !game.app.socialLogin.LinkedProvider().empty();
    }
    // Goes straight to the service, from whatever screen is shown, and unlike SignIn doesn't wait
    // for the upload. The choice may not appear if the attempt fails early.
    static bool ChangeTo(TestGame& game, const std::string& player) {
        bool well = false;
        game.app.socialLogin.SignIn("GOOGLE", [&](bool signedIn) { well = signedIn; });
        game.Run(1);
        if (game.Seen("choice")) game.Tap("choice", player);
        return game.Until([&] { return !game.app.socialLogin.IsBusy(); }) && well;
    }
    // Writes to the wallet of whoever is signed in, past the game's own saving, as if another
    // device had done it. The game learns of it when it next fetches.
    static void WriteCopy(TestGame& game, const Json& copy) {
        Json arguments = {{"body", {{"zn1_progress_v1", copy}}}};
        auto written = game.app.backend.Call("Game.WalletRestControllerApi.UpdateData", arguments);
        ASSERT_TRUE(game.Until([&] { return written.await_ready(); }));
    }
    // Raises the last unlocked level by one and brings no coins. An advertisement may cover the
    // screen afterwards and is closed, or it would stand in the way of the next tap.
    static void Pass(TestGame& game) {
        game.app.game.OpenLevel(game.app.game.LastUnlockedLevel());
        game.Run(1);
        game.Tap("answer");
        game.Run(2);
        if (game.app.layers.Find("HouseAd")) game.Tap("close");
    }

    // The servers keep their files in this folder, so it is declared first and removed last.
    const TestFolder folder;
    const std::unique_ptr<StandIn> servers = std::make_unique<StandIn>(folder / "servers");
};

TEST_F(CloudTest, TwoDevicesAgreeAfterAnEvening) {
    auto phone = Start(folder / "phone", *servers), tablet = Start(folder / "tablet", *servers);
    Pass(*phone);
    phone->app.game.AddCoins(30);
    phone->app.game.OpenLevel(0);
    ASSERT_TRUE(SignIn(*phone, "Anna"));
    for (int level = 0; level < 3; level++) Pass(*tablet);
    tablet->app.game.AddCoins(5);
    tablet->app.game.OpenLevel(0);
    ASSERT_TRUE(SignIn(*tablet, "Anna"));
    // The 50 of a new game count once for both devices: 50 + 30 + 5.
    EXPECT_EQ(tablet->app.game.Coins(), 85);

    int expected = 85;
    for (int turn = 0; turn < 6; turn++) {
        auto& device = turn % 2 ? tablet : phone;
        if (turn == 3) device = Start(folder / "tablet", *servers);              // it starts anew
        else device->app.outside.cameBack();
        ASSERT_TRUE(device->Until([&] { return device->app.game.Coins() == expected; })) << turn;
        Pass(*device);
        int change = turn == 4 ? -25 : 10 * turn + 5;          // never nothing: by that the other device knows it
        device->app.game.AddCoins(change);
        expected += change;
        ASSERT_TRUE(IsSaved(*device)) << turn;
        EXPECT_EQ(device->app.game.Coins(), expected) << turn;
    }
    phone->app.outside.cameBack();
    EXPECT_TRUE(phone->Until([&] { return phone->app.game.Coins() == expected; }));
    EXPECT_EQ(phone->app.game.LastUnlockedLevel(), tablet->app.game.LastUnlockedLevel());
    // The phone had reached level 2 and the tablet 4. The higher one counts, and the six turns add
    // one each.
    EXPECT_EQ(phone->app.game.LastUnlockedLevel(), 10);
}

TEST_F(CloudTest, AnotherAccountHasItsOwnProgress) {
    auto game = Start(folder / "phone", *servers);
    Pass(*game);
    game->app.game.AddCoins(100);
    game->app.game.OpenLevel(0);
    ASSERT_TRUE(SignIn(*game, "Anna"));
    auto other = Start(folder / "tablet", *servers);
    other->app.game.AddCoins(7);
    ASSERT_TRUE(SignIn(*other, "Ben"));
    // Ben has 50 + 7 and Anna 50 + 100. Neither the coins nor the level of one may go along to the
    // other.
    for (auto& [player, coins, level] : {std::tuple("Ben", 57, 1), {"Anna", 150, 2}}) {
        ASSERT_TRUE(ChangeTo(*game, player));
        EXPECT_EQ(game->app.game.Coins(), coins);
        EXPECT_EQ(game->app.game.LastUnlockedLevel(), level);
    }
}

// Whatever the servers answer while two players change places, each finds what is hers.
TEST_F(CloudTest, TwoPlayersOnOneDeviceNeverMix) {
    // These are the books of the test: now points to whoever should be signed in, and follows a
    // change only if the game says that it succeeded.
    struct { int coins, level; } anna{150, 2}, ben{57, 1}, *now = &anna;
    auto phone = Start(folder / "phone", *servers), tablet = Start(folder / "tablet", *servers);
    tablet->app.game.AddCoins(7);
    ASSERT_TRUE(SignIn(*tablet, "Ben"));
    Pass(*phone);
    phone->app.game.AddCoins(100);
    phone->app.game.OpenLevel(0);
    ASSERT_TRUE(SignIn(*phone, "Anna"));
    for (const char* order : {"503", "404", "302", "empty", "401", "404", "well", "well"}) {
        SCOPED_TRACE(order);
        servers->Obey(std::string("/v1/wallet ") + order);
        bool isChanged = ChangeTo(*phone, now == &anna ? "Ben" : "Anna");
        if (isChanged) now = now == &anna ? &ben : &anna;
        // The servers still misbehave here, so these five are earned while the change may have
        // half happened. They belong to whoever the game says is signed in.
        phone->app.game.AddCoins(5);
        now->coins += 5;
        phone->Run(10);
        servers->Obey("/v1/wallet well");
        phone = Start(folder / "phone", *servers);
        phone->app.outside.cameBack();
        ASSERT_TRUE(IsSaved(*phone));
        EXPECT_EQ(phone->app.game.Coins(), now->coins);
        EXPECT_EQ(phone->app.game.LastUnlockedLevel(), now->level);
    }
    // The tablet was Ben's all the while and has to learn what he earned on the phone.
    tablet->app.outside.cameBack();
    EXPECT_TRUE(tablet->Until([&] { return tablet->app.game.Coins() == ben.coins; }));
}

TEST_F(CloudTest, DevicesThatWriteAtOnceOverwriteNothing) {
    auto phone = Start(folder / "phone", *servers), tablet = Start(folder / "tablet", *servers);
    ASSERT_TRUE(SignIn(*phone, "Anna") && SignIn(*tablet, "Anna"));
    servers->Obey("/v1/wallet late 0.05");
    phone->app.game.AddCoins(50);
    tablet->app.game.AddCoins(7);
    // One thread drives both games: for each frame of the phone the tablet gets one too, so that
    // their delayed writes overlap.
    EXPECT_TRUE(phone->Until([&] {
        tablet->Run(TestGame::frame);
        return phone->app.preferences.Int("social_login_upload_pending") + tablet->app.preferences.Int("social_login_upload_pending") == 0;
    }));
    // A fresh device knows just what the servers have, so it shows whether one write has replaced
    // the other. Its own 50 add nothing: 50 + 50 + 7.
    auto third = Start(folder / "third", *servers);
    ASSERT_TRUE(SignIn(*third, "Anna"));
    EXPECT_EQ(third->app.game.Coins(), 107);
}

// An older game on another device knows of no ledger.
TEST_F(CloudTest, ACopyThatOnlyCountsBulbsBringsNone) {
    auto phone = Start(folder / "phone", *servers);
    phone->app.game.AddCoins(100);
    ASSERT_TRUE(SignIn(*phone, "Anna"));
    // A count above ours lifts it, as from 125 to 130 and then to 180. An equal or smaller one
    // changes nothing, so the copy of 50 leaves 180. What is spent here after the copy was written
    // still comes off: 150 less 25 is 125, not 150 again.
    struct { int counted, spentHere, left; } copies[] = {{150, 0, 150}, {150, 0, 150}, {150, 25, 125}, {130, 0, 130}, {180, 0, 180}, {50, 0, 180}};
    for (auto& [counted, spentHere, left] : copies) {
        WriteCopy(*phone, {{"schemaVersion", 1}, {"coinCount", counted}, {"lastUnlockedLevel", 1}, {"reachedLevel", 1}});
        phone->app.game.AddCoins(-spentHere);
        phone->app.outside.cameBack();
        // If nothing was spent, nothing is pending and IsSaved would be content at once. This
        // second lets the game fetch the copy first.
        phone->Run(1);
        ASSERT_TRUE(IsSaved(*phone));
        EXPECT_EQ(phone->app.game.Coins(), left) << counted;
    }
}

TEST_F(CloudTest, ACopiedHomeFolderIsAnotherDevice) {
    auto old = Start(folder / "old", *servers);
    ASSERT_TRUE(SignIn(*old, "Anna"));
    old->app.game.AddCoins(100);                 // not saved yet
    old->Run(1);
    old.reset();
    // Both folders now hold the same 100 coins that are still to be saved. Each will send them,
    // but they may count once: 150, then 160, 180, 210 and 250.
    fs::copy(folder / "old", folder / "new");
    int expected = 150;
    for (int earned : {10, 20, 30, 40}) {
        // 10 and 30 are earned in the old folder, 20 and 40 in the new one, so each has to take in
        // what the other saved meanwhile.
        auto pc = Start(folder / (earned % 20 ? "old" : "new"), *servers);
        pc->app.game.AddCoins(earned);
        ASSERT_TRUE(IsSaved(*pc));
        // The macro evaluates its arguments once, so the sum grows by one step a turn.
        EXPECT_EQ(pc->app.game.Coins(), expected += earned);
    }
}

// The window is closed while the player still waits for the mark.
TEST_F(CloudTest, ClosingTheWindowSavesTheEvening) {
    for (const char* order : {"well", "silent"}) {
        auto phone = Start(folder / order, *servers);
        ASSERT_TRUE(SignIn(*phone, order == std::string("well") ? "Anna" : "Ben"));
        // This comes after the sign-in, which needs a wallet that answers.
        servers->Obey(std::string("/v1/wallet ") + order);
        phone->app.game.OpenLevel(1);
        phone->Run(70);
        phone->Tap("answer");
        phone->app.game.AddCoins(30);
        auto begun = std::chrono::steady_clock::now();
        // Finish has to store the level and try the upload, but may not wait long for servers that
        // are silent. The limit is in real time, since the game's clock is moved by the test.
        phone->app.Finish();
        EXPECT_LT(std::chrono::steady_clock::now() - begun, std::chrono::seconds(5));
        phone.reset();
        Preferences stored(folder / order / "preferences.json");
        EXPECT_EQ(stored.Int("lastUnlockedLevel"), 2);
        EXPECT_GE(stored.Int("KorvoTimer.SecondsPast"), 70);
        // With silent servers the mark has to stay, so that the next start uploads again. With
        // good ones it is gone, which shows that Finish itself got the progress through.
        EXPECT_EQ(stored.Int("social_login_upload_pending"), order == std::string("silent"));
    }
}

// However they say that there is nothing yet, how briefly they confirm, and how often the copy has been wrapped.
TEST_F(CloudTest, ServersOfFewWordsKeepTheProgress) {
    int round = 0;
    for (const char* order : {"PUT/v1/wallet brief", "GET/v1/wallet unknown ", "GET/v1/wallet unknown null", R"(GET/v1/wallet unknown " ")"}) {
        SCOPED_TRACE(order);
        const fs::path place = folder / std::to_string(round++);
        // Each order gets servers of its own, so that no earlier order or player plays a part.
        StandIn own(place / "servers");
        own.Obey(order);
        auto phone = Start(place / "phone", own);
        phone->app.game.AddCoins(10);
        ASSERT_TRUE(SignIn(*phone, "Anna"));
        Json players = Json::parse(ReadFile(place / "servers/players.json"));
        Json copy = players.begin().value()["wallet"]["zn1_progress_v1"];
        EXPECT_EQ(copy["coinCount"], 60);
        EXPECT_TRUE(ChangeTo(*phone, "Ben"));
        // The counter has already been raised, so just the first order goes on. Under the others
        // the servers keep saying that there is nothing, and what was saved could not be read
        // back.
        if (round > 1) continue;
        EXPECT_TRUE(ChangeTo(*phone, "Anna"));
        // The copy becomes text, the text a JSON string, and that string is sent as a string once
        // more. Whoever reads it has to parse twice to reach the object.
        WriteCopy(*phone, Json(copy.dump()).dump());
        auto tablet = Start(place / "tablet", own);
        ASSERT_TRUE(SignIn(*tablet, "Anna"));
        EXPECT_EQ(tablet->app.game.Coins(), 60);
    }
}

// What a newer game has saved isn't for this one to touch. The player can still change to another account.
TEST_F(CloudTest, ANewerCopyStaysAsItIs) {
    auto game = Start(folder / "phone", *servers), other = Start(folder / "tablet", *servers);
    ASSERT_TRUE(SignIn(*game, "Anna"));
    ASSERT_TRUE(SignIn(*other, "Ben"));
    // This is the whole wallet, so the comparison at the end also notices a member that the game
    // has added beside the copy.
    Json newer = {{"zn1_progress_v1", {{"schemaVersion", 2}}}};
    WriteCopy(*game, newer["zn1_progress_v1"]);
    game->app.game.AddCoins(10);
    ASSERT_TRUE(ChangeTo(*game, "Ben"));
    EXPECT_TRUE(IsSaved(*game));
    // Ben had 50. The 10 could not be saved into Anna's newer copy and so come along.
    EXPECT_EQ(game->app.game.Coins(), 60);
    Json players = Json::parse(ReadFile(folder / "servers/players.json"));
    EXPECT_TRUE(std::ranges::any_of(players, [&](const Json& player) { return player["wallet"] == newer; }));
}

// Whoever is killed in the midst of a request may have been heard, or will be heard late.
TEST_F(CloudTest, ThreeDevicesEndWithTheSameProgress) {
    static constexpr const char* moods[] = {"well", "well", "503", "404", "401", "302", "empty", "brief", "twice", "late 0.05", "late 0.5", "silent"};
    std::unique_ptr<TestGame> devices[3];
    auto start = [&](size_t i) {
        // The old game goes first, possibly with a request under way, and leaves its folder to the
        // new one.
        devices[i].reset();
        devices[i] = Start(folder / std::to_string(i), *servers);
    };
    for (size_t i : {0, 1, 2}) {
        start(i);
        ASSERT_TRUE(SignIn(*devices[i], "Anna"));
    }
    // Without shuffling the seed is 0, so each run plays the same evening.
    Random random(uint32_t(testing::UnitTest::GetInstance()->random_seed()));    // --gtest_shuffle gives others
    int coins = 50, level = 1;
    for (int turn = 0; turn < 30; turn++) {
        servers->Obey(std::string("/v1/wallet ") + moods[random.Below(std::size(moods))]);
        const size_t i = size_t(random.Below(3));
        if (random.Below(3) == 0) start(i);
        if (random.Below(4) == 0) Pass(*devices[i]);
        // The level can come from a pass just now or from another device, so the highest one seen
        // is kept.
        level = std::max(level, devices[i]->app.game.LastUnlockedLevel());
        int change = random.Below(20) - 5;
        devices[i]->app.game.AddCoins(change);
        coins += change;
        devices[i]->Run(random.Between(0.1f, 12));
    }
    servers->Obey("/v1/wallet well");
    for (size_t i : {0, 1, 2}) {
        start(i);
        // One more coin gives each device something to save, so IsSaved waits for a real exchange.
        // That is where the 3 at the end comes from.
        devices[i]->app.game.AddCoins(1);
        ASSERT_TRUE(IsSaved(*devices[i]));
    }
    for (auto& device : devices) {
        device->app.outside.cameBack();
        // The result is dropped because the comparison below says more when it fails.
        device->Until([&] { return device->app.game.Coins() == coins + 3; });
        EXPECT_EQ(device->app.game.Coins(), coins + 3);
        EXPECT_EQ(device->app.game.LastUnlockedLevel(), level);
    }
}

// Whatever the servers do meanwhile, the player plays on, and all is there once they are well again.
TEST_F(CloudTest, NoAnswerCostsBulbsOrMakesAny) {
    auto phone = Start(folder / "phone", *servers), tablet = Start(folder / "tablet", *servers);
    ASSERT_TRUE(SignIn(*phone, "Anna"));
    ASSERT_TRUE(SignIn(*tablet, "Anna"));
    int expected = 50;
    for (const char* order : {"500", "404", "302", "empty", "401", "late 0.2", "silent"}) {
        SCOPED_TRACE(order);
        servers->Obey(std::string("/v1/wallet ") + order);
        phone->app.game.AddCoins(10);
        phone->Run(40);
        EXPECT_EQ(phone->app.game.Coins(), expected += 10);
        servers->Obey("/v1/wallet well");
        // After the silence the phone starts anew, so the 10 that nobody confirmed have to come
        // from its folder.
        if (order == std::string("silent")) phone = Start(folder / "phone", *servers);
        phone->app.outside.cameBack();
        ASSERT_TRUE(IsSaved(*phone));
        EXPECT_EQ(phone->app.game.Coins(), expected);
        tablet->app.outside.cameBack();
        EXPECT_TRUE(tablet->Until([&] { return tablet->app.game.Coins() == expected; }));
    }
}

// The game's process ends at each write of its own, after its last request was heard, and at each write of the servers,
// before it was. The player starts it again and finds what she had when it ended, or what she was just getting: never
// less, never more.
TEST_F(CloudTest, NothingIsLostWheneverTheGameEnds) {
    struct State {
        int coins, level;
        bool operator==(const State&) const = default;
    };
    auto stateOf = [](App& app) { return State{app.game.Coins(), app.game.LastUnlockedLevel()}; };
    const fs::path evening = folder / "evening";
    std::vector<State> seen = {{50, 1}};
    // A 4 here means that the copy was made when four states had been seen, the last of them
    // seen[3].
    std::vector<size_t> ends;                    // how much had been seen at each
    {
        StandIn own(evening / "servers");
        // Anna gets 300 coins and Ben 57 before the hook is set, so these writes make no copies.
        auto tablet = Start(folder / "tablet", own);
        tablet->app.game.AddCoins(250);
        ASSERT_TRUE(SignIn(*tablet, "Anna"));
        tablet = Start(folder / "Ben's", own);
        tablet->app.game.AddCoins(7);
        ASSERT_TRUE(SignIn(*tablet, "Ben"));
        tablet.reset();

        // The copy takes in the game's folder and the servers' together, as they are just before
        // the rename. A failed attempt is repeated into the same place, which is why existing
        // files are overwritten.
        beforeRename = [&] {
            std::error_code gone;                // the game may just be deleting a file
            do fs::copy(evening, folder / std::to_string(ends.size()), fs::copy_options::recursive | fs::copy_options::overwrite_existing, gone);
            while (gone);
            ends.push_back(seen.size());
        };
        auto game = Start(evening / "phone", own);
        // A state is noted after the frame that brought it, so a write within that frame is
        // counted with the state before.
        game->afterFrame = [&] {
            std::lock_guard lock(renaming);      // the servers write on a thread of their own
            if (State now = stateOf(game->app); now != seen.back()) seen.push_back(now);
        };
        Pass(*game);
        Pass(*game);
        game->app.game.OpenLevel(3);
        game->Run(1);
        game->Tap("ad");
        game->Run(5);
        game->Tap("close");
        game->Tap("hint");
        game->Back();
        game->app.game.OpenLevel(0);
        EXPECT_TRUE(SignIn(*game, "Anna"));
        game->app.game.OpenLevel(3);
        game->Run(1);
        game->Tap("skip");
        game->Tap("skip");
        // The gift needs a new day.
        game->clock.now += std::chrono::hours(25);
        game->app.OpenPopup("DailyGiftPanel");
        game->Run(3);
        game->Tap("claim");
        game->Run(5);
        Pass(*game);
        EXPECT_TRUE(IsSaved(*game));
        EXPECT_TRUE(ChangeTo(*game, "Ben") && ChangeTo(*game, "Anna"));
        // With the lock held no server is in the midst of a copy, and closing the game makes none.
        std::lock_guard lock(renaming);
        beforeRename = {};
    }
    // The sum follows the evening: Anna's 300, the advertisement, the hint, the skipped level and
    // the gift. Two passes lead to level 3, the skip to 4 and the last pass to 5.
    EXPECT_EQ(seen.back(), (State{300 + 25 - 25 - 50 + 20, 5}));
    // Should the replaced rename not be called, there would be no copies, and the loop below would
    // pass without having checked anything.
    EXPECT_GT(ends.size(), 20u);
    for (size_t end = 0; end < ends.size(); end++) {
        SCOPED_TRACE(end);
        const fs::path left = folder / std::to_string(end);
        StandIn again(left / "servers");
        auto game = Start(left / "phone", again);
        ASSERT_TRUE(game->Until([&] { return game->app.backend.IsAuthenticated(); }));
        // Without an account the folder alone has to hold the progress. With one the game must
        // first agree with the servers, which may have heard more or less than it stored.
        if (!game->app.socialLogin.LinkedProvider().empty()) {
            game->app.outside.cameBack();
            ASSERT_TRUE(IsSaved(*game));
        }
        // If three states had been seen, had is seen[2] and next is seen[3], which the game may
        // have stored before its frame was over. Copies made after the last change have no next,
        // so both are the last state.
        State found = stateOf(game->app), had = seen[ends[end] - 1], next = seen[std::min(ends[end], seen.size() - 1)];
        EXPECT_TRUE(found == had || found == next) << found.coins << " bulbs, level " << found.level << " after " << had.coins << ", " << had.level;
    }
}

TEST_F(CloudTest, ThePanelKnowsWhoIsSignedInAndWhyNobodyIs) {
    auto game = Start(folder / "phone", *servers);
    ASSERT_TRUE(SignIn(*game, "Anna"));
    game->Run(2);
    game->app.Show("Settings");
    game->Run(1);
    game->Tap("saveProgress");
    EXPECT_TRUE(game->Seen("provider", "Switch account"));
    servers->Obey("/ 503");
    game->Tap("provider");
    game->Tap("choice", "Ben");
    game->Run(121);                              // it may still be tried, but the player is told
    Scene* panel = game->app.layers.Find("SocialLoginPanel");
    ASSERT_TRUE(panel);
    EXPECT_EQ(dynamic_cast<Label&>(*panel->root.Find("subtitle")).Text(), game->app.strings.Text("no_connection_text"));

    servers->Obey("/ well");
    servers->Obey("/v1/social silent");
    game->Tap("provider");
    game->Tap("choice", "Ben");
    // An attempt is given up after about two minutes. Were the time of the first one still
    // running, the second would end too early, so it has to be busy after 117 seconds and done
    // four later.
    game->Run(117);
    EXPECT_TRUE(game->app.socialLogin.IsBusy());             // the failure before hasn't ended this one
    game->Run(4);
    EXPECT_FALSE(game->app.socialLogin.IsBusy());
    servers->Obey("/v1/social well");
    EXPECT_TRUE(ChangeTo(*game, "Ben"));
}

TEST_F(CloudTest, WhoSignsInOnTheSuccessScreenIsCountedWhateverShePlayedBefore) {
    auto tablet = Start(folder / "tablet", *servers);
    tablet->app.game.AddCoins(100);
    ASSERT_TRUE(SignIn(*tablet, "Anna"));
    // The promotion has to be configured before the phone starts, as it comes right after the
    // first level.
    ReplaceFile(folder / "phone/remote.json", R"({"social_login_config": {"promoEnabled": true, "promoFirstLevel": 1}})");
    auto phone = Start(folder / "phone", *servers);
    ASSERT_TRUE(phone->Until([&] { return phone->app.backend.IsAuthenticated(); }));
    std::string told;
    phone->app.tellTale.told.Add([&](const std::string& line) { told += line + '\n'; });
    Pass(*phone);
    servers->Obey("/v1/social/is-linked 503");               // so nobody says that she is new
    phone->Tap("next");
    phone->Tap("provider");
    phone->Tap("choice", "Anna");
    EXPECT_TRUE(phone->Until([&] { return !phone->app.socialLogin.IsBusy(); }));
    EXPECT_EQ(phone->app.Shown(), "StartScreen");
    EXPECT_NE(told.find("c_social_login_promo_converted"), told.npos) << told;
    EXPECT_EQ(told.find("c_social_login_promo_dismissed"), told.npos);
    // The line break makes this match the bare event alone, not the longer names that begin the
    // same way.
    EXPECT_EQ(told.find("c_social_login\n"), told.npos);
}
