/*
 * Leads to one ending, Dig, in which the professor finds a chicken in his hole and eats it.
 * Bringing the chicken or the lady to the hole starts it, while the fridge just opens and gets a
 * remark.
 */
#include "game/levels/framework/Level.h"

// He eats anything, as long as it has been dug up.
class Level557 : public LevelBase {
    PIECE(Node, hole, pit, chicken, fridge, openFridge, leftover);
    PIECE(Person, professor, lady);

    void Start() override {
        WhenTapped(fridge, [this] { Open(); });
        WhenBrought(chicken, hole, [this] { Win(Dig()); });
        // The same routine serves here, for it puts the chicken into the pit itself and sends the
        // lady home.
        WhenBrought(lady, hole, [this] { Win(Dig()); });
    }

    void Open() {
        Play("door");
        fridge->ReplaceWith(openFridge);
        Say(professor, "All of it modern.");
    }

    Routine Dig() {
        Play("pop");
        chicken->SetParent(pit);
        lady->GoHome();
        // Zero is the pit's own origin, which is why the chicken gets its new parent first.
        co_await chicken->MoveTo({0, 0}, 0.3f);
        co_await Wait(0.5f);
        professor->SetFace("star-struck");
        Play("wow");
        // He has to arrive before he kneels, hence the wait.
        co_await professor->MoveTo(hole->position + Vec2{-185, 90}, 1);
        professor->SetPose("kneel");
        Play("brush");
        chicken->Shake(8, 1);
        Say(professor, "A leg! A wing! Two thousand years old, and still warm!");
        co_await Wait(3.5f);
        professor->SetFace("face-savoring-food");
        Play("eat");
        professor->StartPlaying("bob", 8, 0.25f);
        chicken->ReplaceWith(leftover);
        co_await Wait(1.2f);
        professor->StopPlaying();
    }
};
LEVEL(Level557);
