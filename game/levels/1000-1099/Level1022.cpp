/*
 * Asks for digits that add up to six, the days until Sunday. Step copies what is typed onto the
 * paper, with a plus between two digits, and Submit sums them: six wins with Shine, and another
 * sum is wiped and answered.
 */
#include "game/levels/framework/Level.h"

// After SAT comes SUN, in six days.
class Level1022 : public LevelBase {
    PIECE(Label, entry);
    PIECES(Label, digits, 2);
    PIECES(Node, sheets, 6);
    PIECE(Node, submit, paper, plus, sunday, sun);
    PIECES(Person, family, 3);
    static constexpr int days = 6;
    static constexpr float middle = -16;         // of the paper, for a digit alone

    void Start() override {
        WhenClicked(submit, [this] { Submit(); });
        WhenSwiped(sheets, [this] { Say(family[1], "No more pages! They only paid for six days."); });
    }

    void Step() override {
        std::vector<std::string> typed = Characters(entry->Text());
        // A place without a typed character is emptied, so deleting a digit clears it from the
        // paper, too.
        for (size_t i = 0; i < 2; i++) digits[int(i)].SetText(i < typed.size() ? typed[i] : "");
        bool adds = typed.size() > 1;
        plus->SetShown(adds);
        digits[1].SetShown(adds);
        digits[0].position.x = adds ? digits[0].Home().x : middle;
        // A third character throws away the whole entry, not just itself.
        if (typed.size() <= 2) return;
        entry->SetText("");
        Wrong(paper);
        Say(family[2], "I'll have grown out of my trunks!");
    }

    void Submit() {
        Play("buttonClick");
        std::string typed = entry->Text();
        int sum = 0;
        // Adds the digits instead of reading a number: 6, 15 and 42 all come to six. It relies on
        // the entry holding nothing but digits.
        for (char digit : typed) sum += digit - '0';
        // Asked before the sum, so a click with nothing typed only shakes the paper and isn't
        // treated as wrong.
        if (typed.empty()) paper->Shake(18, 0.3f);
        else if (sum == days) Win(Shine());
        else {
            entry->SetText("");
            Wrong(paper);
            // Looks for a reply by sum, so 34 and 7 share one; "typed" is the fallback if there is
            // none.
            if (!LetAnswer(std::to_string(sum))) LetAnswer("typed");
        }
    }

    Routine Shine() {
        Play("rain");
        for (Node& sheet : sheets) {
            for (Node* weather : sheet.Children()) weather->Vanish();
            co_await Wait(0.2f);
        }
        Play("paper");
        co_await sunday->PopIn();
        Play("tada");
        sun->ScaleTo(1.5f, 0.5f);
        for (Person& one : family) {
            one.SetFace("star-struck");
            one.SetPose("run");
            one.MoveBy({900, 0}, 1.6f, Ease::InQuad);
        }
        Say(family[2], "Last one in's a raindrop!");
        co_await Wait(1.2f);
    }
};
LEVEL(Level1022);
