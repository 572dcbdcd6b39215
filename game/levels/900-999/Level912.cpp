/*
 * Squashes two zeros and stacks them when one is brought to the other, whichever is dragged. A
 * swipe on the screen shows a one that slides off, and shaking the device shakes the zeros;
 * neither wins.
 */
#include "game/levels/framework/Level.h"

// Two nothings, one on top of the other, are an eight.
class Level912 : public LevelBase {
    PIECES(Node, zeros, 2);
    PIECE(Node, screen, one, dot, phone);
    PIECE(Person, girl);
    static constexpr float half = 0.56f;

    void Start() override {
        WhenBrought(zeros[0], zeros[1], [this] { Win(Stack(zeros[0], zeros[1])); });
        WhenBrought(zeros[1], zeros[0], [this] { Win(Stack(zeros[1], zeros[0])); });
        WhenSwiped(screen, [this] { DrawOne(); });
        WhenShaken([this] { for (Node& zero : zeros) zero.Shake(30); });
    }

    // The glass is too smooth for a finger's figure.
    Routine DrawOne() {
        Lock lock(screen);
        Play("slide");
        // The last swipe left it 190 lower.
        one->position = one->Home();
        one->FadeIn(0.2f);
        co_await Wait(0.5f);
        one->FadeOut(0.8f);
        co_await one->MoveBy({0, -190}, 0.8f, Ease::InQuad);
    }

    Routine Stack(Node& upper, Node& lower) {
        // With a height of 100, a zero shrinks to 56 and the step is about 24. The middles end up
        // 48 apart, so the rings overlap by about 8.
        Vec2 step{0, upper.size.y * half * 0.43f};
        for (Node& zero : zeros) zero.ScaleTo(Vec2{0.9f, half}, 0.3f);
        upper.MoveTo(lower.Home() + step, 0.3f);
        co_await lower.MoveTo(lower.Home() - step, 0.3f);
        Play("pop");
        dot->MoveBy({-60, -900}, 0.9f, Ease::InQuad);
        girl->SetFace("star-struck");
        co_await Wait(0.8f);
        Play("phone");
        phone->Shake(14, 1);
        girl->SetPose("cheer");
        Say(girl, "Mum?");
    }
};
LEVEL(Level912);
