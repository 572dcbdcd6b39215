/*
 * Runs a race between a walking band and a single press. After the reading time March sends the
 * band towards the desk and hands over to Explode through Res, while pressing the maker wins
 * through Serve. Both ways lead through Crash, which stops the band wherever it is.
 */
#include "game/levels/framework/Level.h"

// The others make noise. The man in blue makes a racket, for tennis.
class Level474 : public LevelBase {
    PIECE(Node, racket, desk, hand);
    PIECES(Node, steam, 2);
    PIECES(Person, band, 4);
    PIECE(Person, maker, judge, player);
    VALUE(std::vector<std::string>, remarks);
    static constexpr float march = 4, inTime = 2;         // seconds

    void Start() override {
        WhenPressed(maker, [this] { Win(Serve()); });
        WhenPressed(band, [this](int i) { Say(band[i], remarks[i]); });
        After(reading, [this] { if (!IsOver()) March(); });
    }

    void Crash() {
        Play("boom");
        desk->Shake(16);
        for (Person& one : band) {
            // Serve can get here in mid-walk, and without this the band would glide on while
            // standing.
            one.KillTweens();
            one.SetPose("stand");
            one.SetFace("face-with-spiral-eyes");
        }
    }

    Routine March() {
        Play("drum");
        for (Person& one : band) {
            one.SetPose("walk");
            // Stops at 0.6 of the way: from x -300 to a desk at 0 that is -120.
            one.MoveTo(one.position + (desk->position - one.position) * 0.6f, march, Ease::Linear);
        }
        co_await Wait(inTime);
        Res(Explode());
    }

    Routine Explode() {
        // The rest of the walk, 4 - 2 = 2 seconds, so the crash comes as the band arrives.
        co_await Wait(march - inTime);
        Crash();
        co_await Wait(0.4f);
        Play("lion");
        judge->Punch(0.3f);
        Say(judge, "SILENCE!");
        for (Person& one : band) one.Nudge({0, -40});
    }

    Routine Serve() {
        Play("snap");
        Say(maker, "Last string. Done!");
        co_await Wait(1.5f);
        Crash();
        for (Node& cloud : steam) cloud.Hide();
        player->position = judge->position;
        judge->ReplaceWith(player);
        player->ToFront();
        Play("jump");
        co_await player->JumpTo(maker->position + Vec2{-130, 20}, 160, 0.8f);
        racket->MoveTo(hand, 0.3f);
        racket->ToFront();
        Say(player, "My racket! At last!");
    }
};
LEVEL(Level474);
