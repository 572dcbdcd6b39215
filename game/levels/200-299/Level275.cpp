#include "game/levels/framework/Level.h"

// The mosquito is lured on to the uncle and shut in with him, then the boy can go.
class Level275 : public LevelBase {
    PIECES(Node, nets, 3);                                   // of the boy, of nobody, of his uncle
    PIECE(Node, left, middle, right, mosquito, belly, fridge);
    PIECE(Person, boy);
    VALUE(std::string, pudding, shutIn);
    static constexpr float lift = 200;
    std::vector<bool> isUp = {false, false, false};
    bool isFeeding = false, isBitten = false;

    void Start() override {
        WhenTapped(left, [this] { LetOut({0, 1, 2}); });
        WhenTapped(middle, [this] {
            Pull({2});
            Lure();
        });
        WhenTapped(right, [this] { LetOut({0, 1}); });
    }

    void LetOut(const std::vector<int>& moved) {
        Pull(moved);
        if (!isFeeding && std::exchange(isBitten, true)) Res(Bite());
        else if (!isFeeding || isUp[2]) ComeBack(moved);
        else Win(Sneak());
    }

    void Pull(const std::vector<int>& moved) {
        Play("slide");
        for (int net : moved) {
            isUp[size_t(net)] = !isUp[size_t(net)];
            nets[net].MoveYTo(nets[net].Home().y + (isUp[size_t(net)] ? lift : 0), 0.5f);
        }
    }

    Routine Lure() {
        Lock lock(GetNode());
        if (!isFeeding) {
            Play("bee");
            co_await mosquito->MoveTo(belly, 2, Ease::Linear);
            isFeeding = true;
            mosquito->ScaleTo(1.5f, 2);
        }
        Say(boy, isUp[2] ? pudding : shutIn);
        co_await Wait(0.5f);
    }

    Routine Bite() {
        Play("bee");
        co_await mosquito->MoveTo(boy, 1, Ease::Linear);
        boy->SetFace("loudly-crying-face");
        Say(boy, isUp[2] ? "Ouch! She likes me better than him!" : "Ouch! She was still hungry!");
    }

    // She leaves whatever she is at for him, and he creeps under his net again.
    Routine ComeBack(std::vector<int> moved) {
        Lock lock(GetNode());
        co_await Bite();
        co_await Wait(1.5f);
        Pull(moved);
        boy->SetFace("worried-face");
        Tween back = isFeeding ? mosquito->MoveTo(belly, 1) : mosquito->GoHome();
        co_await back;
    }

    Routine Sneak() {
        Play("steps");
        boy->SetPose("walk");
        boy->SetFace("face-savoring-food");
        boy->ToFront();
        co_await boy->MoveTo(fridge, 2, Ease::Linear);
        Play("eat");
    }
};
LEVEL(Level275);
