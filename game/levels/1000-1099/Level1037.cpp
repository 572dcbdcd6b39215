/*
 * Walks the man round a ring until a piece left in his path stops him, which wins. Step() works
 * out his next place from where he stands, tests the block and the house, and moves him when
 * neither is in the way. Taps flip the sign of way, and with it his direction. Once the level is
 * over Step() leaves him alone, so that Bump() can walk him to the doorstep.
 */
#include "game/levels/framework/Level.h"

// He'll never look up by himself, so something has to stand in his way.
class Level1037 : public LevelBase {
    PIECE(Node, block, house, track, paper, yesterday, doorstep);
    PIECE(Person, man, woman);
    static constexpr float radius = 205, speed = 0.9f;       // round its middle, in radians a second
    static constexpr float reach = 100;
    float way = 1;

    void Start() override {
        WhenTapped(Pieces{man, yesterday}, [this] { TurnRound(); });
        WhenDropped(man, [this] { if (man->Meets(woman)) Say(woman, "Dinner, dear! ... He hasn't even looked up."); });
        WhenDropped(Pieces{block, house}, [this](Node& piece) {
            // How far the piece is from the ring, inside or out: at 320 from the middle it is 115
            // off and gets the hint, at 290 it is 85 off and doesn't.
            float off = std::abs(Distance(piece.position, track->position) - radius);
            if (piece.position != piece.Home() && off > reach) Say(woman, "He hasn't noticed a thing! He'd have to fall over it.");
        });
    }

    void TurnRound() {
        Play("paper");
        way = -way;
        Say(man, "Hm? The other way? If you like.");
    }

    void Step() override {
        if (IsOver() || man->IsHeld()) return;
        Vec2 arm = man->position - track->position;
        // The angle comes from his present position and isn't stored, so after being carried he
        // goes on from the nearest point of the ring. A full round takes about 7 seconds.
        float angle = std::atan2(arm.y, arm.x) + way * speed * FrameSeconds();
        bool hasMoved = house->position != house->Home();        // he may be carried home, but he won't notice
        if (IsInHisWay(block) || (hasMoved && IsInHisWay(house))) Win(Bump());
        else man->position = track->position + Vec2{std::cos(angle), std::sin(angle)} * radius;
    }

    // A piece that is still held doesn't count; it has to be put down.
    bool IsInHisWay(Node& piece) { return !piece.IsHeld() && man->Meets(piece); }

    Routine Bump() {
        Play("hit");
        man->Nudge({0, 24});
        man->SetPose("stand");
        man->SetFace("astonished-face");
        paper->MoveBy({50, -70}, 0.4f, Ease::InQuad);
        Say(man, "Beg pardon, madam! ... Oh. Is it Thursday already?");
        co_await Wait(2);
        paper->Hide();
        woman->SetFace("smiling-face-with-heart-eyes");
        man->SetPose("walk");
        co_await man->MoveTo(doorstep, 1);
    }
};
LEVEL(Level1037);
