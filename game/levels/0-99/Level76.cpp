/*
 * The year is compared as text, so the eyebrow dropped on the entry can supply the minus that the
 * answer needs. PutMinus uses the eyebrow up, and clear brings it back through GiveBack. Submit
 * either wins or says the viking line and marks the entry as wrong.
 */
#include "game/levels/framework/Level.h"

// There are two years called 999. The minus that tells them apart is the old man's eyebrow.
class Level76 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, eyebrow, clear, submit, family);
    PIECE(Person, grandpa);
    VALUE(std::string, answer, viking);

    void Start() override {
        WhenBrought(eyebrow, entry, [this] { PutMinus(); });
        WhenTapped(clear, [this] { GiveBack(); });
        WhenTapped(submit, [this] { Travel(); });
    }

    void PutMinus() {
        Play("snap");
        // The minus goes in front of whatever has been entered so far: 99 becomes -99.
        entry->SetText("-" + entry->Text());
        eyebrow->LetGo();
        eyebrow->Hide();
        grandpa->SetFace("face-with-open-mouth", 1);
    }

    void GiveBack() {
        eyebrow->position = eyebrow->Home();
        eyebrow->Show();
    }

    void Travel() {
        Play("buttonClick");
        if (entry->Text() != answer) {
            Say(submit, viking);
            return Wrong(entry);
        }
        Win();
        Play("magic");
        family->PopIn();
        grandpa->SetPose("cheer");
        grandpa->SetFace("star-struck");
    }
};
LEVEL(Level76);
