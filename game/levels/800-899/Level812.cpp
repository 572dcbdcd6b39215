/*
 * Teddy and emperor can be brought together either way, by carrying the teddy to the box or the
 * emperor to the teddy, and both win with Hug. Tapping the thumb or the gladiators only gets an
 * answer.
 */
#include "game/levels/framework/Level.h"

// It's no verdict: he's pointing at his teddy.
class Level812 : public LevelBase {
    PIECE(Node, teddy, box, lap, thumb);
    PIECE(Person, emperor);
    PIECES(Person, gladiators, 2);
    PICTURE(up);

    void Start() override {
        WhenBrought(teddy, box, [this] { Win(Hug()); });
        WhenBrought(emperor, teddy, [this] { Win(Hug()); });
        WhenTapped(thumb, [this] { Turn(); });
        WhenTapped(gladiators, [&, this](Person& gladiator) { LieDown(gladiator); });
    }

    void Turn() {
        Play("no");
        // Up for 0.6 seconds only; Hug sets the same picture for good.
        thumb->SetPicture(up, 0.6f);
        Say(emperor, "No! Down THERE!");
    }

    Routine LieDown(Person& gladiator) {
        Lock lock(gladiator);
        Play("plop");
        gladiator.SetPose("lie");
        Say(gladiator, "Just in case.");
        co_await Wait(1.5f);
        // Hug may have set the gladiators cheering during the wait, and standing up would put an
        // end to that.
        if (!IsOver()) gladiator.SetPose("stand");
    }

    Routine Hug() {
        // He may have been carried to the teddy, so he goes back to his seat first.
        emperor->GoHome();
        co_await teddy->SeatOn(lap);
        Play("kiss");
        emperor->SetFace("smiling-face-with-hearts");
        Say(emperor, "Brutus!");
        co_await Wait(1);
        thumb->SetPicture(up);
        thumb->Punch(0.3f);
        Play("clap");
        for (Person& gladiator : gladiators) {
            gladiator.SetPose("cheer");
            gladiator.SetFace("grinning-face-with-big-eyes");
        }
    }
};
LEVEL(Level812);
