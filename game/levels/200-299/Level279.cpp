/*
 * Reads each drag of the letter as a gesture, from where it was taken to where it is dropped. The
 * picture it shows is the state: open, then folded, then a plane. A sideways drag folds it once, a
 * downward one makes the plane, and then one to the right or up throws it. Before it's a plane, a
 * drag too far to the right gets it read aloud.
 */
#include "game/levels/framework/Level.h"

// What is carried past the others gets read, so the letter has to fly: folded over, wings down, and thrown.
class Level279 : public LevelBase {
    PIECE(Node, letter, hair);
    PIECES(Person, pupils, 3);
    PIECE(Person, boy, mia);
    PICTURE(folded, plane);
    Vec2 taken;
    static constexpr float shortest = 40, arm = 280;     // a hand that goes further carries the letter to the others

    void Start() override {
        WhenTaken(letter, [this] { taken = letter->position; });
        WhenDropped(letter, [this] { LetGo(letter->position - taken); });
    }

    void LetGo(Vec2 pull) {
        // A tap or a small slip is no gesture.
        if (Length(pull) < shortest) return;
        // The longer component wins: {60, -120} is downwards, and a tie counts as up or down.
        bool isAcross = std::abs(pull.x) > std::abs(pull.y);
        // Asked first, so a plane may be pulled further than arm without being read.
        if (letter->Shows(plane)) {
            if (isAcross ? pull.x > 0 : pull.y > 0) Win(Throw());
        } else if (pull.x > arm) Read();
        else if (letter->Shows(folded) ? !isAcross && pull.y < 0 : isAcross) Fold();
    }

    void Fold() {
        Play("paper");
        letter->SetPicture(letter->Shows(folded) ? plane : folded);
        letter->Punch(0.1f);
    }

    void Read() {
        Play("laugh");
        Say(pupils[1], letter->Shows(folded) ? "Only folded once? We can still read \"I love Mi\"!"
                                             : "Hee hee! There's only one R in \"Dearest\".");
        boy->SetFace("flushed-face", 2);
    }

    Routine Throw() {
        Play("swish");
        // Whatever still moves the letter after the drop would disturb its flight.
        letter->KillTweens();
        letter->TurnBy(360, 1.4f);
        letter->ScaleTo(0.55f, 1.6f);
        for (Person& pupil : pupils) pupil.SetFace("astonished-face");
        const std::vector<Vec2> loop = {{-60, 240}, {120, 330}, {200, 230}, {90, 180}, hair->position};
        co_await letter->MoveAlong(loop, 1.6f, Ease::InOutSine);
        Play("plop");
        mia->SetFace("smiling-face-with-heart-eyes");
        boy->SetPose("cheer");
    }
};
LEVEL(Level279);
