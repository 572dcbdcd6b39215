/*
 * The porters have to be swapped until their heights rise and fall again. The row calls Look and
 * tells in which place each porter stands, and Look leads to Climb if the places fit and to Judge
 * if they don't. The two middling porters can stand for each other, and so can the two small ones,
 * so four orders win.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// The porters are his mountain: up and down again.
class Level655 : public LevelBase {
    PIECES(Person, porters, 5);                  // very tall, middling, small, middling, small
    PIECE(Node, flag);
    PIECE(Person, climber);
    const std::vector<int> heights = {3, 2, 1, 2, 1}, mountain = {1, 2, 3, 2, 1};
    Slots* row = nullptr;
    std::vector<int> seen = {0, 1, 2, 3, 4};     // in which place each stood

    void Start() override {
        row = &SwapPlaces("porters", [this] { Look(); });
        row->whenLetGo = true;
    }

    void Look() {
        std::vector<int> now(5);
        for (int i = 0; i < porters.size(); i++) now[i] = row->Of(i);
        // Without a change there is nothing new to judge, and the climber doesn't repeat himself.
        if (now == seen) return;
        seen = now;
        // Porter 0 has height 3 and fits only place 2, while porter 1 has height 2 and fits places
        // 1 and 3.
        for (int i = 0; i < porters.size(); i++)
            if (mountain[now[i]] != heights[i]) return Judge();
        Win(Climb());
    }

    void Judge() {
        // Porter 0 is the tallest, so his place is the summit. At 0 or 4 one side of the mountain
        // is missing.
        int summit = seen[0];
        if (summit == 0 || summit == 4) Say(climber, "And how do I get down again?");
        else Say(climber, "There's the top! But the way up is too bumpy.");
    }

    Routine Climb() {
        climber->ToFront();
        climber->SetFace("star-struck");
        std::vector<Node*> inOrder(5);
        // The row gives the place of each porter, but the climb needs the porter in each place, so
        // the list is turned round.
        for (int i = 0; i < porters.size(); i++) inOrder[row->Of(i)] = &porters[i];
        for (size_t i = 0; i < inOrder.size(); i++) {
            Play("jump");
            co_await climber->JumpTo({inOrder[i]->position.x, inOrder[i]->Bounds().high.y + 80}, 60, 0.5f);
            if (i != 2) continue;
            flag->SetPlace({inOrder[i]->Place().x + 70, inOrder[i]->Bounds().high.y + 40});
            flag->ToFront();
            flag->PopIn();
            Play("sing");
            Say(climber, "Yodel-ay-ee-oo!");
            co_await Wait(1.2f);
        }
        Play("cow");
    }
};
LEVEL(Level655);
