/*
 * Small numbers brought to the four are added to it and make it grow, until the third one wins the
 * level. Bringing one small number to another earns a hint, but joins the first to the four all
 * the same. The sum and the size both follow from what has joined, so stretching the four by hand
 * gets it slimmed again.
 */
#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// None of the small ones is greater than the 9, but all of them are.
class Level140 : public LevelBase {
    PIECES(Label, small, 3);
    PIECE(Label, four);
    PIECE(Node, nine, sunglasses, ground);
    static constexpr float largest = 1.5f;
    int sum = 4, joined = 0;

    void Start() override {
        WhenBrought(small, four, [this](Label& one) { Join(one); });
        WhenBrought(small, small, [this](Label& one, Label&) {
            Say(four, "Not in a row! All together!");
            Join(one);
        });
        WhenReleased(four, [this] { if (four->scale.x > Size()) Slim(); });
    }

    // Grows evenly with the count: 1 + 0.5 * 1 / 3 is about 1.17 after one, and 1.5 after all
    // three.
    float Size() const { return 1 + (largest - 1) * float(joined) / float(small.size()); }

    void Slim() {
        four->ScaleTo(Size(), 0.3f);
        Say(four, fmt::format("Fat or thin, {0} is still {0}.", four->Text()));
    }

    Routine Join(Label& one) {
        // A number already on its way must not be added twice.
        if (one.IsLocked()) co_return;
        Lock lock(one);
        Play("steps");
        co_await one.MoveTo(four, 0.4f);
        Play("pop");
        one.Hide();
        sum += std::stoi(one.Text());
        joined++;
        four->SetText(std::to_string(sum));
        four->ScaleTo(Size(), 0.5f, Ease::OutBack);
        if (joined == small.size()) StepDown();
        else if (sum == 9) Say(nine, "Another 9?! What's that little one up to?");
    }

    void StepDown() {
        Win(2);
        Play("wow");
        sunglasses->MoveBy({0, -130}, 0.6f);
        nine->JumpTo(ground->position, 80, 0.8f);
    }
};
LEVEL(Level140);
