/*
 * Takes a number typed by the player and, if it is right, shows who is standing behind the shoes.
 * Dropping a shoe only brings a remark and changes nothing about the answer. Test sends the right
 * entry to Open, which parts the shoes and lets the boxes fall.
 */
#include "game/levels/framework/Level.h"

// All the shoes are empty, and behind them stand two bare feet.
class Level869 : public LevelBase {
    PIECES(Node, shoes, 13);
    PIECES(Node, feet, 2);
    PIECES(Node, boxes, 5);
    PIECE(Node, submit, curtain);
    PIECE(Label, entry);
    PIECE(Person, assistant, customer);
    size_t pulled = 0;
    const std::vector<std::string> looks = {"That one's empty!", "So's that one!", "Not a single toe!"};

    void Start() override {
        // The remarks go round: the fourth drop has pulled at 3, and 3 % 3 is the first one again.
        WhenDropped(shoes, [this] { Say(assistant, looks[pulled++ % looks.size()]); });
        WhenClicked(submit, [this] { Test(); });
    }

    void Test() {
        // Compared as text, so "01" is wrong too.
        if (entry->Text() == "1") return Win(Open());
        Wrong(entry);
        // The typed text is tried as an answer of its own first; "typed" is used when that returns
        // false.
        if (!LetAnswer(entry->Text())) LetAnswer("typed");
    }

    Routine Open() {
        Play("slide");
        // The first foot is the dividing line: shoes to the left of it go left, the others right.
        for (Node& shoe : shoes) shoe.MoveBy({shoe.position.x < feet[0].position.x ? -190.f : 190.f, 0}, 0.6f);
        co_await Wait(0.8f);
        for (Node& foot : feet) foot.StartPlaying("sway", 9, 0.4f);
        co_await Wait(1.2f);
        Play("swish");
        customer->Show();
        co_await curtain->ScaleTo(Vec2{0.16f, 1}, 0.5f);
        Say(customer, "I'll take the first pair!");
        co_await Wait(1.2f);
        Play("fall");
        assistant->SetFace("face-screaming-in-fear");
        for (Node& box : boxes) {
            box.TurnBy(Random(-120.f, 120.f), 0.6f);
            box.MoveTo({Random(150.f, 340.f), -150}, 0.6f, Ease::InQuad);
        }
        co_await Wait(1);
    }
};
LEVEL(Level869);
