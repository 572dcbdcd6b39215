/*
 * Rubs a name off a mirror, after which the mirror gives its answer. Whether the answer is shown
 * is the state that decides what the taps do: before it, choosing the cat is wrong, and after it,
 * the cat gets the crown and the level is won. Step ties the opacity of the lipstick to how long
 * it has been rubbed.
 */
#include "game/levels/framework/Hold.h"
#include "game/levels/framework/Level.h"

// The name on the mirror is lipstick. Without it, the mirror can speak.
class Level224 : public LevelBase {
    PIECE(Node, mirror, lipstick, answer, cat, frog, crown, dwarf);
    PIECE(Person, queen);
    static constexpr float rubSeconds = 3;
    Sound rubbing;

    void Start() override {
        // The crown goes wherever the queen goes until Crown takes it off her.
        crown->SetParent(queen);
        WhenRubbed(lipstick, rubSeconds, [this] { Speak(); });
        WhenReleased(lipstick, [this] {
            rubbing.Stop();
            // With the rubbing forgotten, the share falls back and Step shows the name in full
            // again.
            lipstick->Get<Hold>()->Forget();
        });
        WhenTapped(cat, [this] { Choose(); });
        WhenBrought(Pieces{crown, queen}, cat, [this] { Choose(); });
        WhenTapped(frog, [this] { Doubt(frog); });
        WhenTapped(Pieces{queen, crown}, [this] { answer->IsShown() ? Doubt(queen) : Say(queen, "It says Snow White!"); });
    }

    // What is let go writes itself again.
    void Step() override {
        float left = 1 - HeldShare(lipstick);
        if (left < lipstick->opacity && !rubbing.IsOn()) rubbing = Loop("brush");
        // It scratches once for each return, because the next line sets the opacity to 1 and the
        // test fails from then on.
        if (left == 1 && lipstick->opacity < 1) Play("scratch");
        lipstick->opacity = left;
    }

    void Speak() {
        rubbing.Stop();
        Play("magic");
        lipstick->Hide();
        answer->FadeIn(0.5f);
        Teach(mirror, "tap", "The cat,\nof course.");
        for (Node& one : Pieces{queen, crown}) Teach(one, "elsewhere", "The cat,\nof course.");
    }

    void Choose() { answer->IsShown() ? Crown() : Doubt(cat); }

    void Doubt(Node& who) {
        Wrong(who);
        if (!answer->IsShown()) Say(queen, "It says Snow White!");
    }

    void Crown() {
        Win(1.8f);
        Play("cat");
        // She has to let go of it first, because the target is reckoned from the cat and not from
        // her.
        crown->SetParent(GetNode());
        crown->MoveTo(cat->position + Vec2{-52, 92}, 0.5f);
        queen->SetFace("face-with-open-mouth");
        dwarf->MoveBy({300, 0}, 1.5f);
    }
};
LEVEL(Level224);
