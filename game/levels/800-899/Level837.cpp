/*
 * Carrot and broom are swapped for the worn nose and besom by Give, in either order. Then the
 * sieve has to stay above the cook for 3 seconds, which wins with Film. Until then Step shows the
 * snow just while the sieve is held there, and Judge lets the director comment.
 */
#include "game/levels/framework/Level.h"

// The cook is round and white, and he's got the buttons.
class Level837 : public LevelBase {
    PIECE(Node, cook, carrot, broom, nose, besom, sieve, snow, above, flour, child, bird, drop);
    PIECE(Person, director, head);

    void Start() override {
        WhenBrought(carrot, cook, [this] { Give(carrot, nose); });
        WhenBrought(broom, cook, [this] { Give(broom, besom); });
        WhenBrought(sieve, above, [this] { Judge(); });
        WhenStays(sieve, above, 3, [this] { if (IsDressed()) Win(Film()); });
    }

    bool IsDressed() const { return nose->IsShown() && besom->IsShown(); }

    void Step() override {
        // After the win Film shows and hides the snow itself, and this line would overrule it at
        // the next step.
        if (!IsOver()) snow->SetShown(sieve->IsHeld() && sieve->Meets(above));
    }

    void Judge() {
        Say(director, IsDressed() ? "Hm! HM! But it doesn't look wintry yet." : "That's a cook with dandruff!");
    }

    void Give(Node& found, Node& worn) {
        Play("pop");
        found.Hide();
        worn.PopIn();
        // The first piece gets a mere "Hm!". With the second both are shown, so Judge takes its
        // friendlier line.
        if (!IsDressed()) return Say(director, "Hm!");
        director->SetFace("star-struck");
        Judge();
    }

    Routine Film() {
        cook->GoHome();
        co_await sieve->MoveTo({215, 240}, 0.3f);
        snow->Show();
        co_await flour->FadeTo(0.6f, 2);
        sieve->GoHome();
        snow->Hide();
        Play("bell");
        Say(director, "Action!");
        head->SetFace("flushed-face");
        co_await Wait(1);
        child->PopIn();
        Play("bird");
        co_await bird->PopIn();
        co_await Wait(0.8f);
        drop->Show();
        co_await drop->MoveYTo(10, 1.2f, Ease::InQuad);
        Say(director, "Wonderful! He's even melting!");
    }
};
LEVEL(Level837);
