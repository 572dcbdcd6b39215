/*
 * Shaking the device or rubbing the parcel for 1.5 seconds wins with the same scene, Rattle.
 * Dropping the leaf just makes the girl comment on the date.
 */
#include "game/levels/framework/Level.h"

// Everybody shakes a present that can't be opened yet.
class Level146 : public LevelBase {
    PIECE(Node, parcel, leaf);
    PIECE(Person, girl);
    static constexpr float longShake = 1.5f;

    void Start() override {
        WhenShaken([this] { Win(Rattle()); });
        WhenRubbed(parcel, longShake, [this] { Win(Rattle()); });
        WhenDropped(leaf, [this] { Say(girl, "Another Monday! Mum knows me too well."); });
    }

    Routine Rattle() {
        SendHome(parcel);
        Play("crack");
        // Awaited, so the parcel cries out after the shaking, not during it.
        co_await parcel->Shake(30, 0.8f);
        Play("ouch");
        Say(parcel, "Ouch!");
        girl->SetPose("scared");
        girl->SetFace("astonished-face");
        co_await Wait(1.5f);
        Say(parcel, "Stop it! I'm a surprise!");
        girl->SetFace("face-with-hand-over-mouth");
    }
};
LEVEL(Level146);
