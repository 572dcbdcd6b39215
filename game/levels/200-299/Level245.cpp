/*
 * Enlarging the slip turns its scribble into the drawing of a cat, and then the chemist accepts
 * the cat. All of it hangs on the scale of the slip: Step fades the two pictures by it, and IsRead
 * compares it with a threshold to choose remarks and to take or refuse the cat.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The scribble is the drawing of a cat: she's the medicine.
class Level245 : public LevelBase {
    PIECE(Node, cat, slip, scribble, drawing, arms);
    PIECE(Person, man, chemist);
    static constexpr float readable = 0.55f;

    void Start() override {
        WhenTapped(slip, [this] { Say(chemist, IsRead() ? "A cat! Now where do I keep those?" : "I'd need better eyes for that."); });
        WhenTapped(chemist, [this] { Say(chemist, IsRead() ? "That's not writing. It's got whiskers!" : "An A? Or a seven?"); });
        WhenBrought(cat, Pieces{slip, man, chemist}, [this] {
            if (IsRead()) Win(HandOver());
            else Refuse(cat, chemist, "I can't give you anything till I can read it!");
        });
        When([this] { return IsRead(); }, [this] {
            Play("wow");
            chemist->SetFace("astonished-face", 2);
        });
    }

    bool IsRead() const { return slip->scale.x >= readable; }

    void Step() override {
        // Up to 0.35 only the scribble shows, at 0.45 both are at a half, and at 0.55 the drawing
        // is full, as 0.2 * 5 = 1. So the fade ends just where IsRead turns true.
        drawing->opacity = std::clamp((slip->scale.x - 0.35f) * 5, 0.f, 1.f);
        scribble->opacity = 1 - drawing->opacity;
    }

    Routine HandOver() {
        Play("knock");
        slip->Vanish();
        cat->SeatOn(arms);
        Say(chemist, "Three times a day!");
        man->SetFace("smiling-face-with-hearts");
        co_await Wait(1);
    }
};
LEVEL(Level245);
