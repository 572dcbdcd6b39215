/*
 * Bringing either match to the eyes or the word wins with Light. Until then Tremble gives the
 * place away, when the device is shaken or when the match is carried near.
 */
#include "game/levels/framework/Level.h"

// What rattles in the dark is a box of matches, in the paws of somebody who trembles.
class Level57 : public LevelBase {
    PIECE(Node, match, small, eyes, word, dark);
    PIECE(Person, man);
    static constexpr float near = 330;

    void Start() override {
        WhenBrought(Pieces{match, small}, Pieces{eyes, word}, [this] { Win(Light()); });
        WhenShaken([this] { Tremble("Please don't!"); });
        WhenTapped(eyes, [this] {
            // The eyes open after they have closed, which makes it a blink.
            eyes->ScaleTo(Vec2{1, 0.1f}, 0.15f).Then([this] { eyes->ScaleTo(Vec2{1, 1}, 0.3f); });
            Say(eyes, "There's nobody here!");
        });
        // A shake that is still live blocks the next, so a match held nearby makes the word
        // tremble again and again, not start afresh all the time.
        When([this] { return match->IsHeld() && Distance(match->Place(), word->Place()) < near && !trembling.IsLive(); },
            [this] { Tremble(""); });
    }

    void Tremble(const std::string& plea) {
        Play("type");
        // Kept for the condition in Start, which asks whether it is still live.
        trembling = word->Shake(16, 0.6f);
        if (!plea.empty()) Say(eyes, plea);
    }

    Routine Light() {
        match->Hide();
        Play("scratch");
        co_await Wait(0.4f);
        Play("fire");
        for (Node& white : Pieces{word, small}) white.FadeOut(0.5f);
        // The white pieces fade alongside in 0.5 seconds, so waiting for the dark covers both.
        co_await dark->FadeOut(1.2f);
        Say(eyes, "Please don't eat me!");
        co_await Wait(1.8f);
        man->SetFace("relieved-face");
        Say(man, "That's what I was going to say!");
    }

    Tween trembling;
};
LEVEL(Level57);
