/*
 * Hides the conductor's temper under one of three sheets and wins when it is brought back to him.
 * Dropping the third sheet shows the temper, the first uncovers a mere fly sound, and the second
 * makes the percussionist ask too early. Shout runs beside all this as a hint, until the level is
 * over.
 */
#include "game/levels/framework/Level.h"

// His temper hides from the noise under the sheet that trembles.
class Level725 : public LevelBase {
    PIECE(Node, temper, tuba, pocket);
    PIECE(Person, conductor, percussionist);
    PIECES(Node, sheets, 3);
    PIECES(Node, marbles, 7);
    PIECES(Node, steam, 2);

    void Start() override {
        WhenDropped(sheets[0], [this] { Uncover(sheets[0], "fly"); });
        WhenDropped(sheets[1], [this] { Ask(); });
        WhenDropped(sheets[2], [this] {
            // The temper is shown before the sheet fades, so it is already there as the cover
            // goes.
            temper->Show();
            Uncover(sheets[2], "pop");
        });
        WhenBrought(temper, conductor, [this] { Win(Calm()); });
        WhenTapped(tuba, [this] { for (Node& marble : marbles) marble.PopIn(); });
        Shout();
    }

    void Uncover(Node& sheet, const std::string& sound) {
        Play(sound);
        sheet.MoveBy({0, 150}, 0.4f);
        sheet.FadeOut(0.4f);
    }

    // He wants to play at last, and hides again.
    void Ask() {
        Say(percussionist, "Now?");
        Say(conductor, "NO!");
        // This sheet goes home instead of fading, because Calm still needs it for the
        // percussionist's real entry.
        sheets[1].GoHome();
    }

    Routine Shout() {
        // The end is noticed once a round, so a wait already begun runs out first.
        while (!IsOver()) {
            conductor->Punch(0.06f);
            sheets[2].Shake(9, 0.8f);
            temper->Shake(6, 0.8f);
            co_await Wait(2);
        }
    }

    Routine Calm() {
        temper->ScaleTo(0.5f, 0.5f);
        // Waiting for the temper to reach the pocket keeps the steam up until he has really calmed
        // down.
        co_await temper->SeatOn(pocket, 0.5f);
        for (Node& cloud : steam) cloud.Hide();
        conductor->SetFace("smiling-face-with-hearts");
        conductor->SetPose("stand");
        Play("purr");
        co_await Wait(1);
        sheets[1].FadeOut(0.3f);
        Say(percussionist, "Now?");
        co_await Wait(1.4f);
        Say(conductor, "Now, dear boy.");
        co_await Wait(1.2f);
        Play("bell");
        Say(percussionist, "Ting!");
    }
};
LEVEL(Level725);
