/*
 * Bark plays the answer digit by digit in an endless round, while Step compares what has been
 * typed with the start of the answer. The dog shakes himself when the matching part gets longer.
 * Solved wins with Open.
 */
#include "game/levels/framework/TypeAnswer.h"

// Twice, five times, once: the dog barks the code.
class Level809 : public TypeAnswer {
    PIECES(Label, barks, 3);
    PIECE(Node, dog, fridge, open);
    PIECE(Person, man);
    static constexpr float slowly = 1.4f;
    float pause = 0.7f;
    size_t right = 0;                    // digits, so far

    void Start() override {
        TypeAnswer::Start();
        WhenTapped(dog, [this] { pause = slowly; });
        Bark();
    }

    void Step() override {
        bool fits = answer.starts_with(entry->Text());
        if (fits && entry->Text().size() > right) dog->Shake(12, 0.6f);
        // A wrong digit sets this back to 0, so returning to a right beginning makes the dog shake
        // again.
        right = fits ? entry->Text().size() : 0;
    }

    Routine Bark() {
        constexpr float beat = 0.4f;
        while (true) {
            for (int i = 0; i < barks.size(); i++) {
                // The digit is the number of barks: '5' gives 5. The answer needs a digit for each
                // label.
                int count = answer[i] - '0';
                for (int bark = 0; bark < count; bark++) {
                    // The way out of the endless loop, asked before each bark so that none follows
                    // the win.
                    if (IsOver()) co_return;
                    // Stays one second longer than the barking: 5 barks take 2 seconds, so 3.
                    if (bark == 0) barks[i].Appear(beat * float(count) + 1);
                    Play("dog");
                    co_await Wait(beat);
                }
                // Reads pause afresh, so tapping the dog stretches this from 1.7 to 2.4 seconds
                // from the next gap on.
                co_await Wait(1 + pause);
            }
            co_await Wait(2 * pause);
        }
    }

    void Solved() override { Win(Open()); }

    Routine Open() {
        for (Node& bark : barks) bark.Hide();
        Play("door");
        fridge->ReplaceWith(open);
        man->SetFace("face-with-raised-eyebrow");
        man->SetPose("hips");
        co_await Wait(1);
        Say(man, "Rex? Where are the sausages?");
        co_await Wait(1.5f);
        Play("whistle");
        dog->TurnTo(14, 0.4f);
    }
};
LEVEL(Level809);
