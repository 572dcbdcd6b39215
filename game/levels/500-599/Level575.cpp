/*
 * Seats nine people in a cinema so that the annoyed ones don't hear the crunching. An index stands
 * for the same person in seats, who and kinds, while hall knows the place where that person sits
 * now. After a swap Check asks HearsCrunching about each annoyed person, and three at peace win.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <cstdlib>
#include <utility>

// Whoever sleeps doesn't hear any crunching, so the sleepers sit between the popcorn and the others.
class Level575 : public LevelBase {
    PIECES(Node, seats, 9);              // three by three, from the top left
    PIECES(Person, who, 9);
    VALUE(std::vector<int>, kinds);
    enum { asleep = 1, annoyed, cruncher };
    int atPeace = 0;
    Slots* hall = nullptr;

    void Start() override {
        hall = &SwapPlaces("seats", [this] { Check(); });
        hall->whenLetGo = true;
    }

    bool AreNeighbours(int one, int other) const {
        // Column is place % 3, row is place / 3. Places 4 and 7 differ by one row and are
        // neighbours; 2 and 3 differ by two columns and a row, which makes 3, so they aren't.
        // Diagonals make 2.
        int place = hall->Of(one), next = hall->Of(other);
        return std::abs(place % 3 - next % 3) + std::abs(place / 3 - next / 3) == 1;
    }

    bool HearsCrunching(int one) const {
        for (int i = 0; i < seats.size(); i++)
            if (kinds[i] == cruncher && AreNeighbours(one, i)) return true;
        return false;
    }

    void Check() {
        if (IsOver()) return;
        // The old count is kept, so that the remark comes when more are at peace than before, and
        // not after each swap.
        int before = std::exchange(atPeace, 0), newest = 0;
        for (int i = 0; i < seats.size(); i++) {
            if (kinds[i] != annoyed) continue;
            bool hears = HearsCrunching(i);
            who[i].SetFace(hears ? "face-with-steam-from-nose" : "star-struck");
            // The answer to a tap is renewed along with the face, so the two agree.
            Teach(seats[i], "tap", hears ? "I can't hear a word!" : "Shhh! The dinosaur's talking.");
            if (hears) continue;
            atPeace++;
            newest = i;
        }
        if (atPeace == 3) Win(Watch());
        else if (atPeace > before) Say(seats[newest], "Ah! I can hear the dinosaur.");
    }

    // Silence at last, but for the sleepers.
    Routine Watch() {
        co_await Wait(0.8f);
        Play("snore");
        for (int i = 0; i < seats.size(); i++) {
            if (kinds[i] == asleep) Say(seats[i], "ZZZZZZZ!");
            // Now it's the snoring, so the annoyed are annoyed again.
            if (kinds[i] == annoyed) who[i].SetFace("face-with-steam-from-nose");
        }
    }
};
LEVEL(Level575);
