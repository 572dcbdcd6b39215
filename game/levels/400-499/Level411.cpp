/*
 * Bringing anvil to the pool wins once ket is seated and three cakes are eaten; before that she
 * refuses with a reason. Each cake widens her, moves her and voices the next craving. A jump too
 * early sends a few drops to the fire, the real one a wave that puts it out.
 */
#include "game/levels/framework/Level.h"

// It takes a really big splash, and a small grandma makes small waves.
class Level411 : public LevelBase {
    PIECES(Node, cakes, 3);
    PIECE(Node, ket, ketPlace, pool, fire, wave, knot, spray, drops);
    PIECE(Person, anvil, dad);
    VALUE(std::vector<std::string>, cravings);                // after each cake
    int eaten = 0;
    bool ketSnapped = false;

    void Start() override {
        WhenBrought(cakes, anvil, [&](Node& cake) { Eat(cake); });
        WhenBrought(ket, Pieces{ketPlace, dad}, [this] { Seat(); });
        WhenBrought(anvil, pool, [this] { Jump(); });
    }

    void Eat(Node& cake) {
        Play("eat");
        cake.Hide();
        Say(anvil, cravings[eaten++]);
        anvil->Nudge({0, -40});              // towards the pool
        // After one cake she is 0.95 wide and 1.06 high, after three 1.55 and 1.18.
        anvil->ScaleTo({0.65f + 0.3f * float(eaten), 1 + 0.06f * float(eaten)}, 0.3f);
        anvil->SetFace("face-savoring-food", 1);
    }

    void Seat() {
        Play("snap");
        ketSnapped = true;
        ket->SeatOn(ketPlace);
    }

    void Jump() {
        // Checked before the cakes, so this refusal comes first even when she has eaten nothing.
        if (!ketSnapped) return Refuse(anvil, anvil, "Baby out first!");
        // The cast drops the routine's result, as Jump returns nothing.
        if (eaten < cakes.size()) return void(Plip());
        Win(Splash());
    }

    // Three drops reach the fire.
    Routine Plip() {
        Play("plop");
        Refuse(anvil, anvil, "Plip. Is there any cake left?");
        drops->Show();
        co_await drops->JumpTo(fire->position, 150, 0.7f);
        Play("sizzle");
        drops->Hide();
        // Back to the pool, or the next drops would start from the fire.
        drops->position = pool->position;
    }

    Routine Splash() {
        Lock lock(anvil);
        // Awaited, so that the wave rises when she has landed.
        co_await anvil->JumpTo(pool->position + Vec2{0, 90}, 250, 0.8f);
        Play("splash");
        wave->Show();
        co_await wave->MoveXTo(-150, 0.7f);
        Play("sizzle");
        fire->Hide();
        co_await wave->FadeOut(0.5f);
        knot->Hide();
        spray->Show();
        dad->SetFace("persevering-face");
        anvil->SetFace("star-struck");
    }
};
LEVEL(Level411);
