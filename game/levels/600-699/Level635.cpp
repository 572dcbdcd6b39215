/*
 * Splits one cloud into four, one for each boy, and wins at the fourth. Hitting, swiping or
 * drawing over a cloud all lead to Split, which shrinks it and sends a second one of the same size
 * to its own home. count is the number of clouds out and also the index of the next. isBusy keeps
 * two splits at least two seconds apart.
 */
#include "game/levels/framework/Level.h"

// Brothers share everything, the mosquitoes too: a cloud that is hit is two clouds.
class Level635 : public LevelBase {
    PIECE(Node, swatter);
    PIECES(Node, clouds, 4);
    PIECES(Node, boys, 4);
    PIECES(Person, heads, 4);
    static constexpr float half = 0.78f, busy = 2;       // seconds in which they move house
    int count = 1;
    bool isBusy = false;

    void Start() override {
        WhenPasses(swatter, clouds, [this](Node& cloud) { Split(cloud); });
        WhenSwiped(clouds, [this](Node& cloud) { Split(cloud); });
        WhenDrawn(clouds, [this](Node& cloud) { if (cloud.IsShown()) Split(cloud); });
        for (int i = 1; i < boys.size(); i++)
            WhenTapped(boys[i], [this, i] { Say(boys[i], i < count ? "Who let them in?" : "Such a lovely night ..."); });
        Repeat("bee", 5);
    }

    void Step() override {
        // A lone cloud keeps its starting offset from the first boy wherever he goes. From the
        // first split on it is left alone.
        if (count == 1) clouds[0].position = boys[0].position + clouds[0].Home() - boys[0].Home();
    }

    Routine Split(Node& cloud) {
        if (isBusy) co_return Say(clouds[0], "Hang on! We're moving house!");
        isBusy = true;
        Play("swish");
        // Both are picked with the old count, before it is raised further down, so they belong to
        // the same boy.
        Node &other = clouds[count], &brother = heads[count];
        cloud.ScaleTo(cloud.scale.x * half, 0.3f);
        other.SetPlace(cloud.Place());
        other.scale = cloud.scale * half;
        other.Show();
        other.MoveTo(other.Home(), 0.8f);
        heads[count++].SetFace("anguished-face");
        if (count == clouds.size()) Win(Race());
        else Say(brother, "Ow!");
        co_await Wait(busy);
        isBusy = false;
    }

    Routine Race() {
        // The last cloud needs these 0.8 seconds to reach its boy.
        co_await Wait(0.8f);
        for (Person& head : heads) {
            head.SetFace("face-screaming-in-fear");
            Say(head, "Ow!");
        }
        co_await Wait(1.4f);
        Play("jump");
        for (int hop = 0; hop < 5; hop++) {
            for (int i = 0; i < boys.size(); i++) {
                boys[i].JumpTo(boys[i].position + Vec2{170, 0}, 90, 0.4f);
                clouds[i].MoveBy({170, 0}, 0.4f);
            }
            // Slightly longer than a hop, so the next one starts from where the boys have landed.
            // Five hops of 170 carry them 850.
            co_await Wait(0.42f);
        }
    }
};
LEVEL(Level635);
