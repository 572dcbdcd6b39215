#include "game/levels/framework/Level.h"

// She has already said the three words: they stand in the question, and he only has to take them into his mouth.
class Level376 : public LevelBase {
    PIECES(Label, chillies, 3);          // I, love and you
    PIECES(Label, others, 8);
    PIECES(Node, flames, 2);
    PIECE(Label, said);
    PIECE(Person, man, woman);
    int count = 0;

    void Start() override {
        for (Label& word : chillies) WhenBrought(word, man, [this, &word] { Take(word); });
        for (Label& word : others) WhenBrought(word, man, [this, &word] { Repeat(word); });
    }

    void Repeat(Label& word) {
        SendHome(word);
        Say(man, word.Text() + "!");
        woman->SetFace("face-with-raised-eyebrow", 1.5f);
    }

    Routine Take(Label& word) {
        Play("swallow");
        word.Vanish();
        if (++count == chillies.size()) Win(2.6f);
        man->SetFace("face-with-open-mouth");
        said->SetText(count < 3 ? said->Text() + " " + word.Text() : "I LOVE YOU!");
        said->Punch(0.2f);
        co_await Wait(0.5f);
        if (count < chillies.size()) co_return;
        Play("fire");
        for (Node& flame : flames) flame.PopIn();
        woman->SetFace("smiling-face-with-hearts");
        man->SetFace("star-struck");
    }
};
LEVEL(Level376);
