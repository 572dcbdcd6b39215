/*
 * Counts blows on a pile until it topples and a long-lost letter slides out to the lady. A swing
 * of the stamp, a swipe, a shake or a turn of the device leads to Hit, which tilts the pile a bit
 * further and on the fourth blow gives Topple to Win. Strike plays the swing around its Hit. Climb
 * is a side path: it raises the lady on a parcel but adds nothing to the count.
 */
#include "game/levels/framework/Level.h"

// In a post office one stamps, and what piles up there can't stand that for long.
class Level1016 : public LevelBase {
    PIECE(Node, stamp, pile, target, strike, letter, hands, dust, seat);
    PIECES(Node, parcels, 3);
    PIECES(Node, bundles, 4);
    PIECES(Node, carpet, 4);
    PIECE(Person, lady, man);
    static constexpr int strikesToBreak = 4;
    int hits = 0;
    // Set by the first Climb and not reset, so a second parcel is refused.
    bool stands = false;                 // on a parcel

    void Start() override {
        WhenPasses(stamp, target, [this] { Strike(); });
        WhenTapped(stamp, [this] { Strike(); });
        WhenTapped(letter, [this] {
            pile->Shake(14);
            Say(lady, "It's much too high up! It only wobbles when they stamp.");
        });
        WhenSwiped(pile, [this] { Hit(); });
        WhenShaken([this] { Hit(); });
        for (auto pose : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight}) WhenTurned(pose, [this] { Hit(); });
        WhenTurned(Device::Pose::UpsideDown, [this] {
            Hit();
            // Hit may just have dealt the last blow, and then her joke would talk into the ending.
            if (!IsOver()) Say(lady, "Upside down it's still 1961!");
        });
        WhenBrought(parcels, lady, [&, this](Node& parcel) { Climb(parcel); });
    }

    void Climb(Node& parcel) {
        if (stands) return Refuse(parcel, lady, "Another one? Not at my age!");
        stands = true;
        Play("jump");
        parcel.SetIndex(lady->Index());
        parcel.SeatOn(seat);
        // Her home moves up first, because GoHome takes her to wherever home is by then.
        lady->SetHome(lady->Home() + Vec2{0, 80});
        lady->GoHome();
        Say(lady, "Now I'm as tall as the counter.");
    }

    Routine Strike() {
        // Lives as long as the routine, so it covers the way down, the blow and the way back.
        Lock lock(stamp);
        Play("swish");
        stamp->LetGo();
        // Not awaited: the turn runs beside the move below, and both take 0.14 seconds.
        stamp->TurnTo(50, 0.14f, Ease::InQuad);
        co_await stamp->MoveTo(strike, 0.14f, Ease::InQuad);
        Hit();
        stamp->TurnTo(0, 0.26f);
        co_await stamp->MoveTo(stamp->Home(), 0.26f);
    }

    void Hit() {
        if (IsOver()) return;
        Play("punch");
        pile->Shake(12);
        // Counts before it multiplies: the first blow leans the pile to -2.5 degrees, the third to
        // -7.5. The checks below see the new count, too.
        pile->TurnTo(-2.5f * float(++hits), 0.2f);
        if (hits == 1) Say(lady, "It moved! After all these years!");
        if (hits == strikesToBreak) Win(Topple());
    }

    Routine Topple() {
        lady->SetFace("astonished-face");
        co_await pile->TurnTo(-35, 0.5f, Ease::InQuad);
        Play("fall");
        letter->SetParent(GetNode());
        for (int i = 0; i < bundles.size(); i++) {
            bundles[i].SetParent(GetNode());
            bundles[i].SetIndex(lady->Index());
            // The bundles fall together, landing after 0.7, 0.78, 0.86 and 0.94 seconds. Only the
            // letter is awaited, and its 1.2 seconds outlast them.
            bundles[i].MoveTo(carpet[i], 0.7f + 0.08f * float(i), Ease::InQuad);
            bundles[i].TurnTo(0, 0.7f);
            bundles[i].ScaleTo(Vec2{1, 0.4f}, 0.7f);
        }
        co_await letter->MoveTo(hands, 1.2f, Ease::InOutSine);
        dust->Appear(0.6f);
        Say(lady, "\"Will you marry me?\"");
        co_await Wait(2);
        lady->SetFace("smiling-face-with-heart-eyes");
        lady->SetPose("walk");
        letter->Hide();
        Play("steps");
        Vec2 from = lady->position, way = man->position - Vec2{110, 0} - from, hop = {0, 20};
        // Quarter points of the way, the first and third raised by 20 for a bobbing walk. With her
        // at x 0 and him at 510, way is 400 and she passes 100, 200 and 300 to stop at 400, 110
        // short of him.
        std::vector<Vec2> path = {from + way * 0.25f + hop, from + way * 0.5f, from + way * 0.75f + hop, from + way};
        co_await lady->MoveAlong(path, 1.7f, Ease::Linear);
        man->SetFace("smiling-face-with-hearts");
        Play("kiss");
    }
};
LEVEL(Level1016);
