#include "game/levels/framework/Level.h"

// When it snows, everybody's tongue comes out.
class Level225 : public LevelBase {
    PIECE(Node, cloud, snow, nurse, spoon, arm, mouth, overhead);
    PIECE(Person, boy);
    static constexpr float stretch = 0.7f, near = 110;
    bool open = false;

    void Start() override {
        WhenTapped(cloud, [this] {
            Snow();
            if (!open) Say(boy, "Snow! But only over there.");
        });
        WhenTapped(Pieces{nurse, spoon}, [this] { Offer(); });
        WhenBrought(spoon, boy, [this] { Offer(); });
        WhenBrought(cloud, boy, [this] { cloud->MoveTo(overhead, 0.4f); });
        WhenDropped(cloud, [this] { if (open) Say(boy, "Snow! Aaaaah!"); });
    }

    void Snow() {
        Play("wind");
        snow->Show();
        cloud->ScaleTo(1.5f, 0.4f);
    }

    void Step() override {
        Vec2 way = spoon->position - arm->position;
        arm->scale.x = Length(way) / Distance(spoon->Home(), arm->position);
        arm->angle = AngleOf(way);
        if (open || std::abs(cloud->position.x - overhead->position.x) > near) return;
        open = true;
        if (!snow->IsShown()) Snow();
        Play("wow");
        boy->SetFace("squinting-face-with-tongue");
        Teach(boy, "tap", "Aaaah! I've got one!");
    }

    void Offer() {
        if (open) Win(Feed());
        else Feed();
    }

    Routine Feed() {
        Lock lock(nurse, spoon);
        Play("bounce");
        co_await spoon->MoveTo(mouth, stretch);
        Play(open ? "swallow" : "plop");
        if (open) boy->SetFace("nauseated-face");
        else boy->SetFace("confounded-face", 1);
        co_await spoon->GoHome();
    }
};
LEVEL(Level225);
