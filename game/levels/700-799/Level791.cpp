#include "game/levels/framework/Level.h"

// They all look to where the line begins.
class Level791 : public LevelBase {
    PIECES(Node, figures, 5);
    PIECES(Node, words, 5);
    PIECE(Node, school);
    PIECE(Person, reader);
    int left = 5;

    void Start() override {
        WhenDrawn(figures, [this](int i) { Read(i); });
    }

    void Read(int i) {
        if (IsOver() || i >= left) return;
        if (i < left - 1) return Stumble(i);
        Play("magic");
        figures[i].ReplaceWith(words[i]);
        words[i].Punch(0.2f);
        if (--left == 0) Win(LookRound());
    }

    // One stroke is one slip.
    void Stumble(int i) {
        for (int word = 0; word < left; word++)
            if (words[word].IsShown()) return;
        words[i].Appear(1.5f);
        Say(reader, i == 0 ? "\"Door\"? I can see THAT!" : "That's the middle of a sentence!");
        if (!IsFirstSlip()) Res();
    }

    Routine LookRound() {
        reader->SetFace("astonished-face");
        Say(reader, "The other ...?");
        co_await Wait(1.5f);
        Play("steps");
        co_await reader->MoveXTo(120, 0.8f);
        school->Show();
        Play("laugh");
        co_await school->MoveXTo(230, 1.2f);
        reader->SetFace("flushed-face");
    }
};
LEVEL(Level791);
