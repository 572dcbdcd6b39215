/*
 * Two boys hold back a boastful rider, and he charges once neither does. Whether a boy holds is
 * worked out from his distance to his home, and LetGo looks at both after a drop or a tap. A
 * charge that meets the mirror wins through Fight, and one that gets to the heap ends in Land.
 */
#include "game/levels/framework/Level.h"

// Only he himself is as good as he is, so he gets a mirror in his way.
class Level471 : public LevelBase {
    PIECE(Node, rider, mirror, glass, splinters, heap, saddleSeat);
    PIECES(Person, boys, 2);
    PIECE(Person, knight, lady);
    static constexpr float seconds = 3, away = 50;
    bool charging = false;

    void Start() override {
        WhenDropped(boys, [this](Person& boy) { if (!Holds(boy)) LetGo(); });
        WhenTapped(boys, [this](Person& boy) { if (Holds(boy)) StepAside(boy); });
        WhenMeet(mirror, rider, [this] { if (charging) Win(Fight()); });
        WhenBrought(mirror, rider, [this] { if (!charging) Say(knight, "Who's that fine fellow? Let me at him!"); });
    }

    static bool Holds(const Person& boy) { return Length(boy.position - boy.Home()) < away; }

    Routine StepAside(Person& boy) {
        Lock lock(boy);
        // Twice 50 down puts him 100 from home if he stood there, well past the limit in Holds.
        co_await boy.MoveBy({0, -2 * away}, 0.3f);
        LetGo();
    }

    void LetGo() {
        // One boy is enough to hold the rider.
        if (!Holds(boys[0]) && !Holds(boys[1])) return void(Charge());
        Play("horse");
        rider->Nudge({40, 0});
        Say(knight, "Let me go! Who's the best?");
    }

    Routine Charge() {
        if (std::exchange(charging, true)) co_return;
        Play("horse");
        Say(knight, "Who dares?");
        // A mirror put in place beforehand met him while he wasn't charging, which didn't count,
        // so it is looked for again here.
        if (rider->Meets(mirror)) co_return Win(Fight());
        co_await rider->MoveXTo(heap->position.x - 60, seconds, Ease::InQuad);
        Res(Land());
    }

    Routine Land() {
        Play("plop");
        rider->TurnTo(-25, 0.2f);
        Say(knight, "As I said: nobody!");
        co_await Wait(0.5f);
    }

    Routine Fight() {
        // This stops the charge, which would carry him on past the mirror.
        rider->KillTweens();
        glass->FadeIn(0.2f);
        mirror->ToFront();
        Say(knight, "At last!");
        co_await Wait(1.4f);
        Play("glass");
        rider->Nudge({50, 0}, 0.3f);
        splinters->SetPlace(mirror->Place() + Vec2{0, -70});
        mirror->Hide();
        splinters->PopIn();
        co_await Wait(0.3f);
        // He leaves the rider for the level's own node, so that he can jump to the other saddle by
        // himself.
        knight->SetParent(GetNode());
        co_await knight->JumpTo(saddleSeat->position, 120, 0.6f);
        knight->SetPose("sit");
        knight->SetFace("star-struck");
        lady->SetFace("astonished-face");
        Say(knight, "What a fighter!");
    }
};
LEVEL(Level471);
