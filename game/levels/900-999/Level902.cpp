/*
 * The guard swats a fly over the wall, every few seconds by himself or when tapped, and that shows
 * what to do. Wear puts the three things on the prisoner and counts them; the third starts Escape.
 * That reuses Swing and Sail, the very moves that Swat makes with the fly. Jumping at the wall
 * just brings him back home.
 */
#include "game/levels/framework/Level.h"

// Flies get over the wall with a smack. Dressed up as one, he does, too.
class Level902 : public LevelBase {
    PIECES(Node, things, 3);             // sieves for eyes, a hairband for feelers, leaves for wings
    PIECES(Node, worn, 3);
    PIECE(Node, swatter, fly, wall, beyond);
    PIECE(Person, prisoner, guard);
    static constexpr float back = 40, hit = -75, pause = 5;
    const std::vector<std::string> looks = {"Hm. Do I know you?", "My swatting arm's itching ..."};
    int count = 0;

    void Start() override {
        WhenBrought(things, prisoner, [this](int i) { Wear(i); });
        WhenBrought(prisoner, wall, [this] { Jump(); });
        WhenTapped(guard, [this] { Swat(); });
        Hunt();
    }

    Routine Hunt() {
        while (!IsOver()) {
            co_await Wait(pause);
            // The level may have ended during the pause, and a tap may have a fly in the air
            // already; in both cases this round is left out.
            if (!IsOver() && !fly->IsShown()) co_await Swat();
        }
    }

    Routine Swing() {
        co_await swatter->TurnTo(back, 0.25f);
        co_await swatter->TurnTo(hit, 0.12f, Ease::InQuad);
        Play("hit");
        // Not awaited, so Swing ends with the blow and the flight starts while the swatter is
        // still swinging back.
        swatter->TurnTo(0, 0.5f);
    }

    Routine Swat() {
        Lock lock(guard);
        // The last flight left it beyond the wall.
        fly->position = fly->Home();
        fly->PopIn();
        co_await Swing();
        co_await Sail(fly, 0.9f);
        fly->Hide();
    }

    // Hands back the flight for the caller to await. The spin beside it lasts just as long, one
    // full turn, and the path clears the wall's upper edge by 70.
    Tween Sail(Node& who, float seconds) {
        who.TurnBy(-360, seconds, Ease::Linear);
        Vec2 top = {wall->position.x, wall->Bounds().high.y + 70};
        return who.MoveAlong({top, beyond->position}, seconds, Ease::Linear);
    }

    Routine Jump() {
        Lock lock(prisoner);
        prisoner->SetPose("hang");
        Play("jump");
        co_await prisoner->JumpTo(prisoner->Home(), 130, 0.7f);
        prisoner->SetPose("stand");
        Say(prisoner, "That's a quarter of the way!");
    }

    void Wear(int thing) {
        Play("snap");
        things[thing].Hide();
        worn[thing].PopIn();
        // The third thing returns here, so looks needs lines for counts 1 and 2 only.
        if (++count == things.size()) return Win(Escape());
        Say(guard, looks[size_t(count) - 1]);
        swatter->Shake(10 * float(count));
    }

    Routine Escape() {
        prisoner->GoHome();
        prisoner->SetPose("hug");
        Play("bee");
        Say(prisoner, "Bzzz!");
        co_await Wait(1.4f);
        // A fly from a Swat begun earlier may still be on its way.
        fly->Hide();
        guard->SetFace("face-with-steam-from-nose");
        co_await Swing();
        Play("whistle");
        co_await Sail(prisoner, 1.6f);
        guard->SetFace("smirking-face");
        Say(guard, "What a whopper!");
    }
};
LEVEL(Level902);
