/*
 * Two angry eyebrows can be swiped up, turned or put in each other's place, and each way leads to
 * Soften, which turns a brow to its kind slope and wins with Welcome when both are done. Step
 * watches the slopes, and while a brow is held it notes in areSwapped whether the two are swapped,
 * which the release handler reads. The beard, the rose and the man only give answers and don't
 * count towards winning.
 */
#include "game/levels/framework/Level.h"

#include <utility>

// He isn't angry at all, it's only his eyebrows.
class Level502 : public LevelBase {
    PIECES(Node, brows, 2);
    PIECES(Person, guests, 3);
    PIECES(Node, seats, 3);              // where the guests come to in the end
    PIECE(Node, beard, lamp, rose, watch);
    PIECE(Person, man);
    static constexpr float kind = 25;
    bool isKind[2] = {}, areSwapped = false;

    void Start() override {
        for (int i = 0; i < brows.size(); i++) {
            WhenSwiped(brows[i], "up", [this, i] { Soften(i); });
            WhenPressed(brows[i], [this] { Play("brush"); });
            WhenReleased(brows[i], [this, i] {
                // After a swap both brows are softened, so the isKind test below ends the handler.
                // Otherwise a slope from -30 to -20 still counts as the angry one and twitches;
                // -40, say, gets the complaint.
                if (areSwapped) for (int brow : {0, 1}) Soften(brow);
                if (isKind[i]) return;
                if (std::abs(Slope(i) + kind) > 5) Say(guests[1], "Help! That's even worse!");
                else Twitch(i);
            });
        }
        WhenBrought(rose, guests, [&, this](Person& guest) { Rob(guest); });
        WhenTapped(man, [this] {
            Say(man, "WELCOME!");
            lamp->Shake(14, 1);
        });
        WhenTaken(beard, [this] { for (Person& guest : guests) guest.SetFace("behind", 2.5f); });
    }

    // A bar looks the same after half a turn.
    float Slope(int brow) { return Signed(2 * brows[brow].angle) / 2 * (brow == 0 ? 1 : -1); }

    void Step() override {
        for (int i = 0; i < brows.size(); i++) {
            if (brows[i].IsHeld()) areSwapped = brows[1 - i].Holds(brows[i].Finger());         // one put in the other's place
            float slope = Slope(i);
            // With kind at 25 this takes slopes between 15 and 55, so nobody has to hit the angle
            // exactly.
            if (!isKind[i] && slope > kind - 10 && slope < kind + 30) Soften(i);
        }
    }

    void Soften(int brow) {
        if (std::exchange(isKind[brow], true)) return;
        Play("pop");
        brows[brow].SetTouchable(false);
        brows[brow].TurnTo(brow == 0 ? kind : -kind, 0.2f);
        if (isKind[0] && isKind[1]) Win(Welcome());
        else guests[2].MoveBy({70, 0}, 0.4f);
    }

    Routine Twitch(int brow) {
        Lock lock(brows[brow]);
        float before = brows[brow].angle;
        Say(guests[0], "Was that a smile?");
        co_await brows[brow].TurnTo(0, 0.2f);
        co_await brows[brow].TurnTo(before, 0.4f);
    }

    Routine Rob(Person& guest) {
        SendHome(rose);
        guest.SetPose("cheer");
        Say(guest, "Take my watch, too!");
        watch->PopIn();
        co_await Wait(1.5f);
        guest.SetPose("stand");
    }

    Routine Welcome() {
        co_await Wait(0.5f);
        Say(guests[0], "Awwww!");
        for (int i = 0; i < guests.size(); i++) {
            guests[i].SetFace("smiling-face-with-heart-eyes");
            guests[i].MoveTo(seats[i], 0.8f);
        }
        Play("steps");
        // This takes 1 against the guests' 0.8, so they are at their seats before the third one
        // reaches out.
        co_await man->MoveBy({0, -110}, 1);
        guests[2].SetPose("reach");
        Play("purr");
        co_await guests[2].Shake(8, 1);
    }
};
LEVEL(Level502);
