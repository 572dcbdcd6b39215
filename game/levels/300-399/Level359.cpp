/*
 * LateStep makes the bubble grow with its height, and taps enlarge it as well, until it is large
 * enough for the code inside to fade in. From then on bringing the bubble to the entry or the safe
 * fills in the answer. LateStep also watches the length of the entry's text and calls Check, which
 * wins through Open or empties the entry.
 */
#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// Under water, what somebody says is in the bubble. Large enough it can be read. He is only hungry.
class Level359 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, bubble, code, safe, door, worm, fish);
    PIECE(Person, diver);
    VALUE(std::string, answer);
    static constexpr float highWater = 330, smallest = 0.13f, readable = 0.4f, largest = 1;

    void Start() override {
        Play("boil");
        WhenTapped(bubble, [this] {
            Play("plop");
            bubble->ScaleTo(std::min(largest, bubble->scale.x + 0.15f), 0.2f);
        });
    }

    void LateStep() override {
        // Bubbles grow as they rise.
        float risen = (bubble->position.y - bubble->Home().y) / (highWater - bubble->Home().y);
        // Halfway between home and highWater risen is 0.5, which gives 0.13 + 0.5 = 0.63; the cap
        // keeps the bubble at 1.
        float grown = std::min(largest, smallest + risen);
        // The height can only enlarge it, so a bubble pulled down again, or one that taps made
        // larger, keeps its size.
        if (grown > bubble->scale.x) bubble->scale = {grown, grown};
        // Asking whether the code is shown keeps WhenBrought below from being registered again on
        // each step.
        if (bubble->scale.x > readable && !code->IsShown()) {
            Play("pop");
            code->FadeIn(0.3f);
            bubble->margin = 0;
            Teach(diver, "bubble", fmt::format("{}? Why didn't he say so?", answer));
            WhenBrought(bubble, Pieces{entry, safe}, [this] { entry->SetText(answer); });
        }
        // Nothing is judged before it has the full length. Check empties a wrong entry, so the
        // same mistake isn't counted again on the next step.
        if (!IsOver() && entry->Text().size() == answer.size()) Check();
    }

    void Check() {
        if (entry->Text() == answer) {
            Win(Open());
        } else {
            Wrong(entry);
            entry->SetText("");
        }
    }

    Routine Open() {
        Play("door");
        diver->SetPose("cheer");
        bubble->FadeOut(0.3f);
        co_await door->ScaleTo(Vec2{0.15f, 1}, 0.4f);
        co_await Wait(0.8f);
        co_await fish->MoveTo(safe->position - Vec2{110, 0}, 0.6f);
        Play("eat");
        worm->Hide();
        diver->SetPose("stand");
        diver->SetFace("unamused-face");
        Say(diver, "His LUNCH? I dived down here for his lunch?");
    }
};
LEVEL(Level359);
