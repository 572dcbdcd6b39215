#include "game/levels/framework/Level.h"

// Six gold buttons have popped off, and three more are those that are pressed.
class Level241 : public LevelBase {
    PIECES(Node, buttons, 6);
    PIECE(Node, minus, plus, submit, coat);
    PIECE(Label, entry);
    PIECE(Person, singer);
    static constexpr int correctValue = 9, lyingAbout = 6;

    void Start() override {
        WhenClicked(submit, [this] { Judge(std::stoi(entry->Text())); });
    }

    void Judge(int count) {
        Play("buttonClick");
        if (count == correctValue) {
            RollBack();
            return;
        }
        Wrong(entry);
        if (count == lyingAbout) Say(singer, "And what have you just pressed?");
        if (count > lyingAbout && count < correctValue) Say(singer, "And the others aren't buttons?");
    }

    Routine RollBack() {
        Win(3);
        Play("sing");
        std::vector<Node*> all = {&minus.Get(), &plus.Get(), &submit.Get()};
        for (Node& button : buttons) all.insert(all.end() - 3, &button);
        for (size_t i = 0; i < all.size(); i++) {
            all[i]->SetParent(GetNode());
            all[i]->ScaleTo(0.5f, 0.5f);
            all[i]->JumpTo(coat->position + Vec2{i % 2 ? 22.f : -22.f, 110 - 26 * float(i)}, 120, 0.5f);
            co_await Wait(0.15f);
        }
    }
};
LEVEL(Level241);
