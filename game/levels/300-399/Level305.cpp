/*
 * Bringing the poster to the tapes wins through Hang: the picture goes up on the pole, the police
 * recognise the man, and the chase begins. Merely taking the poster startles him, and when it is
 * back home he calms down and complains.
 */
#include "game/levels/framework/Level.h"

// Who'd want the poster gone? The man who is on it, and he hides behind its blank side.
class Level305 : public LevelBase {
    PIECE(Node, poster, tapes, picOnPole, glass, away);
    PIECE(Person, wanted);
    PIECES(Person, police, 2);

    void Start() override {
        Play("siren");
        WhenTaken(poster, [this] { wanted->SetFace("astonished-face"); });
        WhenHome(poster, [this] {
            wanted->SetFace("neutral-face");
            Say(wanted, "Give it back! I'm reading.");
        });
        WhenBrought(poster, tapes, [this] { Win(Hang()); });
    }

    Routine Hang() {
        Play("paper");
        poster->ReplaceWith(picOnPole);
        picOnPole->Punch(0.2f);
        for (Person& one : police) one.SetFace("face-with-raised-eyebrow");
        co_await Wait(1);
        for (Person& one : police) one.SetFace("astonished-face");
        Say(police[0], "That's him!");
        co_await Wait(1);
        Play("whistle");
        // Attached before the run starts, so that the glass travels with the first policeman.
        glass->SetParent(police[0]);
        wanted->SetPose("run");
        wanted->MoveTo(away, 1.4f, Ease::InQuad);
        for (Person& one : police) {
            one.SetPose("run");
            // They start together with him for the same goal but take 2 seconds to his 1.4, so he
            // stays ahead.
            one.MoveTo(away, 2, Ease::InQuad);
        }
    }
};
LEVEL(Level305);
