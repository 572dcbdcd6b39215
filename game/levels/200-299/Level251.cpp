/*
 * Two loose cards, the first and the last, merge into one with the right value, and handing that
 * in wins. Merge notes the surviving card in a pointer, and Judge compares each card it is given
 * with it. Until then the pointer is null, so every card is wrong.
 */
#include "game/levels/framework/Level.h"

// Two wrongs do make a right: the 1 and the 3 together are the 4.
class Level251 : public LevelBase {
    PIECES(Label, cards, 4);
    PIECE(Node, teacher, sum);
    PIECES(Node, smoke, 2);
    VALUE(std::string, finalValue);
    Node* right = nullptr;

    void Start() override {
        Label &one = cards[0], &three = cards[3];
        WhenBrought(one, three, [&] { Merge(one, three); });
        WhenBrought(three, one, [&] { Merge(three, one); });
        for (Node* card : {&one, &three}) WhenBrought(*card, sum, [this, card] { Judge(*card); });
        // With a finger on each card there is no dropping one on the other, so a tap while both
        // are held merges them too.
        for (Node* card : {&one, &three}) WhenTapped(*card, [&] { if (one.IsHeld() && three.IsHeld()) Merge(one, three); });
        // The two middle cards take no part in merging. They just squeak when swiped or when a
        // loose card is brought to them.
        for (int nailed : {1, 2}) {
            WhenSwiped(cards[nailed], [this, nailed] { Squeak(cards[nailed]); });
            WhenBrought(Pieces{one, three}, cards[nailed], [this, nailed] { Squeak(cards[nailed]); });
        }
        WhenTapped(cards, [this](Node& card) { Judge(card); });
    }

    void Merge(Label& moved, Label& other) {
        // Several of the gestures in Start can report the same meeting, but only one merge may
        // happen.
        if (right) return;
        right = &other;
        Play("snap");
        moved.Vanish(0.2f);
        other.LetGo();
        other.SetText(finalValue);
        other.Punch(0.3f);
    }

    void Squeak(Node& card) {
        Play("mouse");
        card.Shake(4);
    }

    void Judge(Node& card) {
        if (&card == right) return Win(Admit());
        Say(teacher, "Wrong!");
        Wrong(card);
    }

    Routine Admit() {
        Play("robot");
        Say(teacher, "Wro ... ri ... wro ...");
        for (Node& puff : smoke) puff.PopIn();
        co_await Wait(1.8f);
        Say(teacher, "Right.");
    }
};
LEVEL(Level251);
