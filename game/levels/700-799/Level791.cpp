/*
 * The figures must be read from index 4 down to 0, in a stroke that begins on the frieze. Read
 * turns them into words as the finger passes; one out of turn goes to Stumble and Res, the last to
 * LookRound.
 */
#include "game/levels/framework/Level.h"

// They all look to where the line begins.
class Level791 : public LevelBase {
    PIECES(Node, figures, 5);
    PIECES(Node, words, 5);
    PIECE(Node, school, frieze);
    PIECE(Person, reader);
    int left = 5;

    void Start() override {
        WhenDrawn(figures, [this](int i) {
            if (frieze->Holds(Drawn().front())) Read(i);         // a finger that only wipes over everything doesn't read
        });
    }

    void Read(int i) {
        figures[i].ReplaceWith(words[i]);
        // Counts down and checks in one go: with left at 5, figure 4 matches the new value 4,
        // while figure 0 or 2 stumbles.
        if (i != --left) return Stumble(i);
        Play("magic");
        words[i].Punch(0.2f);
        if (left == 0) Win(LookRound());
    }

    void Stumble(int i) {
        Say(reader, i == 0 ? "\"Door\"? I can see THAT!" : "That's the middle of a sentence!");
        Res();
    }

    Routine LookRound() {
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
