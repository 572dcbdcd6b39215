#include "game/levels/framework/Level.h"

// They all look to where the line begins.
class Level791 : public LevelBase {
    PIECES(Node, figures, 5);
    PIECES(Node, words, 5);
    PIECE(Node, school, corner, frieze);
    PIECE(Person, reader);
    int left = 5;
    bool muddled = false;

    void Start() override {
        WhenDrawn(figures, [this](int i) { Read(i); });
        WhenLifted([this] { muddled = false; });
        WhenBrought(reader, corner, [this] { Win(LookRound()); });
    }

    void Read(int i) {
        bool points = frieze->Holds(Drawn().front());        // a finger that only wipes over everything doesn't read
        if (!points || muddled || i >= left) return;
        if (i < left - 1) return Stumble(i);
        Uncover();
        if (left == 0) Win(LookRound());
    }

    void Uncover() {
        left--;
        Play("magic");
        figures[left].ReplaceWith(words[left]);
        words[left].Punch(0.2f);
    }

    // The rest of that stroke says nothing.
    void Stumble(int i) {
        muddled = true;
        words[i].Appear(1.5f);
        Say(reader, i == 0 ? "\"Door\"? I can see THAT!" : "That's the middle of a sentence!");
    }

    // He may be led round the end of the wall before he has read what it says.
    Routine LookRound() {
        while (left > 0) {
            Uncover();
            co_await Wait(0.3f);
        }
        reader->SetFace("astonished-face");
        Say(reader, "The other ...?");
        co_await Wait(1.5f);
        Play("steps");
        co_await reader->MoveTo({120, reader->Home().y}, 0.8f);
        school->Show();
        Play("laugh");
        co_await school->MoveXTo(230, 1.2f);
        reader->SetFace("flushed-face");
    }
};
LEVEL(Level791);
