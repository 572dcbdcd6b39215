/*
 * Wins when the man gets up, which takes a swipe up on grip or one down on the desk; both pass
 * StandUp to Win. The other gestures get an answer and don't change the outcome. Touches land on
 * grip, while head is what speaks and moves. RollAway and Crackle hold a Lock on grip while they
 * run.
 */
#include "game/levels/framework/Level.h"

// They look for the big white i of the information desk, and he has to stand up to be its dot.
class Level491 : public LevelBase {
    PIECE(Node, grip, head, dot, desk, megaphone, bell);
    PIECES(Person, people, 6);
    PIECES(Node, queue, 6);

    void Start() override {
        WhenSwiped(grip, "up", [this] { Win(StandUp()); });
        for (const char* way : {"down", "left", "right"}) WhenSwiped(grip, way, [this] { Say(head, "Ouch! My leg's gone to sleep."); });
        WhenTapped(grip, [this] { Answer(); });
        for (const char* way : {"left", "right"}) WhenSwiped(desk, way, [this] { RollAway(); });
        WhenSwiped(desk, "up", [this] { Say(head, "Ouch! My leg's gone to sleep."); });
        WhenSwiped(desk, "down", [this] { Win(StandUp()); });            // so that he stands above it
        WhenTapped(bell, [this] { Ring(); });
        WhenBrought(megaphone, Pieces{grip, desk}, [this] { Crackle(); });
    }

    void Answer() {
        Say(head, "Gate 7? On the right!");
        for (Person& person : people) person.Nudge({0, 25});
        // The level may be won within these 1.5 seconds, and then nobody should ask any more.
        After(1.5f, [this] { if (!IsOver()) Say(people[0], "Who said that?"); });
    }

    void Ring() {
        Play("bell");
        for (Person& person : people) person.SetFace("face-with-rolling-eyes", 2);
        Say(people[5], "That must be the lift!");
    }

    Routine RollAway() {
        Lock lock(desk, grip);
        Play("roll");
        // Not awaited: the desk rolls for 0.5 seconds and the head sets out after 0.4, so he
        // follows a moment late.
        desk->MoveBy({120, 0}, 0.5f);
        co_await Wait(0.4f);
        co_await head->MoveBy({120, 0}, 0.5f);
        Say(head, "Hey! Wait for me!");
        co_await Wait(0.6f);
        // Both go home together, and the Lock lasts until the desk is back.
        head->GoHome();
        co_await desk->GoHome();
    }

    Routine Crackle() {
        SendHome(megaphone);
        Play("electric");
        Say(head, "KRRCH KRRCH!");
        Lock lock(grip);
        for (Person& person : people) person.Nudge({-140, 0}, 1.4f);
        // As long as the nudge takes, so the complaint comes after the walk.
        co_await Wait(1.4f);
        Say(people[3], "Wrong gate!");
    }

    Routine StandUp() {
        Play("tada");
        co_await head->MoveTo(dot, 0.8f);
        for (Person& person : people) {
            person.SetMood("");
            person.SetFace("star-struck");
        }
        co_await Wait(0.8f);
        Play("steps");
        // Each person walks to the place with the same index, so queue needs at least as many
        // entries as people. The wait that follows lasts as long as the walk.
        for (int i = 0; i < people.size(); i++) people[i].MoveTo(queue[i], 1);
        co_await Wait(1);
        Say(people[0], "Excuse me ...");
    }
};
LEVEL(Level491);
