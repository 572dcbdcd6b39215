/*
 * Three cords each show or hide a sheet, and the thief sobs a line when one appears. Bringing the
 * middle sheet to him wins: Hang() fastens it on him, he jumps to the sheriff, and off they go.
 */
#include "game/levels/framework/Level.h"

// Nobody wants him, until a poster round his neck says so.
class Level748 : public LevelBase {
    PIECES(Node, cords, 3);
    PIECES(Node, sheets, 3);             // the middle one is the poster
    PIECE(Node, face, town);
    PIECE(Person, thief, sheriff);
    const std::vector<std::string> sobs = {"That's me!", "Yes, but who?", "That's me, too!"};

    void Start() override {
        Repeat("cry", 4);
        WhenTapped(cords, [this](int i) { Pull(i); });
        WhenBrought(sheets[1], thief, [this] { Win(Hang()); });
    }

    void Pull(int i) {
        Play("paper");
        if (sheets[i].IsShown()) return sheets[i].Hide();
        sheets[i].PopIn();
        Say(thief, sobs[i]);
    }

    Routine Hang() {
        // Ends the crying that Start() set to repeat.
        StopSounds();
        Play("paper");
        co_await thief->GoHome();
        co_await sheets[1].SeatOn(face);
        // As his child the poster comes along on the jump and the run that follow.
        sheets[1].SetParent(thief);
        thief->SetFace("star-struck");
        Say(thief, "Wanted! Me!");
        co_await Wait(1.6f);
        co_await thief->JumpTo(sheriff->position + Vec2{-130, 0}, 100, 0.5f);
        Play("kiss");
        sheriff->SetFace("flushed-face");
        co_await Wait(0.6f);
        Play("steps");
        town->Show();
        // Not awaited, so town and thief set off together; he reaches 900 in 1.6 seconds, it takes
        // 2.6.
        town->MoveXTo(900, 2.6f, Ease::Linear);
        co_await thief->MoveXTo(900, 1.6f, Ease::InQuad);
    }
};
LEVEL(Level748);
