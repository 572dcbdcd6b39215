/*
 * Each of the three ants is happy when its season is outside or in one of the two jars. TurnPage
 * changes the season outside, Preserve copies it into a jar, and both call Look, which updates the
 * smiles and wins when all three are happy. Three places for three ants mean that each season must
 * be there exactly once.
 */
#include "game/levels/framework/Level.h"

// Seasons can be preserved like strawberries: hold a jar up to the window.
class Level671 : public LevelBase {
    PIECE(Node, window, view, calendar, sign, page);
    PIECES(Node, jars, 2);
    PIECES(Node, tastes, 2);             // what is to be seen in them
    PIECES(Node, lids, 2);
    PIECES(Node, ants, 3);
    PIECES(Node, smiles, 3);
    PICTURE(summer, autumn, snow, sun, leaf, flake);
    // The order matters: a season's value is also the index of the ant that likes it. None is the
    // number of seasons and matches no ant.
    enum Season { Summer, Autumn, Snow, None };
    Season outside = Snow;
    std::vector<Season> kept = {None, None};

    void Start() override {
        WhenTapped(calendar, [this] { TurnPage(); });
        WhenBrought(jars, window, [this](int jar) { Preserve(jar); });
        WhenBrought(jars, ants, [this](int jar, int ant) { Offer(jar, ant); });
        Look();
    }

    const Picture& PictureOf(Season season) const {
        return season == Summer ? summer : season == Autumn ? autumn : snow;
    }

    Routine TurnPage() {
        Play("swish");
        // After Snow, (2 + 1) % 3 gives Summer again, so None is never outside.
        outside = Season((outside + 1) % None);
        view->SetPicture(PictureOf(outside));
        sign->SetPicture(outside == Summer ? sun : outside == Autumn ? leaf : flake);
        // A jar still held up to the window takes in the new season at once, and what it kept
        // before is lost.
        for (int jar : {0, 1})
            if (jars[jar].IsHeld() && jars[jar].Meets(window)) Preserve(jar);
        Look();
        page->SetPlace(calendar->Place());
        page->Show();
        page->TurnTo(-60, 0.8f);
        co_await page->MoveBy({-60, -330}, 0.8f, Ease::InQuad);
        page->Hide();
        // The same page is used for the next turn, so it has to start straight again.
        page->angle = 0;
    }

    void Preserve(int jar) {
        Play("pop");
        SendHome(window);                // it may have been brought to the jar
        kept[jar] = outside;
        tastes[jar].SetPicture(PictureOf(outside));
        tastes[jar].FadeIn(0.3f);
        lids[jar].MoveTo({0, 62}, 0.3f);
        lids[jar].TurnTo(0, 0.3f);
        Look();
    }

    void Offer(int jar, int ant) {
        Season season = kept[jar];
        const char* taste = season == ant ? "Mine! Pop it on the shelf. It'll keep." : "That's not my flavour.";
        Refuse(jars[jar], ants[ant], season == None ? "It's empty!" : taste);
    }

    void Look() {
        bool allHappy = true;
        for (int ant : {0, 1, 2}) {
            bool happy = ant == outside || ant == kept[0] || ant == kept[1];
            smiles[ant].SetShown(happy);
            allHappy = allHappy && happy;
        }
        if (allHappy) Win(Enjoy());
    }

    Routine Enjoy() {
        co_await Wait(0.6f);
        for (int jar : {0, 1}) {
            Play("pop");
            jars[jar].ToFront();
            // A win leaves no jar empty and no season twice, so kept is a valid index here. With
            // Snow outside and Summer and Autumn in the jars, these go to ants 0 and 1, and ant 2
            // runs to the window.
            jars[jar].MoveTo(ants[kept[jar]].Place() - Vec2{0, 60}, 0.6f);
            tastes[jar].StartPlaying("shake", 4, 0.3f);
            co_await Wait(0.4f);
        }
        Play("steps");
        Node& runner = ants[outside];
        runner.ScaleTo(0.6f, 0.9f);
        co_await runner.JumpTo(window->Place() - Vec2{60, 50}, 120, 0.9f);
        Say(runner, "Mine's the biggest!");
        runner.StartPlaying("bob", 20, 0.4f);
        co_await Wait(1);
    }
};
LEVEL(Level671);
