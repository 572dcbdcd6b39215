/*
 * Builds up a charge by moving the two people apart and spends it when they come close again. Two
 * conditions on Away do this: beyond apart, Charge sets isCharged, and below together, Kiss goes
 * to Win. The cat walks about by itself, and when it's dropped on either person, MakeRoom moves
 * the man far enough away to set off the charge.
 */
#include "game/levels/framework/Level.h"

// Woolly socks on a woolly carpet: a few steps away from her and back, and there's the spark.
class Level490 : public LevelBase {
    PIECE(Person, man, woman);
    PIECE(Node, cat, hair, spark, flash);
    PIECES(Node, shocks, 2);
    PIECES(Node, lights, 4);
    // The gap between the limits keeps one small wobble from both charging and sparking: at 150
    // neither condition holds.
    static constexpr float apart = 155, together = 145;          // at first it's 130
    bool isCharged = false;

    void Start() override {
        When([this] { return !isCharged && Away() > apart; }, [this] { Charge(); });
        // Somebody must be held, since at home they stand 130 apart, under the limit, and a
        // charged pair gliding back would win by itself.
        When([this] { return isCharged && Away() < together && (man->IsHeld() || woman->IsHeld()); }, [this] { Win(Kiss()); });
        WhenDropped(cat, [this] { if (cat->Meets(man) || cat->Meets(woman)) MakeRoom(); });
        WhenTapped(cat, [this] {
            Play("electric");
            Say(cat, "Miaow!");
        });
        // Otherwise the walk would go on moving the cat under the finger. WhenHome starts a new
        // one.
        WhenTaken(cat, [this] { cat->KillTweens(); });
        WhenHome(cat, [this] { Walk(); });
        WhenHome(People{man, woman}, [this] { if (isCharged) Say(woman, "Come a bit closer!"); });
        LookAhead(cat);
        Walk();
    }

    float Away() const { return Distance(man->position, woman->position); }

    // Picks the farther end, 70 being the middle: from x 0 it walks to 240, from 100 to -100.
    void Walk() { cat->MoveXTo(cat->position.x < 70 ? 240 : -100, 6, Ease::InOutSine).Loop(); }

    void Charge() {
        isCharged = true;
        Play("electric");
        hair->PopIn();
        Say(woman, "Did you hear that?");
    }

    // He shuffles aside for the cat and nearly back again, and crackles.
    Routine MakeRoom() {
        Lock lock(man, woman, cat);
        // 240 is beyond apart, so he's charged on the way. The 190 he comes back to is still over
        // together, which leaves the last steps to the player.
        co_await man->MoveTo(woman->position + Vec2{240, 0}, 0.6f);
        SendHome(cat);
        co_await Wait(0.5f);
        co_await man->MoveTo(woman->position + Vec2{190, 0}, 0.4f);
        Say(woman, "Come a bit closer!");
    }

    Routine Kiss() {
        Play("thunder");
        Vec2 middle = (man->position + woman->position) * 0.5f;
        // Keeps each on their own side: with the man at x 100 and the woman at 200 the middle is
        // 150, and they end at 75 and 225.
        float side = man->position.x < woman->position.x ? -1 : 1;
        man->MoveTo(middle + Vec2{side * 75, 0}, 0.1f);
        woman->MoveTo(middle - Vec2{side * 75, 0}, 0.1f);
        spark->SetPlace(middle + Vec2{0, 80});
        spark->ToFront();
        spark->Appear(0.9f);
        flash->Show();
        flash->FadeOut(0.5f);
        hair->Hide();
        for (Node& shock : shocks) shock.Show();
        for (Person& one : People{man, woman}) one.SetFace("astonished-face");
        co_await Wait(0.6f);
        for (Node& light : lights) light.Show();
        Say(man, "Oh!");
        Say(woman, "Oh!");
        co_await Wait(1.2f);
        Play("kiss");
        for (Person& one : People{man, woman}) one.SetFace("smiling-face-with-heart-eyes");
    }
};
LEVEL(Level490);
