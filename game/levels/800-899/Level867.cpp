/*
 * Hides an egg from a hungry captain and then hatches it in the sun. Step looks every frame at
 * what the clouds cover. The first gap over sun or captain calls Wake, which chooses Leave or Eat
 * by whether the egg is hidden; once Leave has set gone, sunlight on the egg adds up until Hatch.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The captain eats any egg that he sees. So it's hidden first, and gets its sun when he has gone.
class Level867 : public LevelBase {
    PIECES(Node, clouds, 4);           // the first two hide the sun and the captain
    PIECE(Node, sun, beam, egg, shell, chick, parrot);
    PIECE(Person, captain);
    static constexpr float hatching = 0.9f;
    bool awake = false, gone = false;
    float inTheSun = 0;

    void Start() override {
        WhenBrought(clouds, egg, [this](Node& cloud) { Cover(cloud); });
    }

    void Cover(Node& cloud) {
        Play("swish");
        // Aims at the egg's home, not its present position, which the shaking may alter.
        cloud.MoveTo(egg->Home(), 0.2f);
        egg->Shake(6, 1);
    }

    bool IsCovered(const Node& piece) {
        // Only the middle point counts: a piece that sticks out on one side is still covered.
        return std::ranges::any_of(clouds, [&](Node& cloud) { return cloud.Holds(piece.Middle()); });
    }

    void Step() override {
        if (IsOver()) return;
        bool sunny = !IsCovered(sun);
        beam->SetShown(sunny);
        if (!awake && (sunny || !IsCovered(captain))) Wake();
        // The sun must be unbroken: after 0.5 seconds a passing cloud sets the sum back to 0, and
        // the full 0.9 are needed again.
        inTheSun = gone && sunny && !IsCovered(egg) ? inTheSun + FrameSeconds() : 0;
        if (inTheSun > hatching) Win(Hatch());
    }

    void Wake() {
        awake = true;
        captain->ToFront();
        captain->SetPose("hold");
        captain->SetFace("face-savoring-food");
        Play("yawn");
        // Asked once, at the moment of waking. Covering the egg later doesn't save it.
        if (IsCovered(egg)) Leave();
        else Res(Eat());
    }

    Routine Leave() {
        Say(captain, IsCovered(sun) ? "Breakfast!" : "The sun's up! Breakfast!");
        co_await Wait(2);
        captain->SetFace("disappointed-face");
        Say(captain, "No egg today? Toast it is, then.");
        co_await Wait(1.2f);
        co_await captain->MoveXTo(650, 0.8f, Ease::InQuad);
        // Set only when his walk is over, so sun that falls on the egg before that doesn't count.
        gone = true;
        Say(parrot, "He's gone! Now for a bit of sun.");
    }

    Routine Eat() {
        Say(captain, "Do I spy an egg?");
        co_await Wait(1);
        co_await captain->MoveTo(egg->position + Vec2{150, 90}, 0.6f);
        Play("eat");
        co_await egg->Vanish();
        Say(captain, "Soft in the middle. Lovely!");
    }

    Routine Hatch() {
        Play("crack");
        co_await egg->Shake(14, 0.6f);
        egg->ReplaceWith(shell);
        chick->PopIn();
        Play("pop");
        co_await chick->MoveBy({0, 60}, 0.4f);
        Say(chick, "What's for breakfast?");
    }
};
LEVEL(Level867);
