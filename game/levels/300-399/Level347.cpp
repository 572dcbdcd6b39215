/*
 * A swipe on the man knocks the stuck piece out and wins, whereas a mere touch just moves the
 * bulge a little and asks for more.
 */
#include "game/levels/framework/Level.h"

// He thought it was cake, and now it's stuck. A slap on the back helps.
class Level347 : public LevelBase {
    PIECE(Person, man);
    PIECES(Person, ladies, 2);
    PIECE(Node, bulge, flying, hole, piece);

    void Start() override {
        Play("cough");
        WhenSwiped(man, [this] { Win(Slap()); });
        WhenReleased(man, [this] { Pat(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { bulge->Nudge({0, 50}, 1); });
    }

    void Pat() {
        Play("hit");
        bulge->Nudge({0, 24});
        Say(man, "Harder!");
    }

    Routine Slap() {
        Play("slide");
        // The flying piece takes over the bulge's place before it is shown, so that it sets off
        // from his throat.
        flying->SetPlace(bulge->Place());
        bulge->ReplaceWith(flying);
        man->SetFace("face-exhaling");
        // Grows during the jump, which also takes a second.
        flying->ScaleTo(2, 1);
        co_await flying->JumpTo(hole->Place(), 400, 1);
        Play("snap");
        flying->Hide();
        hole->ReplaceWith(piece);
        for (Person& lady : ladies) {
            lady.SetFace("star-struck");
            Say(lady, "Aaah!");
        }
    }
};
LEVEL(Level347);
