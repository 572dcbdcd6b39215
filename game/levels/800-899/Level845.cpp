/*
 * Mime or lady running into the wall and taps on wall or crack all go to Hit. It counts them,
 * widens the crack and tilts the picture further, and the tenth wins with Break.
 */
#include "game/levels/framework/Level.h"

// What can stop him can break.
class Level845 : public LevelBase {
    PIECE(Node, mime, lady, wall, crack, picture, pigeon, luggage, heart);
    static constexpr int strength = 10;
    int hits = 0;

    void Start() override {
        WhenPasses(Pieces{mime, lady}, wall, [&, this](Node& runner) { Hit(runner); });
        WhenTapped(Pieces{wall, crack}, [this] { Hit(mime); });
        WhenPasses(mime, pigeon, [this] { Refuse(mime, pigeon, "Coo! This seat's taken."); });
    }

    void Hit(Node& runner) {
        SendHome(runner);
        runner.Punch(0.12f);
        Play("hit");
        hits++;
        // Taken from the count, not added up: from 0.39 at the first hit to 1.2 at the tenth.
        crack->ScaleTo(0.3f + 0.09f * float(hits), 0.2f);
        picture->TurnTo(-4.0f * float(hits), 0.3f);
        // The count rises by one at a time, so none of these numbers is skipped and each remark
        // comes once.
        if (hits == 1) Say(lady, "That crack's growing. In what?");
        if (hits == strength / 2) Say(lady, "Half of nothing is broken!");
        if (hits == strength - 1) Leave();
        if (hits == strength) Win(Break());
    }

    Routine Leave() {
        Play("bird");
        luggage->Show();
        co_await pigeon->MoveBy({500, 300}, 1.5f, Ease::InQuad);
    }

    // A silent film.
    Routine Break() {
        crack->ScaleTo(2, 0.4f);
        crack->FadeOut(0.5f);
        picture->MoveYTo(-400, 0.6f, Ease::InQuad);
        co_await Wait(1);
        Play("steps");
        co_await mime->JumpTo({70, mime->position.y}, 60, 1.2f);
        Play("kiss");
        heart->PopIn();
    }
};
LEVEL(Level845);
