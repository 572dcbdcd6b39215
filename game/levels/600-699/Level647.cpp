/*
 * Water and cold may come in either order. Three squeezes of the cloud, or bringing it to the
 * pool, start Rain, and bringing the pool to the mist or the cart calls Freeze, which wins if the
 * water already shows. If the pool was put in the cold while dry, Rain finds it there when the
 * shower ends and wins instead. Both ways finish with Walk.
 */
#include "game/levels/framework/Level.h"

// Where he comes from water is hard enough to walk on: it only takes rain and cold.
class Level647 : public LevelBase {
    PIECE(Node, cloud, greyCloud, drops, rain, pool, water, ice, mist, cart, penguin);
    PIECES(Node, ducks, 2);
    static constexpr int needed = 3;
    int squeezed = 0;

    void Start() override {
        WhenPressed(cloud, [this] { Squeeze(); });
        WhenRubbed(cloud, 0.8f, [this] { Squeeze(); });
        WhenShaken([this] { Squeeze(); });
        WhenBrought(cloud, pool, [this] {
            // Filling the count makes later squeezes return at once, so they can't start a second
            // shower.
            squeezed = needed;
            Rain();
        });
        WhenBrought(pool, Pieces{mist, cart}, [this] { Freeze(); });
        WhenBrought(penguin, pool, [this] { Bathe(); });
    }

    void Squeeze() {
        if (squeezed == needed) return;
        Play("squirt");
        cloud->Punch(0.15f);
        drops->Appear(0.6f);
        // The count goes up inside this line: the first squeeze gives the lighter grey, the second
        // and third the darker one, and the test below sees the new number.
        cloud->ColourTo(++squeezed == 1 ? "#d5dbe6" : "#b3bccd", 0.3f);
        if (squeezed == needed) Rain();
    }

    Routine Rain() {
        Play("rain");
        cloud->ReplaceWith(greyCloud);
        // The grey cloud takes over wherever the white one was dragged to, and only then drifts
        // home.
        greyCloud->position = cloud->position;
        greyCloud->GoHome();
        rain->Show();
        water->FadeIn(1.5f);
        co_await Wait(2);
        rain->FadeOut(0.4f);
        if (pool->Meets(mist)) Win(Walk());
    }

    void Bathe() {
        bool wet = water->IsShown();
        Play(wet ? "splash" : "duck");
        Refuse(penguin, ducks[0], wet ? "Splash! That's called swimming!" : "On what water?");
    }

    void Freeze() {
        if (water->IsShown()) Win(Walk());
        else Refuse(pool, penguin, "Lovely and cold! Now it needs water.");
    }

    Routine Walk() {
        Play("crack");
        ice->FadeIn(0.5f);
        co_await Wait(0.7f);
        penguin->SetParent(GetNode());
        penguin->ToFront();
        Vec2 middle = pool->Place() + Vec2{0, 130};
        // The penguin lands 110 left of the middle and slides to 95 right of it, 205 units in all.
        co_await penguin->JumpTo(middle - Vec2{110, 0}, 90, 0.6f);
        Play("whistle");
        co_await penguin->MoveTo(middle + Vec2{95, 0}, 1.8f, Ease::Linear);
        for (int i : {0, 1}) {
            // Duck 0 lands at -130 and duck 1 at -20 from the middle, one after the other, so they
            // don't end up on the same spot.
            co_await ducks[i].JumpTo(middle + Vec2{-130 + 110 * float(i), -30}, 90, 0.5f);
            Play("slide");
            ducks[i].TurnTo(-40, 0.2f);
            ducks[i].SetMood("dizzy");
        }
        Say(ducks[0], "Quack! It's true!");
    }
};
LEVEL(Level647);
