/*
 * Three walls come up one after another, and Roll lets the man through if the door in his lane
 * pushes when the wall arrives. Steer picks the lane, by swipe, tap, drag or tilt. Cover puts the
 * sign on a door, which makes it count as one to push. Both cut the approach short once the door
 * ahead is right. A wrong door leads to Bump and ends the attempt, and the third right one wins.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// He can only push, so he changes lanes. Where both doors say PULL, the sign on his arm has the two letters that make one a PUSH.
class Level444 : public LevelBase {
    PIECE(Node, sign);
    PIECE(Person, man, doctor);
    PIECES(Node, walls, 3);
    PIECES(Node, doors, 6);              // two in each wall
    PIECES(Label, words, 6);             // on them
    PIECES(Node, rest, 6);               // what the sign has to cover
    PIECES(Node, ends, 6);               // the sign on it
    static constexpr float lane = 150, near = -60, slope = 15;
    static constexpr float free = 2;     // seconds to a door where nothing is left to decide
    // side is 0 for the left lane and 1 for the right. Together they give the door in Ahead: wall
    // 1, side 1 is door 1 * 2 + 1 = 3.
    int wall = 0, side = 1;
    Tween approach;

    void Start() override {
        WhenSwiped(man, "91..269", [this] { Steer(0); });
        WhenSwiped(man, "-89..89", [this] { Steer(1); });
        WhenTapped(doors, [this](int door) { Steer(door % 2); });
        WhenBrought(man, doors, [this](int door) { Steer(door % 2); });
        for (int i = 0; i < doors.size(); i++) {
            // Doors that push from the start need no sign and don't react to being pulled.
            if (Pushes(i)) continue;
            WhenSwiped(doors[i], [this, i] { PullShut(doors[i]); });
            WhenBrought(sign, doors[i], [this, i] { Cover(i); });
        }
        When([this] { return Phone().Tilt() < -slope; }, [this] { Steer(0); });
        When([this] { return Phone().Tilt() > slope; }, [this] { Steer(1); });
        Roll();
    }

    bool Pushes(int door) const { return words[door].Text() == "PUSH" || ends[door].IsShown(); }
    int Ahead() const { return wall * 2 + side; }

    void Steer(int to) {
        side = to;
        Play("slide");
        // The lane is stored as his home, so a man still held by a finger gets there when he is
        // let go.
        man->SetHome({side ? lane : -lane, man->Home().y});
        if (!man->IsHeld()) man->GoHome();
        // Roll is waiting for this tween. Ending it lets him walk up at once instead of sitting
        // out the time.
        if (Pushes(Ahead())) approach.Kill();
        else Say(man, "PULL? What with?");
    }

    void Cover(int door) {
        Play("snap");
        sign->Hide();
        rest[door].Hide();
        ends[door].SetPlace(rest[door].Place());
        // The sign is fitted to the width it covers, within limits: 100 over 50 would be 2, but
        // stops at 1.4.
        ends[door].scale = rest[door].scale * std::clamp(rest[door].size.x / ends[door].size.x, 0.8f, 1.4f);
        ends[door].Show();
        if (door == Ahead()) approach.Kill();
    }

    Routine PullShut(Node& door) {
        Lock lock(door);
        Play("door");
        co_await door.ScaleTo({0.7f, 1}, 0.3f);
        Say(door, "It says PULL in here, too!");
        co_await door.ScaleTo({1, 1}, 0.2f);
    }

    Routine Roll() {
        // These are the times to decide, one for each wall. The first has the reading time on top.
        for (float seconds : {reading + 4, 4.f, 12.f}) {
            Node& next = walls[wall];
            next.FadeIn(0.3f);
            // With the right door ahead or the sign used up there is nothing to think about, so
            // the wait is cut to two seconds.
            if (Pushes(Ahead()) || !sign->IsShown()) seconds = free;
            next.MoveYTo(near, seconds, Ease::Linear);
            approach = next.ScaleTo(1, seconds, Ease::Linear);
            co_await approach;
            Lock lock(man);
            man->GoHome();
            // If the approach was cut short, the wall is still on its way and covers the rest here
            // in 0.6 seconds.
            next.MoveYTo(near, 0.6f, Ease::InQuad);
            co_await next.ScaleTo(1, 0.6f, Ease::InQuad);
            // The door is looked at after the last stretch and not before, so a change of lane up
            // to this moment still counts.
            if (!Pushes(Ahead())) {
                Res(Bump());
                co_return;
            }
            Play("door");
            // The last door stays shut here, because Arrive opens it with the doctor behind it.
            if (wall == 2) break;
            co_await doors[Ahead()].ScaleTo({0, 1}, 0.2f);
            // The wall grows past its full size while it fades, as if he were walking through it.
            next.ScaleTo(1.6f, 0.4f);
            co_await next.FadeOut(0.4f);
            wall++;
        }
        Win(Arrive());
    }

    Routine Bump() {
        Play("hit");
        man->Nudge({0, -60});
        Say(man, "Ow! Not even with my nose!");
        co_await Wait(1);
    }

    Routine Arrive() {
        Node& door = doors[Ahead()];
        // He has to stand there before the door folds away, so that the opening reveals him.
        doctor->SetPlace(door.Place());
        doctor->Show();
        co_await door.ScaleTo({0, 1}, 0.2f);
        Play("scissors");
        Say(doctor, "Plaster off? Somebody's in a hurry!");
        co_await Wait(1);
    }
};
LEVEL(Level444);
