/*
 * Four trolleys run to and fro, and the player moves them between the rails so that the first and
 * the last meet before another pair does. Each Drive loops by itself until the level is over,
 * while Jump changes a trolley's height and Push nudges it along. The first contact decides: Meet
 * stops all trolleys and hands Join to Win for 0 and 3, or Crash to Res for another pair.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// He is the front half of a horse. The better half is the one with the tail.
class Level509 : public LevelBase {
    PIECES(Node, trolleys, 4);                   // the front half, a bride, a mare, and the back half
    PIECES(Node, rails, 4);
    PIECE(Node, mask, boom, horse, mare);
    PIECE(Person, front, bride, back);
    int tracks[4] = {0, 1, 2, 3};

    void Start() override {
        const float seconds[] = {3, 4.5f, 4, 3};
        for (int i = 0; i < trolleys.size(); i++) {
            Drive(trolleys[i], seconds[i]);
            // j stays below i, so each pair is watched once and Meet gets the smaller index first.
            // That's why it needs to test 0 and 3 in one order only.
            for (int j = 0; j < i; j++) WhenMeet(trolleys[i], trolleys[j], [this, i, j] { Meet(j, i); });
        }
        WhenSwiped(trolleys, "up", [this](int i) { Jump(i, -1); });
        WhenSwiped(trolleys, "down", [this](int i) { Jump(i, 1); });
        for (const char* way : {"left", "right"}) WhenSwiped(trolleys, way, [this](Node& trolley) { Push(trolley); });
    }

    Routine Drive(Node& trolley, float seconds) {
        // It goes to the mirrored x and back: a start at -300 leads to 300, then to -300 again.
        for (float side = -trolley.position.x; !IsOver(); side = -side) co_await trolley.MoveXTo(side, seconds, Ease::Linear);
    }

    void Push(Node& trolley) {
        Play("roll");
        trolley.Nudge({60, 0});
    }

    void Jump(int i, int way) {
        tracks[i] = std::clamp(tracks[i] + way, 0, rails.size() - 1);
        Play("jump");
        trolleys[i].position.y = rails[tracks[i]].position.y;
        trolleys[i].Nudge({0, 30}, 0.3f);
    }

    void Meet(int one, int other) {
        for (Node& trolley : trolleys) trolley.KillTweens();
        if (one == 0 && other == 3) Win(Join());
        else Res(Crash(one, other));
    }

    Routine Crash(int one, int other) {
        Node &first = trolleys[one], &second = trolleys[other];
        Play("hit");
        boom->SetPlace((first.Place() + second.Place()) * 0.5f + Vec2{0, 90});
        boom->Appear(0.6f);
        bool isBride = one == 1 || other == 1;
        isBride ? Say(bride, "You're a horse!") : Say(mare, "Mwah!");
        co_await Wait(0.5f);
        // Without the bride it's the mare with trolley 0 or 3, since those two together go to
        // Join.
        if (!isBride) mask->JumpTo(mask->position + Vec2{-90, -110}, 60, 0.5f);
        // The left one turns by 80 and the right one by -80, whichever of them is first.
        float fall = first.position.x < second.position.x ? 80 : -80;
        first.TurnBy(fall, 0.4f);
        second.TurnBy(-fall, 0.4f);
        co_await Wait(1);
    }

    Routine Join() {
        Play("snap");
        horse->SetPlace((trolleys[0].Place() + trolleys[3].Place()) * 0.5f + Vec2{0, 130});
        front->Hide();
        back->Hide();
        horse->PopIn();
        co_await Wait(0.7f);
        Play("horse");
        co_await horse->TurnTo(14, 0.4f);
        co_await Wait(0.4f);
        co_await horse->TurnTo(0, 0.3f);
        horse->Hide();
        for (Person* half : {&front.Get(), &back.Get()}) {
            half->SetPlace(horse->Place() + Vec2{half == &front.Get() ? -45.f : 45.f, 0});
            half->Show();
            half->SetPose("run");
        }
        Play("steps");
        front->MoveBy({-900, 0}, 1.6f, Ease::InQuad);
        // Both halves run for 1.6, so waiting for one is enough.
        co_await back->MoveBy({900, 0}, 1.6f, Ease::InQuad);
    }
};
LEVEL(Level509);
