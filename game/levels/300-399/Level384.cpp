#include "game/levels/framework/Level.h"

// There is no cherry in the machine. There is one on the hat, one on the ice cream, and one is the knob of the lever.
class Level384 : public LevelBase {
    PIECE(Node, lever, lunch);
    PIECE(Person, man);
    PIECES(Node, windows, 3);
    PIECES(Node, fruits, 3);
    PIECES(Node, cherries, 3);           // the last one is the knob
    PICTURE(lemon, melon, grapes);
    static constexpr float reelHeight = 157;
    int placed = 0;

    void Start() override {
        WhenHome(cherries[2], [this] { Spin(); });       // however it was pulled
        WhenBrought(cherries, windows, [this](Node& cherry, int i) { Place(cherry, i); });
    }

    // Never three alike.
    Routine Spin() {
        Lock lock(cherries[2]);
        Play("roll");
        lever->TurnTo(-45, 0.3f).Then([this] { lever->TurnTo(0, 0.3f); });
        const Picture* shown[] = {&static_cast<const Picture&>(lemon), &static_cast<const Picture&>(melon), &static_cast<const Picture&>(grapes)};
        int first = Random(3), second = Random(3), third = first == second ? (first + 1 + Random(2)) % 3 : Random(3);
        for (Node& fruit : fruits) fruit.MoveYTo(-reelHeight, 0.25f, Ease::InQuad);
        co_await Wait(0.3f);
        int reel = 0;
        for (int picture : {first, second, third}) {
            fruits[reel].SetPicture(*shown[picture]);
            fruits[reel].position.y = reelHeight;
            fruits[reel++].MoveYTo(0, 0.5f, Ease::OutBack).After(Random(0.f, 0.25f));
        }
        co_await Wait(0.7f);
    }

    void Place(Node& cherry, int window) {
        if (!fruits[window].IsShown()) return;
        fruits[window].Hide();
        cherry.SeatOn(windows[window], 0.15f);
        Play("bell");
        man->SetFace("face-with-open-mouth");
        if (++placed == 3) Win(Serve());
    }

    Routine Serve() {
        man->SetPose("cheer");
        man->SetFace("star-struck");
        Play("tada");
        co_await Wait(1);
        Play("plop");
        co_await lunch->PopIn();
        man->SetPose("stand");
        man->SetFace("unamused-face");
        Say(man, "Is there a menu?");
    }
};
LEVEL(Level384);
