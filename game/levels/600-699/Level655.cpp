#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// The porters are his mountain: up and down again.
class Level655 : public LevelBase {
    PIECES(Person, porters, 5);                  // very tall, middling, small, middling, small
    PIECE(Node, flag, molehill);
    PIECE(Person, climber);
    const std::vector<int> heights = {3, 2, 1, 2, 1}, mountain = {1, 2, 3, 2, 1};
    Slots* row = nullptr;

    void Start() override {
        row = &SwapPlaces("porters", [this] { Look(); });
        row->whenLetGo = true;
    }

    void Look() {
        for (int i = 0; i < porters.size(); i++)
            if (mountain[size_t(row->Of(i))] != heights[size_t(i)]) return;
        Win(Climb());
    }

    Routine Climb() {
        climber->ToFront();
        climber->SetFace("star-struck");
        std::vector<Node*> inOrder(5);
        for (int i = 0; i < porters.size(); i++) inOrder[size_t(row->Of(i))] = &porters[i];
        for (size_t i = 0; i < inOrder.size(); i++) {
            Play("jump");
            co_await climber->JumpTo({inOrder[i]->position.x, inOrder[i]->Bounds().high.y + 80}, 60, 0.5f);
            if (i != 2) continue;
            flag->SetPlace(inOrder[i]->Place() + Vec2{30, inOrder[i]->Bounds().Size().y / 2 + 40});
            flag->PopIn();
            Play("sing");
            Say(climber, "Yodel-ay-ee-oo!");
            co_await Wait(1.2f);
        }
        Play("cow");
    }
};
LEVEL(Level655);
