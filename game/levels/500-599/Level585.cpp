/*
 * Heating the paper with the lamp is the one way to win here; the cat, the fridge and the wardrobe
 * just answer taps. Warm plays the ending in order: the paper browns, the letter is typed out, and
 * the thief appears in the same wardrobe that Look opens and shuts again.
 */
#include "game/levels/framework/Level.h"

// He wrote it with lemon juice, which turns brown when it gets warm.
class Level585 : public LevelBase {
    PIECE(Node, lamp, paper, cat, catTurned, fridge, openFridge, wardrobe, openWardrobe, coats, thief);
    PIECE(Label, letter);
    PIECE(Person, policeman);
    VALUE(std::string, written);

    void Start() override {
        WhenTapped(cat, [this] { TurnOver(cat, catTurned); });
        WhenTapped(catTurned, [this] { TurnOver(catTurned, cat); });
        WhenBrought(lamp, paper, [this] { Win(Warm()); });
        WhenTapped(fridge, [this] {
            Play("door");
            fridge->ReplaceWith(openFridge);
        });
        WhenTapped(wardrobe, [this] { Look(); });
    }

    // Serves both directions: each side of the cat has its own tap handler, so the two nodes can
    // swap again and again.
    void TurnOver(Node& lies, Node& turned) {
        Play("purr");
        lies.ReplaceWith(turned);
    }

    Routine Look() {
        Play("door");
        wardrobe->ReplaceWith(openWardrobe);
        co_await Wait(1.5f);
        Play("door");
        openWardrobe->ReplaceWith(wardrobe);
        Say(policeman, "Bit draughty in here.");
    }

    Routine Warm() {
        lamp->MoveTo(paper->position + Vec2{70, 250}, 0.5f);
        Play("sizzle");
        co_await paper->ColourTo("#f3dfb4", 1);
        letter->Show();
        // Adds to the text the label already holds, one character every 0.07 seconds, so 20
        // characters take 1.4 seconds.
        for (const std::string& next : Characters(written)) {
            letter->SetText(letter->Text() + next);
            Play("tick");
            co_await Wait(0.07f);
        }
        co_await Wait(1.5f);
        policeman->SetFace("behind");
        Play("door");
        wardrobe->ReplaceWith(openWardrobe);
        coats->Hide();
        thief->Show();
        Say(thief, "At last! I was running out of lemons.");
    }
};
LEVEL(Level585);
