/*
 * The dog is aimed at the woman, the man or the fish and shakes water over the target. A tap on
 * the head turns the aim, a tap on body or tail or a shake of the phone sprays, and a swipe does
 * both. After each spray the dog fetches new water, until both people have been soaked; then all
 * go out and the level is won. The fish never counts.
 */
#include "game/levels/framework/Level.h"

// They say they would get wet. Very well, says the dog, and shakes himself.
class Level123 : public LevelBase {
    PIECE(Node, dog, head, body, tail, door, bowl);
    PIECES(Person, people, 2);
    PIECES(Node, showers, 3);            // over the woman, the man and the fish
    static constexpr const char* ways[] = {"100..200", "-80..100", "-175..-80"};      // from the dog to each of them
    int aim = 2;
    bool soaked[3] = {};

    void Start() override {
        // Goes round: from the fish, 2, to 0, then 1, then 2 again.
        WhenTapped(head, [this] { Look((aim + 1) % 3); });
        WhenTapped(Pieces{tail, body}, [this] { Shake(); });
        for (Node& part : Pieces{head, body, tail})
            for (int i : {0, 1, 2}) WhenSwiped(part, ways[i], [this, i] {
                    // The tail is locked while a shake is going on. A swipe must not turn the head
                    // or start another one then.
                    if (tail->IsLocked()) return;
                    Look(i);
                    Shake();
                });
        WhenShaken([this] { if (!tail->IsLocked()) Shake(); });
    }

    void Look(int target) {
        aim = target;
        Play("tick");
        Vec2 way = showers[aim].Place() - head->Place();
        head->scale.x = way.x < 0 ? 1 : -1;
        // Level for a target below the head; for one above, 25 degrees up towards its side.
        head->angle = way.y < 0 ? 0 : way.x < 0 ? -25 : 25;
    }

    Routine Shake() {
        Lock lock(tail, body);
        // The head isn't locked and may be tapped during the wait below, which changes the aim.
        // The copy makes sure that the one marked as soaked is the one who got the shower.
        int target = aim;
        Play("dog");
        dog->Shake(14, 0.5f);
        showers[target].Appear(0.8f);
        co_await Wait(0.5f);
        soaked[target] = true;
        if (soaked[0] && soaked[1]) co_return GoOut();
        if (target < 2) {
            people[target].SetFace("unamused-face");
            // The other one speaks: 1 - 0 is 1, and 1 - 1 is 0.
            Say(people[1 - target], "No, no. I'd get wet!");
        } else {
            Say(bowl, "Hey! Face the other way!");
        }
        // Awaited, so the lock holds until the dog is back home.
        co_await FetchWater();
    }

    Routine FetchWater() {
        dog->ScaleTo(0.5f, 0.5f);
        co_await dog->MoveTo(door, 0.5f);
        Play("rain");
        dog->ScaleTo(1, 0.5f);
        co_await dog->MoveTo(dog->Home(), 0.5f);
    }

    void GoOut() {
        Win(2);
        for (Person& one : people) {
            one.SetFace("unamused-face");
            one.SetPose("stand");
        }
        Say(people[0], "Oh well.");
        dog->ScaleTo(0.5f, 1);
        dog->MoveTo(door, 1);
    }
};
LEVEL(Level123);
