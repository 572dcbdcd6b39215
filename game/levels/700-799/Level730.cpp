/*
 * Lets the singer leave once the doors of three walls line up. The angles of the walls are the
 * whole puzzle state: IsStraight tests middle and inner, and Way adds all three up into his
 * direction. Stride shows how far he would get, on a tap or when Perform prompts him. The win
 * waits until he is unlocked, so it never cuts into a stride.
 */
#include "game/levels/framework/Level.h"

#include <cmath>

// He would love to go, but the doors of the three walls aren't in one line.
class Level730 : public LevelBase {
    PIECE(Node, outer, middle, inner, singer);
    PIECE(Person, lady);
    PIECES(Person, guests, 4);
    static constexpr float margin = 5, firstWall = 110, secondWall = 170, street = 900;

    void Start() override {
        WhenTapped(singer, [this] { Stride(); });
        WhenTapped(lady, [this] { Implore(); });
        WhenTapped(Pieces{outer, middle, inner}, [this] { Say(singer, "Careful! The walls are moving!"); });
        // The outer wall isn't tested, since its turn merely decides which way he goes.
        When([this] { return !singer->IsLocked() && IsStraight(middle) && IsStraight(inner); }, [this] { Win(Leave()); });
        Perform();
    }

    // As long as nobody helps him he tries by himself.
    Routine Perform() {
        for (int farewell = 0; farewell < 3; farewell++) {
            co_await Wait(reading + 3);
            // A round in which he is busy or the player isn't thinking is used up, not put off, so
            // he tries three times at most.
            if (IsThinking() && !IsOver() && !singer->IsLocked()) Stride();
        }
    }

    // The remainder is the signed distance to the nearest full turn: 357 gives -3 and is straight,
    // 352 gives -8 and isn't.
    static bool IsStraight(const Node& wall) { return std::abs(std::remainder(wall.angle, 360.f)) < margin; }
    Vec2 Way() const { return Turned({0, 1}, outer->angle + middle->angle + inner->angle); }

    Routine Stride() {
        Lock lock(singer);
        Say(singer, "Farewell!");
        // With the inner door out of line he hits a wall at 110; with it straight he gets as far
        // as 170.
        co_await singer->MoveTo(singer->Home() + Way() * (IsStraight(inner) ? secondWall : firstWall), 0.7f);
        Play("hit");
        singer->Shake(10);
        Say(singer, "Ouch! ... And now an encore!");
        co_await Wait(0.8f);
        co_await singer->GoHome();
    }

    Routine Implore() {
        Lock lock(lady);
        Play("sing");
        Say(lady, "Oh, staaay! ... Zzz.");
        co_await Wait(1.2f);
        for (int i : {1, 2, 3}) Say(guests[i], "NO!");          // not over her own words
    }

    Routine Leave() {
        // Both are set exactly straight within 0.2 seconds. The wait below lets that finish before
        // Way is read, so his path follows the outer wall alone.
        middle->TurnTo(0, 0.2f);
        inner->TurnTo(0, 0.2f);
        Play("sing");
        Say(singer, "Farewell!");
        co_await Wait(0.8f);
        co_await singer->MoveTo(singer->Home() + Way() * street, 1.8f, Ease::InQuad);
        Play("clap");
        for (Person& guest : guests) {
            guest.SetPose("cheer");
            guest.SetFace("grinning-face-with-big-eyes");
        }
        co_await Wait(1);
        co_await singer->GoHome();
        Say(singer, "An encore? If you insist!");
        for (Person& guest : guests) {
            guest.SetPose("stand");
            guest.SetFace("weary-face");
        }
    }
};
LEVEL(Level730);
