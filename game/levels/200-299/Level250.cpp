/*
 * Two routines shout side by side until the level is over: a "no" that costs the girl a sweet, and
 * a "yes" that leaves the megaphone in the direction Step has given it. A "yes" bounces off the
 * cushion or reaches the hammock. That hit, tapping mum, shaking and turning the device over all
 * lead to Wake, whose second call wins.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// He never listens to her, but to Mum he does. So wake Mum.
class Level250 : public LevelBase {
    PIECE(Label, yes, no);
    PIECE(Node, megaphone, cushion, hammock, ground);
    PIECES(Node, sweets, 3);
    PIECE(Person, boy, girl, mum);
    static constexpr float blackShootRatio = 5, blueShootRatio = 2, speed = 200, range = 1200, up = -90, down = 20, rim = 80;
    int health = 3, naps = 0, bounces = 0;
    bool stirs = false;

    void Start() override {
        ShoutNo();
        ShoutYes();
        WhenPressed(megaphone, [this] { Play("switch"); });
        WhenTapped(mum, [this] {
            // Two taps only get a mumble. If nothing else wakes her, the third makes her stir and
            // the fourth wins.
            if (++naps > 2) return Wake();
            Say(mum, naps == 1 ? "Five more minutes ..." : "Four more minutes ...");
            megaphone->Punch(0.15f);
        });
        WhenTurned(Device::Pose::UpsideDown, [this] { Wake(); });
        WhenShaken([this] { Wake(); });
    }

    // Its mouth follows the finger, wherever that has taken hold of it.
    void Step() override {
        if (!megaphone->IsHeld()) return;
        // Runs from the finger to the megaphone, because the mouth faces negative x at angle 0: a
        // finger 200 to that side gives {200, 0}, and the shout goes towards it.
        Vec2 way = megaphone->Place() - megaphone->Finger();
        // A finger on the far side or within 80 of the centre leaves the angle as it is, since
        // close in a tiny move would swing it about.
        if (way.x > 0 && Length(way) > rim) megaphone->angle = std::clamp(AngleOf(way), up, down);
    }

    Routine ShoutNo() {
        co_await Wait(reading);
        while (true) {
            co_await Wait(blackShootRatio);
            // Asked after the wait, as the level may have ended meanwhile.
            if (IsOver()) co_return;
            Node& shout = Shout(no, {1, 0});
            WhenMeet(shout, girl, [this, &shout] { Hurt(shout); });
        }
    }

    Routine ShoutYes() {
        while (true) {
            co_await Wait(blueShootRatio);
            if (IsOver()) co_return;
            Node& shout = Shout(yes, Turned({-1, 0}, megaphone->angle));
            WhenMeet(shout, cushion, [this, &shout] { BounceOff(shout); });
            WhenMeet(shout, hammock, [this, &shout] {
                shout.Destroy();
                Wake();
            });
        }
    }

    Node& Shout(Label& word, Vec2 way) {
        Play("talk");
        Node& shout = word.Copy("shout");
        shout.Show();
        // A shout that meets nothing removes itself after 1200 / 200 = 6 s.
        shout.MoveBy(way * range, range / speed, Ease::Linear).Then([&shout] { shout.Destroy(); });
        return shout;
    }

    // It costs her voice.
    void Hurt(Node& shout) {
        shout.Destroy();
        // Shouts already on their way may land after the end. They vanish but cost nothing.
        if (IsOver()) return;
        Play("cough");
        // Counting down first gives the index: 3 becomes 2, so the last sweet goes first.
        sweets[--health].Vanish();
        if (health > 0) return;
        girl->SetFace("zipper-mouth-face");
        Res(1);
    }

    void BounceOff(Node& shout) {
        Play("bounce");
        shout.Destroy();
        cushion->Punch(0.2f);
        // He protests at the first bounce, the fifth, the ninth and so on.
        if (bounces++ % 4 == 0) Say(boy, "No! You're not Mum!");
    }

    void Wake() {
        if (IsOver()) return;
        // exchange sets the flag and returns its old value, so the first call falls through to the
        // yawn and the second wins.
        if (std::exchange(stirs, true)) return Win(ComeDown());
        Play("yawn");
        for (Node& rocking : Pieces{hammock, mum}) rocking.Shake(20);
        mum->SetFace("sleepy-face");
        Say(boy, "Shhh!");
    }

    Routine ComeDown() {
        Play("fall");
        mum->SetFace("pouting-face");
        mum->SetPose("hips");
        mum->ScaleTo(1.4f, 0.7f);
        co_await mum->JumpTo(ground->position, 60, 0.7f);
        Say(mum, "What's going on here?");
        co_await Wait(1.1f);
        for (Person& child : People{boy, girl}) {
            child.SetFace("smiling-face");
            Say(child, "Nothing!");
        }
    }
};
LEVEL(Level250);
