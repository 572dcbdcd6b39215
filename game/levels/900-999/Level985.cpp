/*
 * Shortens the groom in two bites, the second of which wins. Each time the mouse is brought to
 * him, Gnaw lowers his home and moves him there. gnaws counts the bites and picks the next step.
 */
#include "game/levels/framework/Level.h"

// She can't grow, but the mouse can nibble him down to her.
class Level985 : public LevelBase {
    PIECE(Node, groom, mouse, heart);
    PIECE(Person, bride, husband);
    PIECES(Person, guests, 4);
    static constexpr std::array shrinkSteps{120.f, 185.f};
    size_t gnaws = 0;

    void Start() override {
        WhenBrought(mouse, groom, [this] { Gnaw(); });
    }

    Routine Gnaw() {
        Lock lock(mouse, groom);
        Play("eat");
        mouse->Shake(10, 0.6f);
        Say(husband, gnaws ? "Hee hee! A little more!" : "Hee hee! That tickles!");
        co_await Wait(0.6f);
        // The first bite takes off 120, the second 185. The old value of gnaws is the index, so it
        // must be below 2 here.
        groom->SetHome(groom->Home() - Vec2{0, shrinkSteps[gnaws++]});
        co_await groom->MoveTo(groom->Home(), 0.4f);
        mouse->GoHome();
        if (gnaws == shrinkSteps.size()) Win(Kiss());
        else Say(bride, "Nearly! Have another bite!");
    }

    Routine Kiss() {
        bride->SetFace("kissing-face-with-closed-eyes");
        husband->SetFace("kissing-face-with-closed-eyes");
        co_await bride->MoveBy({30, 0}, 0.5f);
        Play("kiss");
        heart->PopIn();
        for (Person& guest : guests) {
            guest.SetPose("cheer");
            guest.SetFace("grinning-face");
        }
        co_await Wait(1.2f);
    }
};
LEVEL(Level985);
