/*
 * Wins when the girl has stayed out of the water for maxTime seconds without a break. Touching and
 * leaving the water both raise dips, and Dry carries the number it started with, so a wait that
 * was broken off can be told from the current one.
 */
#include "game/levels/framework/Level.h"

// Wrinkles come from the water. Two seconds out of it, and she is nine again.
class Level100 : public LevelBase {
    PIECE(Person, girl, grandma, father);
    PIECE(Node, water, wrinkles);
    VALUE(std::string, hopeful);
    static constexpr float maxTime = 2;

    void Start() override {
        WhenApart(girl, water, [this] { Dry(++dips); });
        WhenMeet(girl, water, [this] {
            dips++;
            wrinkles->FadeTo(1, 0.3f);
        });
        WhenDropped(girl, [this] { Stand(); });
    }
    int dips = 0;

    // Wherever she drips, she dries.
    void Stand() {
        constexpr float step = 40;
        if (!girl->Meets(water)) Play("plop");
        else if (girl->position.y > girl->Home().y + step) Say(girl, "My feet are staying in!");
    }

    Routine Dry(int dip) {
        wrinkles->FadeTo(0.4f, maxTime, Ease::Linear);
        co_await Wait(maxTime);
        // Leaving makes dips 1 and starts Dry(1); touching the water a second later makes it 2, so
        // that Dry ends here. The next time out starts Dry(3) with the full wait.
        if (dip != dips) co_return;
        Win();
        Play("sparkle");
        wrinkles->FadeTo(0, 0.4f);
        girl->SetFace("grinning-face-with-smiling-eyes");
        father->SetFace("relieved-face");
        grandma->MoveBy({0, 190}, 0.6f);
        Say(grandma, hopeful);
    }
};
LEVEL(Level100);
