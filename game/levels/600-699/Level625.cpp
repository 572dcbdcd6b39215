/*
 * Five stars have to be found: four by tapping and the sun by picking it up. A tap goes to Find
 * unless IsCovered sees a cloud in front of the star, and Step blows a cloud away once it has been
 * dragged far enough. Find keeps the stars in a set whose size picks the mark and the captain's
 * words, and the fifth star starts Sail.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <set>

// The sun is a star, too. And so is whoever plays in films.
class Level625 : public LevelBase {
    PIECE(Node, sun, flag, starfish, diva, sailor, ship);
    PIECE(Person, captain);
    PIECES(Node, clouds, 3);
    PIECES(Node, marks, 5);
    const std::vector<std::string> counts = {"One star!", "Two!", "Three!", "Four! One to go!"};
    static constexpr float aside = 120;
    std::set<Node*> found;

    void Start() override {
        Play("sing");
        WhenTapped(Pieces{flag, starfish, diva, sailor}, [this](Node& star) { IsCovered(star) ? void(Play("laugh")) : Find(star); });
        WhenTaken(sun, [this] { Find(sun); });
    }

    void Step() override {
        // Measured from the cloud's home. Dragged to 120 on the right, it flies on to 320; at -130
        // it goes to -330.
        for (Node& cloud : clouds)
            if (cloud.IsHeld() && std::abs(Way(cloud)) >= aside) BlowAway(cloud, Way(cloud) > 0 ? 1.f : -1.f);
    }

    float Way(const Node& cloud) const { return cloud.position.x - cloud.Home().x; }

    bool IsCovered(const Node& star) const {
        return std::ranges::any_of(clouds, [&](const Node& cloud) {
            // A cloud 120 or more from home no longer hides anything, so one that is still fading
            // out doesn't block a tap.
            return std::abs(Way(cloud)) < aside && cloud.Bounds().Meets(star.Bounds());
        });
    }

    void BlowAway(Node& cloud, float side) {
        Play("wind");
        cloud.SetTouchable(false);
        cloud.MoveBy({side * 200, 60}, 1);
        cloud.FadeOut(0.8f);
    }

    void Find(Node& star) {
        // A star found before isn't inserted again, so it brings no second mark and no count.
        if (!found.insert(&star).second) return;
        Play("bell");
        star.Punch(0.2f);
        marks[int(found.size()) - 1].PopIn();
        // There are four lines for five stars: sizes 1 to 4 speak, and 5 wins.
        if (found.size() <= counts.size()) Say(captain, counts[found.size() - 1]);
        else Win(Sail());
    }

    Routine Sail() {
        captain->SetFace("star-struck");
        Say(captain, "Follow those stars!");
        co_await Wait(1.2f);
        Play("engine");
        for (int round = 0; round < 2; round++) {
            co_await ship->MoveXTo(900, 1.5f, Ease::InQuad);
            // Put across to the other side between the two moves, so the ship leaves at 900 and
            // comes in again from -900.
            ship->position.x = -900;
            co_await ship->MoveXTo(0, 1.5f);
            if (round == 0) Say(diva, "Bye-bye!");
            else Say(diva, "Him again?");
        }
    }
};
LEVEL(Level625);
