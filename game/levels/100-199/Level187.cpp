/*
 * The bubble may be brought to the stool or the board, and either way it wins and is seated on the
 * stool.
 */
#include "game/levels/framework/Level.h"

// They have told him who it was: Nobody. So Nobody sits in the corner.
class Level187 : public LevelBase {
    PIECE(Node, bubble, stool, board);
    PIECE(Label, sentence);
    PIECE(Person, teacher);
    PIECES(Person, children, 3);

    void Start() override {
        WhenBrought(bubble, Pieces{stool, board}, [this] { Win(Punish()); });
    }

    Routine Punish() {
        Play("snap");
        bubble->SeatOn(stool);
        bubble->ScaleTo(0.6f, 0.25f);
        // The bubble has finished shrinking after 0.25 s, well before the sentence appears on the
        // board.
        co_await Wait(0.7f);
        Play("type");
        sentence->Show();
        teacher->SetPose("hips");
        for (Person& child : children) child.SetFace("face-with-hand-over-mouth");
        co_await Wait(1);
        teacher->SetPose("think");
        teacher->SetFace("thinking-face");
    }
};
LEVEL(Level187);
