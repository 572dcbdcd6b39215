/*
 * The pea gets its sleep in either of two ways: it is put on top of the tower, or the two stay
 * apart for 1.5 seconds. Both end in Sleep.
 */
#include "game/levels/framework/Level.h"

// It isn't the princess who complains, it's the pea.
class Level343 : public LevelBase {
    PIECE(Node, tower, top, pea, pillow);
    PICTURE(asleep);
    static constexpr float deepBreath = 1.5f, out = 100;
    int lifts = 0;

    void Start() override {
        WhenBrought(pea, top, [this] { Sleep(); });
        WhenApart(tower, pea, [this] {
            Play("yawn");
            // Parting them again raises lifts, which makes the earlier timer void.
            After(deepBreath, [this, now = ++lifts] { if (now == lifts && !IsOver() && !tower->Meets(pea)) Sleep(); });
        });
        WhenDropped(pea, [this] { LetGo(); });
        // At the start the pea may already lie under the tower, and that contact should pass in
        // silence.
        WhenMeet(tower, pea, [this] { if (lifts > 0 && !IsOver()) Say(pea, "Oof!"); });
    }

    // Behind the mattresses nobody could reach it any more.
    void LetGo() {
        const float way = pea->FromHome();
        const bool isUnder = tower->Meets(pea);
        if (way == 0) return;
        if (isUnder) Say(pea, "Half of me's gone to sleep!");
        // Further out than 100 and clear of the tower, it stays where it was dropped.
        if (isUnder || way < out) SendHome(pea);
    }

    void Sleep() {
        Win(2);
        Play("snore");
        pea->ScaleTo(1.3f, 0.4f, Ease::OutBack);
        pea->SetPicture(asleep);
        pea->JumpTo(pillow->position + Vec2{0, 80}, 100, 0.6f).Then([this] { pea->SetMood("asleep"); });
    }
};
LEVEL(Level343);
