/*
 * Wins when the bubble is made lower or smaller: a downward swipe or a pinch runs Lower. Swiping
 * up or poking the man only makes him speak up, tapping the bubble only makes it redder, and the
 * sandwich, newspaper and headphones do no more than pop when taken.
 */
#include "game/levels/framework/Level.h"

// His voice is up there, in the bubble, and can be turned down.
class Level488 : public LevelBase {
    PIECE(Node, bubble, low, sandwich, newspaper, headphones);
    PIECE(Person, man);
    PIECES(Person, men, 4);
    PICTURE(redder);

    void Start() override {
        WhenTaken(Pieces{sandwich, newspaper, headphones}, [this] { Play("pop"); });
        WhenSwiped(bubble, "down", [this] { Win(Lower()); });
        WhenPinched(bubble, 0.7f, [this] { Win(Lower()); });
        WhenSwiped(bubble, "up", [this] { SpeakUp("LOUDER? NO PROBLEM!"); });
        WhenTapped(bubble, [this] { Pop(); });
        WhenTapped(man, [this] { SpeakUp("I'LL HAVE TO SPEAK UP! SOMEBODY'S POKING ME!"); });
    }

    void SpeakUp(const std::string& text) {
        bubble->Nudge({0, 50}, 1.5f);
        Say(man, text);
    }

    void Pop() {
        Play("pop");
        bubble->SetPicture(redder);
        bubble->Punch(0.25f);
    }

    Routine Lower() {
        Play("slide");
        bubble->ScaleTo(0.2f, 1.2f);
        // Shrinking takes the same 1.2 seconds, so waiting for the move is enough before low takes
        // over.
        co_await bubble->MoveTo(low, 1.2f, Ease::InOutQuad);
        bubble->ReplaceWith(low);
        man->SetFace("face-with-hand-over-mouth");
        co_await Wait(1);
        Play("wow");
        for (Person& listener : men) {
            listener.SetPose("stand");
            listener.SetFace("relieved-face");
        }
        co_await Wait(2);
    }
};
LEVEL(Level488);
