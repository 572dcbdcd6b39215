/*
 * Turning the device upside down throws the four cats off the bed and wins. Either landscape
 * position only nudges them 50 to one side and earns a "Nearly!".
 */
#include "game/levels/framework/Level.h"

// He's tucked in, the cats aren't: upside down only they fall off.
class Level256 : public LevelBase {
    PIECES(Node, bullies, 4);
    PIECES(Node, fallen, 4);
    PIECE(Node, head, hero);

    void Start() override {
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(Drop()); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { Slide(-50); });
        WhenTurned(Device::Pose::LandscapeRight, [this] { Slide(50); });
    }

    void Slide(float way) {
        for (Node& cat : bullies) cat.Nudge({way, 0}, 1);
        Say(head, "Nearly!");
    }

    Routine Drop() {
        Play("cat");
        for (int i = 0; i < bullies.size(); i++) {
            bullies[i].TurnTo(180, 0.6f);
            // InQuad gathers speed like a fall. The wait below is just as long, so the cats have
            // arrived before their fallen versions replace them.
            bullies[i].MoveTo(fallen[i], 0.8f, Ease::InQuad);
        }
        co_await Wait(0.8f);
        Play("hit");
        for (int i = 0; i < bullies.size(); i++) bullies[i].ReplaceWith(fallen[i]);
        co_await Wait(0.4f);
        Play("steps");
        head->Hide();
        hero->Show();
        hero->MoveBy({170, 0}, 1);
    }
};
LEVEL(Level256);
