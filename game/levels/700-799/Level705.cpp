/*
 * Holding bottle and mouth together empties the bottle; bringing it to a shore then wins with
 * Float, but before that it goes to Res with Sink. Step measures the distance, lets Drink switch
 * sound and face, and moves drunk up or down until Finish sets empty. From then on Step does
 * nothing more.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Only empty bottles float, and he's thirsty.
class Level705 : public LevelBase {
    PIECE(Node, bottle, mouth, heap, ship, horizon, mermaid);
    PIECE(Person, man);
    PIECES(Node, shores, 2);
    PIECES(Node, thirds, 3);
    static constexpr float gulp = 1.5f, reach = 120;
    float drunk = 0;                     // thirds
    bool drinks = false, empty = false;

    void Start() override {
        WhenBrought(bottle, shores, [this] { empty ? Win(Float()) : Res(Sink()); });
    }

    void Step() override {
        if (empty || IsOver()) return;
        bool isAtMouth = (bottle->IsHeld() || man->IsHeld()) && Distance(bottle->Place(), mouth->Place()) < reach;
        // Called only on a change, or the sound and the turn would start again at every step.
        if (isAtMouth != drinks) Drink(isAtMouth);
        // A third takes 1.5 seconds, so all three take 4.5; away from his mouth the bottle fills
        // again at the same pace.
        drunk = std::clamp(drunk + (drinks ? 1 : -1) * FrameSeconds() / gulp, 0.f, float(thirds.size()));
        // With drunk at 1.5 the first third has gone, the second is at half and the last still
        // full.
        for (int i = 0; i < thirds.size(); i++) thirds[i].opacity = std::clamp(float(i + 1) - drunk, 0.f, 1.f);
        // The exact comparison works because clamp returns the upper limit itself.
        if (drunk == float(thirds.size())) Finish();
    }

    void LateStep() override {
        if (drinks && bottle->IsHeld()) bottle->SetPlace(mouth->Place());
    }

    // He only swallows once all of it is in his cheeks.
    void Drink(bool begins) {
        drinks = begins;
        bottle->TurnTo(begins ? 110 : 0, 0.3f);
        man->SetFace(begins ? "face-savoring-food" : "hot-face");
        if (begins) Loop("drink");
        else {
            StopSounds();
            Say(man, "Pfff! I hadn't swallowed yet!");
        }
    }

    void Finish() {
        empty = true;
        // Set here rather than through Drink, which would make him complain.
        drinks = false;
        StopSounds();
        bottle->TurnTo(0, 0.3f);
        man->SetFace("relieved-face");
        Say(man, "Aaah! Now it's as light as a letter.");
        Teach(man, "bottle", "Not a drop left. Bon voyage!");
    }

    Routine Sink() {
        Play("splash");
        co_await bottle->MoveTo(heap, 1.4f, Ease::InQuad);
        Say(mermaid, "Another one!");
        man->SetFace("crying-face");
    }

    Routine Float() {
        Play("splash");
        co_await bottle->MoveYTo(horizon->position.y, 0.4f);
        co_await bottle->MoveXTo(560, 1.6f, Ease::InQuad);
        Play("horn");
        ship->Show();
        co_await ship->MoveXTo(horizon->position.x, 1.6f);
        man->SetPose("cheer");
        man->SetFace("star-struck");
        Say(ship, "Toot!");
    }
};
LEVEL(Level705);
