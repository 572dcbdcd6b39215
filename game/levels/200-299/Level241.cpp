#include "game/levels/framework/Level.h"

// Six gold buttons have popped off, and three more are those that are pressed.
class Level241 : public LevelBase {
    PIECES(Node, buttons, 6);
    PIECE(Node, minus, plus, submit, coat);
    PIECE(Label, entry);
    PIECE(Person, singer, pianist);
    static constexpr int correctValue = 9, lyingAbout = 6;
    bool tickled = false;

    void Start() override {
        WhenTapped(submit, [this] { Judge(std::stoi(entry->Text())); });
        WhenTapped(Pieces{minus, plus}, [this] { Tickle(); });
    }

    // They're his, so he feels every finger on them.
    void Tickle() {
        coat->Punch(0.06f);
        singer->SetFace("grinning-squinting-face", 0.6f);
        if (!std::exchange(tickled, true)) Say(singer, "Ooh! Right on my tummy!");
    }

    void Judge(int count) {
        Play("buttonClick");
        if (count == correctValue) {
            Win(RollBack());
            return;
        }
        Wrong(entry);
        if (count < lyingAbout) Say(singer, "One has hit the pianist!");
        if (count == lyingAbout) Say(singer, "And what have you just pressed?");
        if (count > lyingAbout && count < correctValue) Say(singer, "And the others aren't buttons?");
        if (count > correctValue) Say(singer, "I'm big, but not that big!");
    }

    Routine RollBack() {
        Play("sing");
        std::vector<Node*> all = {&minus.Get(), &plus.Get(), &submit.Get()};
        for (Node& button : buttons) all.insert(all.end() - 3, &button);
        for (size_t i = 0; i < all.size(); i++) {
            all[i]->SetParent(GetNode());
            all[i]->ScaleTo(0.5f, 0.5f);
            all[i]->JumpTo(coat->position + Vec2{i % 2 ? 22.f : -22.f, 110 - 26 * float(i)}, 120, 0.5f);
            co_await Wait(0.15f);
        }
        co_await Wait(0.5f);
        singer->SetFace("relieved-face");
        Say(singer, "And now the high C!");
        pianist->SetFace("face-screaming-in-fear");
        pianist->MoveBy({0, -70}, 0.3f);
    }
};
LEVEL(Level241);
