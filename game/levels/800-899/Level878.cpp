/*
 * Lets trousers and a wig slide as the device is turned. Slide, FallUp and FallDown pass Pull a
 * share of the way up, and until the wig is off they move that as well. FallUp sets bald, which
 * changes what the other handlers do: from then on, releasing the mocker, his belt or his braces
 * wins through Share.
 */
#include "game/levels/framework/Level.h"

// Trousers do fall up, once up is down. So do his curls.
class Level878 : public LevelBase {
    PIECES(Person, men, 2);
    PIECES(Node, trousers, 2);
    PIECES(Node, hips, 2);
    PIECES(Node, waists, 2);
    PIECE(Person, mocker);
    PIECE(Node, wig, landing, belt, braces, his, ankles);
    static constexpr float crumpled = 0.32f;
    bool bald = false;

    void Start() override {
        for (auto pose : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight}) WhenTurned(pose, [this] { Slide(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { FallUp(); });
        WhenTurned(Device::Pose::Portrait, [this] { FallDown(); });
        WhenTapped(wig, [this] { HoldOn(); });
        WhenReleased(Pieces{mocker, belt, braces}, [this] { if (bald) Win(Share()); });
        for (Node& piece : Pieces{men[0], men[1], trousers[0], trousers[1]})
            WhenReleased(piece, [this] { if (bald) Say(men[0], "That was easy! But what'll keep them up?"); });
    }

    // The share runs from 0, crumpled at home, to 1, full length at the hips. At 0.4 the height is
    // 0.32 + 0.68 * 0.4 = 0.592.
    void Pull(float share) {
        for (int i = 0; i < trousers.size(); i++) {
            // Measured from home and not from the present position, so that repeated turns don't
            // add up.
            Vec2 way = hips[i].Place() - trousers[i].Home();
            trousers[i].MoveTo(trousers[i].Home() + way * share, 0.5f, Ease::InQuad);
            trousers[i].ScaleTo(Vec2{1, crumpled + (1 - crumpled) * share}, 0.5f, Ease::InQuad);
        }
    }

    Routine HoldOn() {
        if (bald) co_return Say(mocker, "That? Never seen it before.");
        Lock lock(wig);
        Play("ouch");
        wig->Shake(8);
        mocker->SetFace("flushed-face", 1.5f);
        Say(mocker, "Hands off my curls!");
        co_await Wait(1);
    }

    void Slide() {
        Play("slide");
        Pull(0.4f);
        // Stands after Pull on purpose of order: the trousers go on following the device, but the
        // fallen wig is left where it is.
        if (bald) return;
        wig->TurnTo(-24, 0.4f);
        mocker->SetFace("flushed-face");
    }

    void FallDown() {
        Play("plop");
        Pull(0);
        if (bald) return;
        wig->TurnTo(0, 0.4f);
        mocker->SetFace("face-with-tears-of-joy");
    }

    Routine FallUp() {
        Play("slide");
        Pull(1);
        if (bald) co_return;
        // Set before the waits, so that turning the device again doesn't drop the wig twice. The
        // belt can win from this moment.
        bald = true;
        mocker->SetFace("face-screaming-in-fear");
        // From here on the trousers move only by Pull, and a hand can't hold them up.
        for (Node& pair : trousers) SetDraggable(pair, false);
        for (Person& man : men) man.SetFace("face-with-tears-of-joy");
        co_await wig->MoveTo(landing, 0.55f, Ease::InQuad);
        Play("plop");
        co_await Wait(0.6f);
        // Share may have won while the wig was still falling, and the offer would come too late.
        if (!IsOver()) Say(mocker, "Not a word to anybody! Here, take my belt and braces!");
    }

    Routine Share() {
        Play("zip");
        // The device may have been turned back since, with the trousers down again, and the belt
        // needs them at the waist.
        Pull(1);
        belt->SeatOn(waists[0]);
        braces->SeatOn(waists[1]);
        co_await Wait(0.7f);
        Play("whoopee");
        his->ScaleTo(Vec2{1, crumpled}, 0.4f, Ease::InQuad);
        co_await his->MoveTo(ankles, 0.4f, Ease::InQuad);
        Play("laugh");
        mocker->SetFace("face-with-tears-of-joy");
        co_await Wait(1);
    }
};
LEVEL(Level878);
