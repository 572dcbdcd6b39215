/*
 * Reaches over a mayor with a ladder and drops a bucket on a fire. Step ties the ladder to the
 * hook while the player drags, and IsPastMayor decides what Cut leads to: Quench wins, Drench
 * soaks the mayor. Both share Fall and Splash.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// A fire engine's ladder gets longer, and the bucket at its end goes along.
class Level582 : public LevelBase {
    PIECE(Node, engine, mast, hook, reach, ladder, cord, bucket, scissors, fire, steam, splash);
    PIECE(Person, mayor, lady);
    PICTURE(empty);

    void Start() override {
        WhenPasses(scissors, cord, [this] { Cut(); });
        WhenBrought(scissors, bucket, [this] { Cut(); });
        WhenDropped(Pieces{hook, engine}, [this] { if (IsPastMayor()) Say(lady, "Yes, there! Now if only it would drop!"); });
    }

    void Step() override {
        float end = reach->position.x + reach->size.x / 2;
        // The hook's position counts from the engine, the end of the reach doesn't, hence the
        // subtraction. With the end at 300 and the engine at 100, the hook gets no further than
        // 200.
        hook->position.x = std::min(hook->position.x, end - engine->position.x);
        // Comes after the limit, so that the ladder isn't drawn longer than the hook may go.
        ladder->size.x = hook->position.x - mast->position.x;
    }

    bool IsPastMayor() const {
        constexpr float shoulder = 80;
        // Place is compared with the mayor's home, as the bucket hangs on something that moves.
        return bucket->Place().x > mayor->Home().x + shoulder;
    }

    void Cut() {
        if (IsPastMayor()) Win(Quench());
        else Res(Drench());
    }

    // Cuts at once and returns the last movement, so that the caller can wait for the landing.
    Tween Fall(Node& where) {
        Play("scissors");
        cord->Hide();
        // Without its own place in the level the bucket would go on following the hook.
        bucket->SetParent(GetNode());
        bucket->TurnTo(-120, 0.4f);
        return bucket->MoveTo(where.Place() + Vec2{0, 130}, 0.4f, Ease::InQuad);
    }

    void Splash() {
        Play("splash");
        // Called after the fall, so the water splashes where the bucket has ended up.
        splash->SetPlace(bucket->Place());
        splash->Appear(0.8f);
        bucket->SetPicture(empty);
    }

    Routine Drench() {
        co_await Fall(mayor);
        Splash();
        mayor->SetFace("face-exhaling");
        co_await Wait(0.6f);
        Play("clap");
        Say(mayor, "Thank you! Thank you! I'll start again.");
    }

    Routine Quench() {
        co_await Fall(fire);
        Splash();
        Play("sizzle");
        fire->Vanish();
        steam->FadeIn(0.5f);
        co_await Wait(1);
        Say(mayor, "... and that's why we never have fires in this town!");
    }
};
LEVEL(Level582);
