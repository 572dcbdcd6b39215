/*
 * Each snowman is a walker that marches to the ninja in four seconds, watched or not, and a body
 * that may lag behind it. While he looks at that side the body is pinned to where it was seen;
 * when he looks away it closes up with the walker. What counts is his gaze when the walker
 * arrives: if it is on that side the snowman falls, otherwise he is caught. The first one merely
 * teases until he has turned once, and its fall releases five more.
 */
#include "game/levels/framework/Level.h"

#include <utility>

// A snowman only moves when nobody's looking.
class Level413 : public LevelBase {
    PIECE(Person, ninja);
    PIECE(Node, garden, zombie);
    PIECES(Node, zombieStartPos, 3);
    // The order matters: a side is also the index into zombieStartPos.
    enum Side { left, top, right };
    struct Snowman {
        Side side;
        Node* walker;
        Node* body;
        Vec2 seen;                       // where he last saw it
        bool isWatched = false;
    };
    std::vector<Snowman> zombies;
    Side looksTo = top;
    int fallen = 0;
    bool hasTurned = false;
    Vec2 finger;                         // from him

    void Start() override {
        WhenSwiped(garden, "left", [this] { Look(left); });
        WhenSwiped(garden, "up", [this] { Look(top); });
        WhenSwiped(garden, "right", [this] { Look(right); });
        WhenSwiped(garden, "down", [this] {
            Say(ninja, IsHimself() ? "Hat over my eyes? That's just what they want!" : "There's nobody down there but you.");
        });
        WhenPressed(garden, [this] { finger = garden->Finger() - ninja->Place(); });
        WhenTapped(garden, [this] { Look(SideOfFinger()); });
        Send(right);
    }

    bool IsHimself() const {
        constexpr float reach = 90;
        return std::abs(finger.x) < reach && std::abs(finger.y) < reach;
    }

    // Who is tapped himself turns round.
    Side SideOfFinger() const {
        // Goes round from top to right to left and back to top.
        if (IsHimself()) return looksTo == right ? left : looksTo == top ? right : top;
        // Relative to him, (50, 120) is top and (-120, 50) left. Points below him count as left or
        // right too.
        if (finger.y > std::abs(finger.x)) return top;
        return finger.x < 0 ? left : right;
    }

    void Look(Side side) {
        Play("swish");
        // Looking where he already looks is no turn; once set, the flag stays.
        hasTurned |= side != looksTo;
        looksTo = side;
        ninja->SetPose(side == top ? "stand" : "reach");
        ninja->SetFace(side == top ? "behind" : "face-with-raised-eyebrow");
        ninja->scale.x = side == left ? -1 : 1;
    }

    Routine Attack() {
        for (Side side : {top, right, left, top, right}) {
            if (IsOver()) co_return;
            Send(side);
            co_await Wait(3);
        }
    }

    void Send(Side side) {
        Node& walker = zombie->Copy("snowman");
        walker.position = zombieStartPos[side].position;
        walker.Show();
        Come(zombies.emplace_back(side, &walker, walker.Find("body"), walker.position));
    }

    void Come(const Snowman& one) {
        // Captured as a copy, since the vector may move its elements when the next one is added.
        one.walker->MoveTo(ninja, 4, Ease::Linear).Then([this, one] { Arrive(one); });
    }

    // One that he looks at stands still. Once he looks away it catches up.
    void LateStep() override {
        for (Snowman& one : zombies) {
            if (one.walker->IsDestroyed()) continue;
            // Gives the last step's value while storing the new one, so the fright comes only as
            // his gaze arrives.
            bool wasWatched = std::exchange(one.isWatched, one.side == looksTo);
            if (one.isWatched && !wasWatched) one.body->SetMood("scared", 2);
            // The walker goes on without it, so a watched body is put back at each step.
            // Unwatched, its offset shrinks by a fifth a step: 100, 80, 64.
            if (one.isWatched) one.body->SetPlace(one.seen);
            else one.body->position = one.body->position * 0.8f;
            one.seen = one.body->Place();
        }
    }

    void Arrive(const Snowman& one) {
        if (one.side != looksTo) return hasTurned ? Res(Tap(one)) : Tease(one);
        Play("plop");
        one.body->TurnBy(90, 0.4f);
        one.walker->FadeOut(0.8f).Then([one] { one.walker->Destroy(); });
        if (++fallen == 1) Attack();
        if (fallen == 6) Win();
    }

    // Until he turns round for the first time there is only this one, and he is in no hurry.
    void Tease(const Snowman& one) {
        Say(*one.walker, "Don't turn round!");
        one.walker->MoveTo(zombieStartPos[one.side], 2).Then([this, one] { Come(one); });
    }

    // Taken by value, because the routine can outlive the caller's reference.
    Routine Tap(Snowman one) {
        Say(*one.walker, "Got you!");
        ninja->SetFace("face-screaming-in-fear");
        for (Snowman& other : zombies)
            if (!other.walker->IsDestroyed()) other.walker->KillTweens();
        co_await Wait(1);
    }
};
LEVEL(Level413);
