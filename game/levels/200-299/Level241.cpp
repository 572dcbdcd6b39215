/*
 * Asks how many buttons there are and compares the number on the counter with nine. Submitting
 * reads the entry as a number, Judge picks the win or a hint, and RollBack sends the buttons back
 * to their threads.
 */
#include "game/levels/framework/Handle.h"
#include "game/levels/framework/Level.h"

// Six gold buttons lie about, and three more under the counter.
class Level241 : public LevelBase {
    PIECES(Node, buttons, 9);
    PIECES(Node, threads, 9);
    PIECE(Node, minus, plus, submit);
    PIECE(Label, entry);
    PIECE(Person, singer, pianist);
    static constexpr int correctValue = 9, lyingAbout = 6;

    void Start() override {
        for (Node& key : Pieces{minus, plus, submit}) key.Need<Handle>();        // they drag the counter along
        WhenClicked(submit, [this] { Judge(std::stoi(entry->Text())); });
    }

    void Judge(int count) {
        Play("buttonClick");
        if (count == correctValue) return Win(RollBack());
        Wrong(entry);
        // Wrong answers get a hint by size: 5 is told about the pianist, 6 to 8 are sent to look
        // under the board, and 10 or more hear the singer's retort.
        if (count < lyingAbout) Say(singer, "One of them hit the pianist!");
        else if (count < correctValue) Say(singer, "Has anybody looked under that board?");
        else Say(singer, "I'm big, but not that big!");
    }

    Routine RollBack() {
        Play("sing");
        for (int i = 0; i < buttons.size(); i++) {
            buttons[i].ToFront();
            buttons[i].ScaleTo(0.5f, 0.5f);
            buttons[i].JumpTo(threads[i].Place(), 120, 0.5f);
            // The jumps overlap, as one starts every 0.15 s but lasts 0.5 s. The wait after the
            // loop lets the last button land.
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
