/*
 * Fills nine seats one rabbit at a time, with a single rabbit awake. count says how many are there
 * and also which index comes next, and awake is the one who can act. Breed adds a child and wakes
 * it. From the second row on that child is a baby, so Kick has to pass the turn to the seat in
 * front before Breed works again. The ninth rabbit passes TakeOff to Win.
 */
#include "game/levels/framework/Level.h"

// One pair of ears is enough to fill a plane. Mothers doze off, babies are too young, and a kick at the seat in front wakes who sits there.
class Level492 : public LevelBase {
    PIECES(Node, seats, 9);              // three in a row, from the nose to the tail
    PIECES(Node, rabbits, 9);
    PIECES(Node, belts, 9);
    PIECE(Node, dummy, carrot, cap);
    PIECE(Person, pilot);
    static constexpr int row = 3;
    int count = 1, awake = 0;

    void Start() override {
        WhenTapped(rabbits, [this](int rabbit) { Breed(rabbit); });
        WhenSwiped(rabbits, "up", [this](int rabbit) { Kick(rabbit); });
        // Any empty seat will do; the child still goes to the next one in order.
        WhenBrought(rabbits, seats, [this](int rabbit, int seat) { if (seat >= count) Breed(rabbit); });
        WhenBrought(carrot, rabbits, [this](Node& rabbit) { Feed(rabbit); });
    }

    // With count at 4, rabbit 3 is a baby, and once rabbit 4 is there it's grown up. Rabbits 1 and
    // 2 don't count as babies, as nobody sits in front of them to be kicked.
    bool IsBaby(int rabbit) const { return rabbit == count - 1 && rabbit >= row; }

    void Breed(int mother) {
        if (mother != awake) {
            Play("snore");
            return Say(rabbits[mother], "Zzz ... No kicking, please!");
        }
        if (IsBaby(mother)) return Cry(rabbits[mother]);
        // The index is taken before count grows, so from here on the child is count - 1.
        Node& child = rabbits[count++];
        Play("pop");
        // Starts from the mother's home and not from her position, for she may have been dragged
        // away from it.
        child.position = rabbits[mother].Home();
        child.Show();
        child.JumpTo(child.Home(), 90, 0.35f);
        dummy->SetParentLocal(child);
        dummy->SetShown(IsBaby(count - 1));
        Wake(count - 1);
        if (count == rabbits.size()) Win(TakeOff());
    }

    void Wake(int rabbit) {
        rabbits[awake].SetMood("asleep");
        awake = rabbit;
    }

    void Kick(int rabbit) {
        if (rabbit != awake || rabbit < row) return;
        Play("hit");
        rabbits[rabbit].Nudge({0, 40}, 0.3f);
        // rabbit is at least 3 here, so the index can't fall below 0: a kick from 4 wakes 1.
        Wake(rabbit - row);
        // Wake has moved awake on, so this is the seat in front.
        seats[awake].Shake(12);
        rabbits[awake].SetMood("surprised");
    }

    void Cry(Node& baby) {
        Res();
        Play("babyCry");
        baby.Shake(14);
        baby.SetColour("#8f8a99");
        Say(baby, "Waaah! I'm only a baby!");
    }

    Routine Feed(Node& rabbit) {
        SendHome(carrot);
        Say(rabbit, "I'm full!");
        co_await Wait(1.6f);
        Say(pilot, "Not you! The plane!");
    }

    Routine TakeOff() {
        co_await Wait(0.6f);
        dummy->Hide();
        for (Node& belt : belts) {
            Play("snap");
            belt.Show();
            co_await Wait(0.14f);
        }
        cap->PopIn();
        pilot->SetFace("grinning-face");
        pilot->SetPose("cheer");
        Play("plane");
        Say(pilot, "All ears, please! We're off!");
        for (Node& rabbit : rabbits) {
            rabbit.SetMood("happy");
            rabbit.StartPlaying("bob", 8, 0.4f);
        }
    }
};
LEVEL(Level492);
