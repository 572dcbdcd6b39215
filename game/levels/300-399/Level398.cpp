/*
 * Keeping the screen over the boot for a second wins, and heart and screen then rise to the chest
 * together.
 */
#include "game/levels/framework/Level.h"

// On his first day his heart has sunk into his boots.
class Level398 : public LevelBase {
    PIECE(Node, xray, insides, boot, heart, chest);
    PIECE(Person, boss);
    static constexpr float longEnough = 1;

    void Start() override {
        WhenStays(xray, boot, longEnough, [this] { Win(Applaud()); });
    }

    void LateStep() override { insides->SetPlace(boss->Place()); }       // only the screen moves

    Routine Applaud() {
        SetDraggable(xray, false);
        xray->MoveTo(boot, 0.4f);
        Play("clap");
        boss->SetFace("flushed-face");
        co_await Wait(1);
        Play("heartbeat");
        boot->FadeOut(0.6f);
        // This isn't awaited, so the screen travels beside the heart, which takes the same 1.2
        // seconds.
        xray->MoveTo(chest, 1.2f);
        co_await heart->MoveTo(chest, 1.2f);
        boss->SetFace("smiling-face-with-smiling-eyes");
    }
};
LEVEL(Level398);
