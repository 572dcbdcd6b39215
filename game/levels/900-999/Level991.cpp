/*
 * Taking a chunk or the ball starts the father's slow approach, and when he arrives the level is
 * lost. Before that both chunks must be in the heart and the ball behind the door, in either
 * order, or the mended heart must hang there itself. Then Hurry cuts the approach short and wins
 * through Bang. Arrive and Bang share Open, which also throws the ball at the heart if it lies
 * there.
 */
#include "game/levels/framework/Level.h"

// The door that her father throws open hits the ball, and the ball breaks the heart: so it was him. The heart itself will do.
class Level991 : public LevelBase {
    PIECES(Node, chunks, 2);
    PIECES(Node, holes, 2);
    PIECE(Node, heart, door, ball, behind, struck);
    PIECE(Person, boy, father);
    static constexpr float fatherArrives = 8, near = 1;
    bool comes = false, ballAtDoor = false;

    void Start() override {
        for (int i = 0; i < chunks.size(); i++) {
            WhenTaken(chunks[i], [this] { Approach(); });
            WhenBrought(chunks[i], heart, [this, i] { Mend(i); });
        }
        WhenTaken(ball, [this] {
            ballAtDoor = false;
            Approach();
        });
        WhenBrought(ball, behind, [this] { Lay(); });
        WhenBrought(heart, behind, [this] { Hang(); });
    }

    void Approach() {
        // True from the first call on, so that later takings can't start a second approach.
        if (std::exchange(comes, true)) return;
        Play("steps");
        father->ScaleTo(near, fatherArrives, Ease::Linear).Then([this] { Res(Arrive()); });
    }

    void Mend(int chunk) {
        Play("snap");
        chunks[chunk].Hide();
        holes[chunk].Hide();
        if (IsWhole() && ballAtDoor) Hurry();
    }

    void Lay() {
        Play("bounce");
        ballAtDoor = true;
        ball->MoveTo({210, -150}, 0.2f);
        if (IsWhole()) Hurry();
    }

    void Hang() {
        if (!IsWhole()) return Say(boy, "In pieces? He can't break it twice!");
        heart->SeatOn(struck);
        Hurry();
    }

    bool IsWhole() const { return !holes[0].IsShown() && !holes[1].IsShown(); }

    void Hurry() {
        // The slow approach has to stop here, since its end leads to Res.
        father->KillTweens();
        father->ScaleTo(near, 0.6f);
        Win(Bang());
    }

    Routine Arrive() {
        // Noted before Open waits. With the ball there the heart must still be in pieces, or Mend
        // or Lay would have called Hurry.
        bool isHit = ballAtDoor;
        co_await Open();
        father->SetFace("pouting-face");
        if (isHit) Say(boy, "He'd have broken it! If I hadn't already.");
        else Say(father, IsWhole() ? "Cracks? Who broke my little girl's heart?" : "Who broke my little girl's heart?");
    }

    Routine Open() {
        Play("hit");
        co_await door->ScaleTo({-0.7f, 1}, 0.2f, Ease::InQuad);
        if (!ballAtDoor) co_return;
        co_await ball->MoveTo(heart, 0.4f, Ease::InQuad);
        ball->JumpTo(ball->Home(), 120, 0.6f);
    }

    Routine Bang() {
        // A little longer than the 0.6 seconds of the hurried approach, so that he is there before
        // the door opens.
        co_await Wait(0.7f);
        co_await Open();
        Play("crack");
        for (int i : {0, 1}) {
            holes[i].Show();
            chunks[i].SetPlace(heart->Place());
            chunks[i].Show();
            chunks[i].GoHome();
        }
        father->SetFace("fearful-face");
        Say(father, "Oh no! Was that ME?");
        co_await Wait(1.5f);
        boy->SetFace("relieved-face");
        boy->SetPose("reach");
        Say(boy, "It happens to the best of us.");
    }
};
LEVEL(Level991);
