/*
 * Each tap on the director runs Shout, and the third one makes the star jump over and seat the
 * megaphone on the face. Bringing the hen or the director into the light wins with Leap. That can
 * happen during one of Shout's waits, which is why it asks IsOver before it goes on.
 */
#include "game/levels/framework/Level.h"

// No shout wakes a star, but somebody else in his light does.
class Level836 : public LevelBase {
    PIECE(Node, light, hen, seat, megaphone, face);
    PIECE(Person, star, director);
    int shouts = 0;

    void Start() override {
        WhenBrought(Pieces{hen, director}, light, [&, this](Node& rival) { Win(Leap(rival)); });
        WhenTapped(director, [this] { Shout(); });
    }

    Routine Shout() {
        Lock lock(director);
        Say(director, shouts < 3 ? "ACTION!" : "Mmmf!");
        // The count rises after the wait, up to 3. From then on a tap gets "Mmmf!" and nothing
        // more.
        if (shouts == 3) co_return;
        Play("scream");
        star->SetFace("winking-face", 1);
        co_await Wait(1);
        if (++shouts < 3 || IsOver()) co_return;
        star->SetFace("pouting-face", 1.5f);
        Play("jump");
        co_await star->JumpTo(director->position - Vec2{120, 0}, 150, 0.6f);
        if (IsOver()) co_return;
        Play("hit");
        megaphone->SeatOn(face);
        co_await Wait(0.4f);
        if (!IsOver()) co_await star->GoHome();
    }

    Routine Leap(Node& rival) {
        // A jump begun by Shout would otherwise compete with the one below.
        star->KillTweens();
        rival.SeatOn(light);
        Play("clap");
        co_await Wait(0.8f);
        star->SetFace("pouting-face");
        Say(star, "That's MY light!");
        co_await Wait(1);
        Play("jump");
        seat->SetParent(GetNode());
        star->SetPose("jump");
        rival.MoveBy({130, -40}, 0.6f);
        co_await star->JumpTo(light->position, 200, 0.6f);
        star->SetPose("cheer");
        star->SetFace("smiling-face-with-sunglasses");
    }
};
LEVEL(Level836);
