#include "engine/draw/Film.h"
#include "engine/scene/SceneReader.h"
#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/screens/Screen.h"
#include "sdk/CrossPromo.h"
#include "services/Analytics.h"

// Speaks of another game of the maker: the one whose turn it is, with its film where one can be shown.
class CrossPromoPanel : public Screen {
    PIECE(Node, picture, play);
    PIECE(Label, promo);
    std::optional<Film> film;

    void Start() override {
        App& app = GetApp();
        const CrossPromo::Game* next = app.crossPromo.Next();
        const CrossPromo::Game game = next ? *next : CrossPromo::Game{"Pelmora", "pelmora", ""};
        ShowPicture(game.store.substr(game.store.rfind('.') + 1));
        ShowFilm(app.crossPromo.FilmOf(game));
        promo->SetText(app.strings.Text("promo_title", game.name));
        app.analytics.LogEvent("c_crosspromo_shown");
        WhenTapped(play, [&app, store = game.store] {
            if (!store.empty()) app.outside.Open(fmt::format(Links::game, store));
            app.analytics.LogEvent("c_crosspromo_clicked");
        });
    }

    // The one that it has on the screen of all other games, if it is there.
    void ShowPicture(const std::string& game) {
        const SceneReader::Json::json_pointer art("/pieces/games/pieces/" + game + "/pieces/picture/art");
        PicturePtr still = GetApp().pictures.Named(SceneReader::Parse(GetApp(), "OtherGames").value(art, "television"));
        picture->size = still->size * (130 / std::max(still->size.x, still->size.y));
        picture->SetPicture(*still);
    }

    void ShowFilm(const std::filesystem::path& file) {
        if (file.empty() || !Film::CanPlay()) return;
        picture->size = {150, 130};
        film.emplace(file, picture->size);
    }

    void Step() override {
        if (!film) return;
        if (PicturePtr image = film->Next()) picture->SetPicture(*image);
    }

    void Stopped() override {
        film.reset();
        Screen::Stopped();
    }
};
SCRIPT(CrossPromoPanel);
