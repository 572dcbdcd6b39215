/*
 * Each parent falls asleep either when brought to bed or when the work is dragged more than 80
 * from its home, and both ways lead to LieDown. It counts the sleepers, and Try lets the girl win
 * once there are two, while with fewer she says what is wrong.
 */
#include "game/levels/framework/Level.h"

#include <array>

// There is no middle before somebody lies on the left and on the right.
class Level829 : public LevelBase {
    PIECE(Node, bed, blanket, middle);
    PIECE(Person, girl);
    PIECES(Person, parents, 2);
    PIECES(Node, work, 2);               // the newspaper and the laptop that keep them awake
    PIECES(Node, sides, 2);
    static constexpr float away = 80;
    std::array<bool, 2> awake = {true, true};
    int asleep = 0;

    void Start() override {
        for (int i : {0, 1}) {
            WhenBrought(parents[i], Pieces{bed, blanket}, [this, i] { LieDown(i); });
            WhenDropped(work[i], [this, i] { if (work[i].FromHome() > away) LieDown(i); });
            WhenTapped(parents[i], [this, i] {
                Say(parents[i], awake[i] ? "I'm not asleep. I'm reading." : "Zzz ...");
            });
        }
        WhenBrought(girl, Pieces{bed, blanket}, [this] { Try(); });
    }

    Routine LieDown(int who) {
        // The flag is read and cleared in one step, so a parent who is reached in both ways is
        // counted once.
        if (!std::exchange(awake[who], false)) co_return;
        Play("yawn");
        work[who].Vanish();
        parents[who].SetFace("sleeping-face");
        asleep++;
        co_await parents[who].SeatOn(sides[who]);
        // This waits until the parent is seated, so that the blanket ends up in front of the
        // newcomer.
        blanket->ToFront();
    }

    void Try() {
        if (asleep == 2) Win(Sleep());
        else Say(girl, asleep == 1 ? "I fell out the other side! There's somebody missing." : "In the middle of what?");
    }

    Routine Sleep() {
        co_await girl->SeatOn(middle);
        blanket->ToFront();
        girl->SetFace("sleeping-face");
        Play("snore");
        co_await Wait(1.5f);
        co_await girl->TurnTo(90, 1.5f);
        for (int i : {0, 1}) {
            Play("fall");
            parents[i].SetFace("astonished-face");
            // Parent 0 drops off to the left and parent 1 to the right. The wait below is as long
            // as the fall, so the second starts when the first has landed.
            parents[i].MoveBy({i == 0 ? -60.f : 60.f, -330}, 0.5f, Ease::InQuad);
            parents[i].ToFront();
            co_await Wait(0.5f);
        }
    }
};
LEVEL(Level829);
