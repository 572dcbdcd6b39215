#include "backend/StandIn.h"
#include "engine/base/Files.h"
#include "engine/net/Http.h"
#include "sdk/CrossPromo.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

namespace fs = std::filesystem;

class CrossPromoTest : public testing::Test {
protected:
    void Fetch(const std::string& language) {
        promo.Fetch(language, true);
        // Nothing tells when the films are there, so this goes on for a fixed 500 rounds: 25
        // seconds for the waits, but at least half a second of real time for the transfers.
        for (int i = 0; i < 500; i++) {
            loop.Run();
            waits.Step(0.05f);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    }
    // Gives name, store and the film's content in one text. Without a film the text ends in a
    // blank.
    std::string Next() {
        const CrossPromo::Game* game = promo.Next();
        if (!game) return "";
        fs::path film = promo.FilmOf(*game);
        return fmt::format("{} {} {}", game->name, game->store, film.empty() ? "" : ReadFile(film));
    }

    // The order matters: each member uses earlier ones, and they are destroyed in reverse, so
    // promo goes before the http, waits and servers it was given.
    const TestFolder folder;
    const fs::path home = folder / "home", offered = folder / "servers/cross";
    StandIn servers{folder / "servers"};
    MainLoop loop;
    Waits waits;
    Http http{loop};
    CrossPromo promo{servers.Address(), home / "films", http, waits};
};

TEST_F(CrossPromoTest, GamesTakeTurnsAndTheirFilmsAreFetchedOnce) {
    // A count comes first, then name, store and film of each game. Windows line ends and the empty
    // line must not shift the three.
    ReplaceFile(offered / "android/games_DE.txt", "2\r\n\r\nEule\r\nowl.game\r\nowl.mp4\r\nFuchs\r\nfox.game\r\nfox.mp4\r\n");
    ReplaceFile(offered / "video/owl.mp4", "a film");
    ReplaceFile(home / "films/fox.mp4", "here already");
    EXPECT_EQ(Next(), "");
    Fetch("DE");
    EXPECT_EQ(Next(), "Fuchs fox.game here already");
    EXPECT_EQ(Next(), "Eule owl.game a film");
    EXPECT_EQ(Next(), "Fuchs fox.game here already");
    // A film already in the folder is shown from there and never asked for.
    for (const std::string& asked : servers.Heard()) EXPECT_NE(asked, "GET /cross/video/fox.mp4");
}

TEST_F(CrossPromoTest, WithoutAListOfItsOwnALanguageHasTheCommonOne) {
    Fetch("FR");
    EXPECT_EQ(Next(), "Halvesk halvesk ");
}

// Whatever a list says, nothing but the films' own folder changes.
TEST_F(CrossPromoTest, NoNameLeadsOutOfTheFolder) {
    for (const char* name : {"../user.dat", "/etc/passwd", "..", ".hidden", "a/b", "a b", "a%2fb", "a\\b"}) {
        // Of the two games A stays with its store and film blanked, while B lacks a film line and
        // is dropped. The huge count must not be believed.
        std::vector<CrossPromo::Game> games = CrossPromo::Read(fmt::format("2000000000\nA\n{0}\n{0}\nB\nb\n", name));
        ASSERT_EQ(games.size(), 1u) << name;
        EXPECT_EQ(games[0].store + games[0].film, "") << name;
    }
    std::string endless = "9999999999999999999999\n";
    // Neither a count too large for an integer nor a thousand games gets more than 20 through.
    for (int i = 0; i < 1000; i++) endless += "A\na\na.mp4\n";
    EXPECT_EQ(CrossPromo::Read(endless).size(), 20u);
    for (const char* list : {"", "-1\nA\na\na\n", "many\nA\na\na\n", "1\nA\n"}) EXPECT_TRUE(CrossPromo::Read(list).empty()) << list;

    // Reading lists, and setting up promo, creates no folder.
    EXPECT_FALSE(fs::exists(home));
}
