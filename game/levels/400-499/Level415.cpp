/*
 * The spit flies to a fixed target, and who is in the way decides the outcome: hitting santa wins
 * the level, hitting the lady merely annoys her. Santa makes her step aside by touching her, and
 * bringing him to the llama gets him pushed to the target and spat at.
 */
#include "game/levels/framework/Level.h"

// Llamas spit, and what they spit is as white as a beard should be.
class Level415 : public LevelBase {
    PIECE(Node, llama, spit, spitTarget, darkBeard, whiteBeard, splash);
    PIECE(Person, santa, lady);
    PIECES(Person, children, 3);

    void Start() override {
        WhenTapped(llama, [this] { if (!spit->IsShown()) Spit(); });
        WhenMeet(spit, santa, [this] { Win(Hit()); });
        WhenMeet(santa, lady, [this] { MakeWay(); });
        WhenBrought(santa, llama, [this] { PushAway(); });
    }

    void PushAway() {
        santa->LetGo();
        // Spits once he has got there; a spit still in the air is left to finish.
        santa->MoveTo(spitTarget, 0.5f).Then([this] { if (!spit->IsShown()) Spit(); });
    }

    void MakeWay() {
        Say(llama, "Mmmf ... ptt ...");
        lady->SetFace("face-with-raised-eyebrow", 2);
        lady->MoveTo(lady->Home() + Vec2{190, 60}, 0.3f);
    }

    Routine Spit() {
        Play("squirt");
        llama->Nudge({20, 0});
        // The last flight ended at the target, so it has to start from home again.
        spit->position = spit->Home();
        spit->Show();
        co_await spit->MoveTo(spitTarget, 1);
        // Having stepped aside she is no longer exactly at home, and the spit misses her.
        if (!IsOver() && lady->position == lady->Home()) {
            Play("plop");
            splash->Punch(0.4f);
            lady->SetFace("face-with-steam-from-nose", 2);
        }
        co_await Wait(0.5f);
        spit->Hide();
    }

    Routine Hit() {
        co_await Wait(0.5f);
        Play("plop");
        spit->Hide();
        darkBeard->ReplaceWith(whiteBeard);
        santa->SetFace("disappointed-face");
        for (Person& child : children) {
            child.SetPose("cheer");
            child.SetFace("star-struck");
        }
    }
};
LEVEL(Level415);
