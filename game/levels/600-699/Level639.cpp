/*
 * Wins if an owl is asked while exactly two sticks are left. Burn lowers left and writes it on the
 * signs, and Ask reads it when an owl is tapped or brought the book. The third stick burnt ends in
 * Despair, so the question has to come right after the second.
 */
#include "game/levels/framework/Level.h"

// The owls aren't listening, they count the firewood.
class Level639 : public LevelBase {
    PIECES(Node, sticks, 4);
    PIECES(Node, owls, 4);
    PIECES(Label, signs, 4);
    PIECE(Node, fire, book);
    PIECE(Person, boy);
    PIECE(Label, sum);
    int left = 4;

    void Start() override {
        WhenBrought(sticks, fire, [this](Node& stick) { Burn(stick); });
        WhenBrought(book, owls, [this](int i) { Ask(owls[i], "Not now! We're counting."); });
        WhenTapped(owls, [this](int i) {
            Play("ghost");
            // The choice matters only for four and three sticks. At two, Ask drops the answer and
            // wins.
            Ask(owls[i], left == 4 ? "Four!" : "Three!");
        });
    }

    void Ask(Node& owl, const char* answer) { left == 2 ? Win(Write()) : Say(owl, answer); }

    void Burn(Node& stick) {
        Play("fire");
        stick.Vanish();
        fire->Punch(0.2f);
        left--;
        for (Label& sign : signs) {
            sign.SetText(std::to_string(left));
            sign.Punch(0.2f);
        }
        // left is already lowered here, so the first stick gives 3, the second 2 and the third 1.
        if (left == 3) Say(owls[1], "Three!");
        if (left == 2) Say(book, "One and one is ...");
        if (left == 1) Res(Despair());
    }

    Routine Despair() {
        Play("scratch");
        sum->SetText("1 + 1 = 1");
        boy->SetFace("weary-face");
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
