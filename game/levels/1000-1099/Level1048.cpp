/*
 * Bringing the box to grandpa wins: Chase seats it on his head and sends him and both children
 * round the bed with the shared Run routine. The other moves (tapping the box or grandpa, bringing
 * him a phone) only get a reaction, after which things go back to how they were.
 */
#include "game/levels/framework/Level.h"

// They'd run after the Wi-Fi to the end of the world, so he wears it on his head.
class Level1048 : public LevelBase {
    PIECE(Node, box, head, bed);
    PIECE(Person, grandpa);
    PIECES(Person, children, 2);
    PIECES(Node, phones, 2);
    static constexpr float lap = 1.8f;

    void Start() override {
        WhenBrought(box, grandpa, [this] { Win(Chase()); });
        WhenTapped(box, [this] { SwitchOff(); });
        WhenTapped(grandpa, [this] { RunAlone(); });
        WhenBrought(phones, grandpa, [&, this](Node& phone) { Fetch(phone); });
    }

    Routine SwitchOff() {
        Lock lock(box);
        Play("switch");
        box->FadeTo(0.6f, 0.1f);
        for (Person& child : children) child.SetFace("astonished-face", 2);
        Say(children[1], "Grandpa, it's not working!");
        co_await Wait(2);
        box->FadeTo(1, 0.1f);
    }

    Routine RunAlone() {
        // The box is locked as well, because bringing it to him starts Chase, which would run him
        // round while this lap is still moving him.
        Lock lock(grandpa, box);
        Say(grandpa, "Catch me!");
        co_await Run(grandpa, 0, 1);
        grandpa->SetPose("hug");
        co_await grandpa->GoHome();
    }

    Routine Fetch(Node& phone) {
        Lock lock(phone, grandpa);
        Say(grandpa, "Three whole steps! Lovely! Again!");
        for (Person& child : children) child.Nudge({70, 0}, 0.8f);
        Play("steps");
        co_await phone.GoHome();
    }

    Routine Run(Person& who, float behind, int laps) {
        co_await Wait(behind);
        who.SetPose("run");
        LookAhead(who);
        Vec2 middle = bed->position + Vec2{0, 170};
        // With the bed at (0, -100) the middle is (0, 70), and a lap goes through (260, 70), (0,
        // 160), (-260, 70) and (0, -50).
        std::vector<Vec2> round = {middle + Vec2{260, 0}, middle + Vec2{0, 90}, middle + Vec2{-260, 0}, middle + Vec2{0, -120}};
        for (int i = 0; i < laps; i++) co_await who.MoveAlong(round, lap, Ease::Linear);
    }

    Routine Chase() {
        co_await box->SeatOn(head);
        box->SetParent(grandpa);
        for (Node& phone : phones) phone.Hide();
        Say(children[0], "He's got the Wi-Fi!");
        for (Person& child : children) child.SetFace("grinning-face-with-big-eyes");
        grandpa->SetFace("beaming-face-with-smiling-eyes");
        Loop("steps");
        // The children aren't awaited, so all three run at once, staggered by `behind`. Chase
        // lasts as long as grandpa's two laps, 2 * 1.8 = 3.6 s.
        Run(children[0], 0.3f, 2);
        Run(children[1], 0.6f, 2);
        co_await Run(grandpa, 0, 2);
        StopSounds();
    }
};
LEVEL(Level1048);
