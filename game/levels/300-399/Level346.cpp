/*
 * Two turns win, by swipe or with the tongs, and she goes from red through pale to golden. Turn
 * uses count to pick the pillow that flies off and its target. The sausage that the cook turns
 * when tapped is a hint.
 */
#include "game/levels/framework/Level.h"

// She's been lying on one side. Turn her like the sausages, twice.
class Level346 : public LevelBase {
    PIECE(Person, woman, cook);
    PIECE(Node, tongs);
    PIECES(Node, pillows, 2);
    PIECES(Node, targets, 2);
    PIECES(Node, sausages, 3);
    static constexpr const char *red = "#ff9d8c", *pale = "#fff1e0", *golden = "#f7cf9a";
    int count = 0;

    void Start() override {
        woman->SetColour(red);
        WhenSwiped(woman, [this] { Turn(); });
        WhenBrought(tongs, woman, [this] { Turn(); });
        WhenTapped(cook, [this] { TurnSausage(); });
    }

    void Turn() {
        Play("roll");
        // Matters for the second pillow, which the first turn hides below: it appears again just
        // to fly off.
        pillows[count].Show();
        pillows[count].JumpTo(targets[count].position, 160, 0.5f);
        woman->Punch(0.15f);
        // After the first turn count is 1 and one more is needed; the second makes it 2 and wins.
        if (++count < pillows.size()) {
            pillows[count].Hide();
            woman->SetFace("behind");
            woman->SetColour(pale);
            return Say(cook, "One more for the other roll!");
        }
        Win(1.8f);
        Play("laugh");
        woman->SetFace("beaming-face-with-smiling-eyes");
        woman->SetPose("sit");
        woman->SetColour(golden);
        woman->TurnTo(0, 0.4f);
        woman->MoveBy({0, 50}, 0.4f);
    }

    void TurnSausage() {
        Play("sizzle");
        sausages[1].TurnBy(180, 0.8f);
        cook->SetFace("smirking-face", 1.5f);
    }
};
LEVEL(Level346);
