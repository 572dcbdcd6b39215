/*
 * Tickles a cloud until it snows and gets the boy's mouth open once the snowing cloud is above
 * him. Feed then wins, but with the mouth shut the spoon only goes plop and comes back. Tickle and
 * the moving of the cloud may come in either order, since Open waits for both.
 */
#include "game/levels/framework/Level.h"

// When it snows, everybody's tongue comes out.
class Level225 : public LevelBase {
    PIECE(Node, cloud, snow, nurse, spoon, arm, mouth, overhead);
    PIECE(Person, boy);
    static constexpr float stretch = 0.7f, near = 110;
    static constexpr int full = 5;
    int tickles = 0;
    bool open = false;

    void Start() override {
        WhenTapped(cloud, [this] { Tickle(); });
        WhenTapped(Pieces{nurse, spoon}, [this] { Feed(); });
        WhenBrought(spoon, boy, [this] { Feed(); });
        WhenBrought(cloud, boy, [this] {
            cloud->MoveTo(overhead, 0.4f);
            if (!snow->IsShown()) Say(cloud, "Snow? You'd have to tickle me first!");
        });
        // Near enough is 110 to either side, and height doesn't matter.
        When([this] { return snow->IsShown() && std::abs(cloud->position.x - overhead->position.x) <= near; }, [this] { Open(); });
    }

    void Tickle() {
        Play("wind");
        // Each tickle adds a tenth, from 1.1 to 1.5 at the fifth. Later ones still count, but the
        // cloud grows no more.
        cloud->ScaleTo(1 + 0.1f * float(std::min(++tickles, full)), 0.2f);
        if (tickles < full) return;
        snow->Show();
        if (!open) Say(boy, "Snow! But only over there.");
    }

    void Open() {
        open = true;
        Play("wow");
        boy->SetFace("squinting-face-with-tongue");
        Say(boy, "Snow! Aaaaah!");
        Teach(boy, "tap", "Aaaah! I've got one!");
    }

    void Step() override {
        Vec2 way = spoon->position - arm->position;
        // The arm reaches from its own place to the spoon: scale 1 with the spoon at home, 2 at
        // twice that distance. The spoon's home must not be where the arm is, or this divides by
        // zero.
        arm->scale.x = Length(way) / Distance(spoon->Home(), arm->position);
        arm->angle = AngleOf(way);
    }

    Routine Feed() {
        Lock lock(nurse, spoon);
        Play("bounce");
        co_await spoon->MoveTo(mouth, stretch);
        // Asked only when the spoon arrives, so a mouth that opens on the way still counts.
        if (open) {
            Win();
            Play("swallow");
            boy->SetFace("nauseated-face");
        } else {
            Play("plop");
            boy->SetFace("confounded-face", 1);
        }
        co_await spoon->GoHome();
    }
};
LEVEL(Level225);
