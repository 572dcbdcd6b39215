#include "game/levels/framework/Level.h"

// She has already said the three words: they stand in the question, and he only has to take them into his mouth.
class Level376 : public LevelBase {
    PIECES(Label, wanted, 3);            // I, love and you
    PIECES(Label, others, 8);
    PIECES(Node, flames, 2);
    PIECE(Label, said);
    PIECE(Node, bubble);
    PIECE(Person, man, woman);
    static constexpr float enlarged = 1.1f;
    int count = 0;

    void Start() override {
        When([this] { return bubble->scale.x > enlarged; }, [this] { Say(woman, "Bigger dots aren't words, either."); });
        for (Node& mouth : Pieces{man, bubble}) {
            WhenBrought(wanted, mouth, [this](Label& word) { Take(word); });
            WhenBrought(others, mouth, [this](Label& word) { Repeat(word); });
        }
        WhenTapped(others, [this](Label& word) { Repeat(word); });
    }

    // Who looks closely finds three dots.
    void Repeat(Label& word) {
        SendHome(word);
        std::string text = word.Read();
        if (std::ispunct(uint8_t(text.back()))) text.pop_back();
        Say(man, text + "!");
        woman->SetFace("face-with-raised-eyebrow", 1.5f);
    }

    void Take(Label& word) {
        Play("swallow");
        word.Vanish();
        man->SetFace("face-with-open-mouth");
        said->Punch(0.2f);
        if (++count == wanted.size()) Win(Burn());
        else said->SetText(said->Text() + " " + word.Read());
    }

    Routine Burn() {
        said->SetText("I LOVE YOU!");
        co_await Wait(0.5f);
        Play("fire");
        for (Node& flame : flames) flame.PopIn();
        woman->SetFace("smiling-face-with-hearts");
        man->SetFace("star-struck");
        co_await Wait(1);
        Play("kiss");
    }
};
LEVEL(Level376);
