#include "game/levels/framework/Level.h"

#include <array>

// One pair of ears is enough to fill a plane, as long as nobody wakes the baby, and mothers take turns.
class Level492 : public LevelBase {
    PIECES(Node, seats, 9);              // three in a row, from the nose to the tail
    PIECES(Node, rabbits, 9);
    PIECES(Node, belts, 9);
    PIECE(Node, dummy, carrot, cap);
    PIECE(Person, pilot);
    static constexpr int row = 3, most = 3;
    int count = 1, cries = 0;
    Tween crying;
    std::array<int, 9> children{};       // of each, since she was last called

    void Start() override {
        for (int i = 0; i < rabbits.size(); i++) {
            Node& rabbit = rabbits[i];
            WhenTapped(rabbit, [this, i] { Breed(i); });
            WhenBrought(rabbit, seats, [=, this](int seat) { if (seat >= count) Breed(i); });
            if (i >= row) WhenSwiped(rabbit, "up", [this, i] { Call(i - row); });
            WhenBrought(carrot, rabbit, [&, this] { Feed(rabbit); });
        }
    }

    bool IsBaby(int i) const { return i == count - 1 && i >= row; }

    void Breed(int mother) {
        if (IsBaby(mother)) return Cry(rabbits[mother]);
        if (children[size_t(mother)]++ >= most) {
            Play("snore");
            return rabbits[mother].SetMood("asleep", 1.5f);
        }
        Node& child = rabbits[count++];
        Play("pop");
        child.position = rabbits[mother].Home();
        child.Show();
        child.JumpTo(child.Home(), 90, 0.35f);
        dummy->SetParentLocal(child);
        dummy->SetShown(IsBaby(count - 1));
        if (count == rabbits.size()) Win(TakeOff());
    }

    void Call(int mother) {
        Play("kiss");
        children[size_t(mother)] = 0;
        rabbits[mother].Punch(0.2f);
        rabbits[mother].SetMood("in love", 1.5f);
    }

    void Cry(Node& baby) {
        Play("babyCry");
        baby.Shake(14);
        if (crying.IsLive()) return;             // who taps on hasn't heard it yet
        baby.SetColour("#8f8a99");
        if (cries++) Res();
        else crying = baby.ColourTo("#ffffff", 2);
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
        for (Node& rabbit : rabbits) rabbit.StartPlaying("bob", 8, 0.4f);
    }
};
LEVEL(Level492);
