/*
 * The girl jumps when the megaphone is used or when both firemen have been held for a while, and
 * she's caught only if both are held as she lands. Jump leads to Bounce, which wins, or to
 * FallThrough, which tears the net. Holding is asked afresh at each point, so fingers may still
 * come or go during the fall.
 */
#include "game/levels/framework/Level.h"

// The two with the net are brave for as long as the player holds them.
class Level327 : public LevelBase {
    PIECE(Node, megaphone, net, tornNet, landing, street);
    PIECE(Person, girl);
    PIECES(Person, firemen, 2);
    static constexpr float girlTargetScale = 1.2f, girlFallSpeed = 200;
    static constexpr float trust = 1;            // held for as long, she jumps by herself

    void Start() override {
        Play("scream");
        WhenTapped(megaphone, [this] { Jump(); });
        WhenBrought(megaphone, girl, [this] { Jump(); });
        WhenPressed(firemen, [this](int i) {
            firemen[i].SetFace("relieved-face");
            firemen[i].StopPlaying();
            // Each press starts its own timer, and it's the state at its end that counts. With one
            // fireman held from 0 and the other from 0.5 seconds, the first timer already makes
            // her jump at 1. The megaphone is hidden once she jumps, so a later timer can't start
            // a second jump.
            After(trust, [this] { if (IsNetHeld() && megaphone->IsShown()) Jump(); });
        });
        WhenReleased(firemen, [this](int i) {
            firemen[i].SetFace("fearful-face");
            firemen[i].StartPlaying("shake", 5, 0.2f);
        });
    }

    Routine Jump() {
        Play("jump");
        megaphone->Hide();
        girl->ToFront();
        girl->takesTouches = false;      // nor what is below her
        // This only chooses the words. Her fate is decided at the landing.
        if (IsNetHeld()) Say(girl, "They've stopped shaking! Here I come!");
        else Say(firemen[1], "She's coming! Hold us, quick!");
        // A way of 600 takes 3 seconds. Growing, turning and falling share this time and so end
        // together.
        float seconds = Distance(girl->position, landing->position) / girlFallSpeed;
        girl->ScaleTo(girlTargetScale, seconds);
        girl->TurnBy(-90, seconds);
        co_await girl->MoveTo(landing, seconds, Ease::Linear);
        if (IsNetHeld()) Win(Bounce());
        else Res(FallThrough());
    }

    bool IsNetHeld() const { return firemen[0].IsHeld() && firemen[1].IsHeld(); }

    Routine Bounce() {
        Play("bounce");
        girl->SetFace("star-struck");
        // Undoes the quarter turn of the fall, so she's upright again before she cheers.
        girl->TurnTo(0, 1);
        co_await girl->JumpTo(girl->position + Vec2{0, 100}, 250, 2);
        girl->SetPose("cheer");
    }

    Routine FallThrough() {
        Play("fall");
        net->ReplaceWith(tornNet);
        // The same speed as before, so the net doesn't seem to slow her down.
        co_await girl->MoveTo(street, Speed{girlFallSpeed});
        girl->SetFace("face-with-spiral-eyes");
        Say(firemen[0], "I had my eyes shut! Has she jumped?");
    }
};
LEVEL(Level327);
