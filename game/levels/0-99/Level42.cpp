/*
 * Taps on guests or their arms are collected in heard, and its order is compared with blamed. Card
 * and plate lead to Accuse once the order is right; before that, TakePrint wipes the order and
 * puts the first question back.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

// Each guest points at the next one to ask, from the waiter, whom nobody blames, to the baby, who points at the player.
class Level42 : public LevelBase {
    PIECE(Label, question);
    PIECES(Node, guests, 7);
    PIECES(Node, arms, 7);
    PIECES(Node, atYou, 7);
    PIECES(Node, numbers, 7);
    PIECE(Node, card, plate, print, inspector);
    // Guest 4 has to be heard first, then 0, and so on to 6; the whole list must match, not just
    // its end.
    const std::vector<int> blamed = {4, 0, 1, 5, 3, 2, 6};       // each by the one before
    // Members are built in the order they are declared, so this must stay below numbers.
    Numbering heard{numbers};
    std::string asked;

    void Start() override {
        asked = question->Text();
        WhenTapped(guests, [this](int i) { Hear(i); });
        WhenTapped(arms, [this](int i) { Hear(i); });
        WhenTapped(card, [this] { TakePrint(); });
        WhenBrought(plate, card, [this] { TakePrint(); });
        WhenTapped(plate, [this] { IsSolved() ? Accuse() : Say(inspector, "Now there are two prints on it. Funny, they match!"); });
    }

    bool IsSolved() const { return heard.Order() == blamed; }

    void Hear(int guest) {
        question->SetText("Not me!\nAsk that one!");
        Play("talk");
        heard.Add(guest, guests[guest]);
        if (IsSolved()) Say(inspector, "Aha! And now your finger, please.");
    }

    void TakePrint() {
        if (IsSolved()) return Accuse();
        print->Appear(1);
        // Hearing just 2 and then 6 ends on the right guest but isn't solved, which earns the hint
        // about the middle. The test for empty comes first because back() needs an element.
        bool isYou = !heard.Order().empty() && heard.Order().back() == blamed.back();
        Say(inspector, isYou ? "A match! But you started in the middle. Who's not been blamed?" : "A match! But who says it was you?");
        heard.Clear();
        question->SetText(asked);
        Wrong(card);
    }

    void Accuse() {
        Win(2);
        heard.Clear();
        Play("wow");
        print->PopIn();
        for (int i = 0; i < arms.size(); i++) {
            arms[i].Hide();
            atYou[i].PopIn();
        }
    }
};
LEVEL(Level42);
