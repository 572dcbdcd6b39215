/*
 * Shutters are opened two at a time, and guests who belong together go off to dance. Once all
 * eight are dancing, ComeOut brings the slime to the floor, where splitting it wins with Share.
 * Until then the slime can only be peeped at, and Split is refused. Two numbers carry the state:
 * first is the open window waiting for its partner, or -1, and dancing counts the guests and picks
 * their places.
 */
#include "game/levels/framework/Level.h"

// There's nobody like him, but slime is easy to share out.
class Level77 : public LevelBase {
    PIECES(Node, shutters, 8);
    PIECES(Person, guests, 8);
    PIECES(Node, places, 8);
    PIECES(Node, halves, 2);
    PIECE(Node, house, middle, slime, floor);
    // Works both ways, as 0 has 7 and 7 has 0, so it doesn't matter which window is opened first.
    // A change must be made at both ends.
    const std::vector<int> partners = {7, 3, 6, 1, 5, 4, 2, 0};
    int first = -1, dancing = 0;

    void Start() override {
        WhenTapped(shutters, [this](int i) { Open(i); });
        WhenTapped(middle, [this] { Peep(); });
        WhenSwiped(slime, [this] { Split(); });
        WhenDrawn(slime, [this] { if (slime->IsShown()) Split(); });
    }

    void Split() {
        if (dancing == guests.size()) Win(Share());
        else Say(slime, "Not while everybody's watching! Wait till they're dancing.");
    }

    void Open(int window) {
        Play("door");
        shutters[window].Hide();
        // With first at -1, window 3 is stored and nothing is compared. Window 1 then gets 3 back,
        // first returns to -1, and Compare(3, 1) finds a pair.
        int other = std::exchange(first, first < 0 ? window : -1);
        if (other >= 0) Compare(other, window);
    }

    Routine Compare(int one, int other) {
        // Stays until the routine ends, so for a wrong pair it lasts until both shutters are
        // closed again.
        Lock lock(house);
        co_await Wait(1);
        if (partners[one] == other) {
            Play("kiss");
            // The check that follows relies on both dances having got as far as their jump, where
            // dancing is raised.
            for (int guest : {one, other}) Dance(guests[guest]);
            if (dancing == guests.size()) ComeOut();
            co_return;
        }
        Say(guests[other], "Never seen you before!");
        co_await Wait(1.2f);
        Play("door");
        for (int window : {one, other}) shutters[window].Show();
    }

    Routine Dance(Person& guest) {
        guest.ToFront();
        co_await guest.JumpTo(places[dancing++].position, 60, 0.7f);
        guest.SetPose("cheer");
        guest.StartPlaying("bob", 10, 0.7f);
    }

    Routine Peep() {
        Lock lock(house);
        Play("plop");
        middle->Hide();
        slime->PopIn();
        Say(slime, "There's only one of me.");
        co_await Wait(3);
        slime->Hide();
        middle->Show();
    }

    Routine ComeOut() {
        // Kept until the slime has landed on the floor.
        Lock lock(slime, house);
        co_await Wait(1);
        Loop("music");
        middle->Hide();
        slime->Show();
        slime->ToFront();
        slime->ScaleTo(1.7f, 0.8f);
        co_await slime->JumpTo(floor->position, 80, 0.8f);
        Play("plop");
    }

    Routine Share() {
        StopSounds();
        Play("plop");
        slime->Hide();
        for (Node& half : halves) {
            half.ToFront();
            half.PopIn();
        }
        co_await Wait(1);
        for (Node& half : halves) Say(half, "Shall we?");
        Play("music");
        for (Node& half : halves) half.StartPlaying("bob", 12, 0.7f);
    }
};
LEVEL(Level77);
