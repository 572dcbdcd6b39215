#include "game/levels/framework/Level.h"

// Bones are set where the X-ray shows them. The heart heals by itself.
class Level396 : public LevelBase {
    PIECE(Node, inside, screen, broken, whole);
    PIECE(Person, patient);
    PIECES(Node, bones, 2);
    PIECES(Node, butterflies, 3);
    int healed = 0;

    void Start() override {
        WhenSwiped(bones, [this](Node& bone) { Heal(bone); });
        WhenTapped(bones, [this](Node& bone) {
            Play("ouch");
            bone.Shake(8);
        });
    }

    // The screen moves over the patient, not his bones.
    void LateStep() override { inside->SetPlace(patient->Place()); }

    Routine Heal(Node& bone) {
        bone.SetTouchable(false);
        Play("slide");
        co_await bone.TurnTo(0, 1);
        if (++healed == bones.size()) Win(FallInLove());
    }

    Routine FallInLove() {
        patient->SetFace("smiling-face-with-hearts");
        co_await screen->MoveTo(patient, 0.6f);
        Play("kiss");
        broken->ReplaceWith(whole);
        whole->Punch(0.4f);
        for (Node& butterfly : butterflies) butterfly.PopIn();
        Say(patient, "Doctor, are you free tonight?");
    }
};
LEVEL(Level396);
