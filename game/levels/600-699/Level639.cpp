#include "game/levels/framework/Level.h"

// The owls aren't listening, they count the firewood.
class Level639 : public LevelBase {
    PIECES(Node, sticks, 4);
    PIECES(Node, owls, 4);
    PIECES(Node, glasses, 4);
    PIECES(Label, signs, 4);
    PIECE(Node, fire, book);
    PIECE(Person, boy);
    PIECE(Label, sum);
    const std::vector<const char*> words = {"None!", "One!", "Two!", "Three!", "Four!"};
    int left = 4;

    void Start() override {
        WhenBrought(sticks, fire, [this](Node& stick) { Burn(stick); });
        for (int i = 0; i < owls.size(); i++) {
            WhenTapped(Pieces{owls[i], glasses[i]}, [this, i] { Ask(owls[i]); });
            WhenDropped(glasses[i], [this, i] { Say(owls[i], "Help! Now there are twice as many!"); });
            WhenBrought(book, owls[i], [this, i] { left == 2 ? Win(Write()) : Say(owls[i], "Not now! We're counting."); });
        }
        WhenTapped(book, [this] { if (left == 2) Win(Write()); });
    }

    void Burn(Node& stick) {
        Play("fire");
        stick.Vanish();
        fire->Punch(0.2f);
        left--;
        for (Label& sign : signs) {
            sign.SetText(std::to_string(left));
            sign.Punch(0.2f);
        }
        Say(owls[1], words[size_t(left)]);
        if (left == 2) After(1, [this] { if (!IsOver()) Say(boy, "Quick, ask them again!"); });
        if (left < 2) Res(Despair());
    }

    void Ask(Node& owl) {
        if (left == 2) return Win(Write());
        Play("ghost");
        Say(owl, words[size_t(left)]);
    }

    Routine Despair() {
        boy->SetFace("weary-face");
        Say(boy, "One and one is one? It's getting worse!");
        co_await Wait(1);
    }

    Routine Write() {
        for (Node& owl : owls) owl.Punch(0.1f);
        Say(owls[2], "Two!");
        co_await Wait(0.6f);
        Play("scratch");
        sum->SetText("1 + 1 = 2");
        boy->SetFace("star-struck");
        boy->SetPose("cheer");
    }
};
LEVEL(Level639);
