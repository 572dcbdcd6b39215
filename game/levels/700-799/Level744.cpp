/*
 * Two stages: singing blows the roof off, then the captain goes up three times. Raise() runs once,
 * guarded by sing, and sets open near its end; until then an upward swipe on the captain just
 * leads to Bump(). After that upward swipes run Cheer(), and the third goes on to Hooray() and
 * wins.
 */
#include "game/levels/framework/Level.h"

// Three loud fans really raise the roof.
class Level744 : public LevelBase {
    PIECE(Node, hut, roof, shelter, song, drum, plane);
    PIECE(Person, captain);
    PIECES(Person, fans, 3);
    PIECES(Person, players, 4);
    const std::vector<float> heights{100, 220, 330};
    const std::vector<std::string> shouts{"Hip!", "Hip!", "Hooray!"};
    static constexpr float row = -445, ceiling = -40;
    bool sing = false, open = false;
    int cheers = 0;

    void Start() override {
        WhenBrought(Pieces{fans[0], fans[1], fans[2], drum}, Pieces{hut, roof}, [this] { if (!sing) Raise(); });
        WhenTapped(drum, [this] { Beat(); });
        WhenTapped(roof, [this] { Lift(); });
        WhenSwiped(roof, [this] { Lift(); });
        WhenTapped(captain, [this] { Say(captain, open ? "Not without my team!" : "Mind the ceiling!"); });
        WhenSwiped(captain, "up", [this] {
            if (open) Cheer();
            else Res(Bump());
        });
        for (const char* way : {"left", "right", "down"}) WhenSwiped(captain, way, [this] { Say(captain, "Not without my team!"); });
    }

    void Beat() {
        Play("drum");
        drum->Punch(0.2f);
        (sing ? roof : shelter)->Nudge({0, 60});
    }

    void Lift() {
        Play("knock");
        roof->Nudge({0, 30});
        Say(players[2], "It moved! We need to be louder.");
    }

    Routine Raise() {
        // Set before the first wait, so another fan arriving meanwhile can't start the song again.
        sing = true;
        Play("steps");
        SetDraggable(drum, false);
        shelter->StopPlaying();
        song->Hide();
        for (int i = 0; i < fans.size(); i++) {
            SetDraggable(fans[i], false);
            // The fans line up at x -310, -200 and -90, which leaves 15 for the drum.
            fans[i].MoveTo({-310 + 110.f * float(i), row}, 0.5f);
        }
        drum->MoveTo({15, row}, 0.5f);
        co_await Wait(0.5f);
        Play("sing");
        Say(fans[1], "Olé, olé, olééé!");
        roof->StartPlaying("bob", 30, 0.3f);
        co_await Wait(1.4f);
        // The level may have ended during the waits, and then the roof must stay where it is.
        if (IsOver()) co_return;
        Play("explosion");
        open = true;
        roof->TurnBy(-200, 1);
        co_await roof->MoveBy({700, 700}, 1);
        roof->Hide();
    }

    Routine Bump() {
        co_await captain->MoveYTo(ceiling, 0.25f);
        Play("hit");
        roof->Nudge({0, 20});
        captain->SetFace("face-with-spiral-eyes");
        Say(captain, "Hip, hip, ouch!");
        co_await captain->GoHome();
    }

    Routine Cheer() {
        // cheers is 0, 1 or 2 here. With three heights, 2 + 1 == 3 makes the third jump the
        // winning one, and that one skips the way down.
        if (cheers + 1 == int(heights.size())) co_return Win(Hooray());
        Lock lock(captain);
        co_await Throw();
        co_await captain->MoveYTo(captain->Home().y, 0.5f, Ease::InQuad);
    }

    Tween Throw() {
        Play("jump");
        captain->SetFace("grinning-face");
        Say(players[1], shouts[cheers]);
        // cheers goes up after the height is read, so shout and height share an index: 0 is "Hip!"
        // at 100, 2 is "Hooray!" at 330.
        return captain->MoveYTo(heights[cheers++], 0.5f);
    }

    Routine Hooray() {
        captain->SetPose("cheer");
        co_await Throw();
        Play("plane");
        plane->MoveBy({-180, 0}, 1.5f);
        co_await Wait(0.5f);
        Say(captain, "Hello up there!");
    }
};
LEVEL(Level744);
