#include "game/levels/framework/Level.h"

// Bones are set where the X-ray shows them.
class Level396 : public LevelBase {
    PIECE(Node, inside);
    PIECE(Person, patient);
    PIECES(Node, bones, 2);
    int healed = 0;

    void Start() override {
        for (Node& bone : bones) {
            WhenSwiped(bone, [this, &bone] { Heal(bone); });
            WhenTapped(bone, [this, &bone] { Heal(bone); });
        }
    }

    // The screen moves over the patient, not his bones.
    void LateStep() override { inside->SetPlace(patient->Place()); }

    Routine Heal(Node& bone) {
        bone.SetTouchable(false);
        Play("slide");
        co_await bone.TurnTo(0, 1);
        if (++healed < bones.size()) co_return;
        patient->SetFace("grinning-face");
        Win();
    }
};
LEVEL(Level396);
