/*
 * Any of five pieces brought to the jellyfish wins, and Cover gets the one that was used as its
 * shade. Carrying the jellyfish to a menu or the cloth is refused, and tapping it only makes the
 * glow pulse.
 */
#include "game/levels/framework/Level.h"

// A blind date needs the dark, and any cover will do for the lamp.
class Level707 : public LevelBase {
    PIECE(Node, jellyfish, glow, waiter, cover, cloth, night, heart, puffer, angler);
    PIECES(Node, menus, 2);

    void Start() override {
        WhenBrought(Pieces{cover, cloth, waiter, menus[0], menus[1]}, jellyfish, [this](Node& shade) { Win(Cover(shade)); });
        WhenBrought(jellyfish, Pieces{menus[0], menus[1], cloth}, [this] { Refuse(jellyfish, angler, "Now I can see every spine!"); });
        WhenTapped(jellyfish, [this] { glow->Punch(0.6f, 1); });
    }

    Routine Cover(Node& shade) {
        Play("snap");
        jellyfish->ScaleTo(0.7f, 0.3f);
        co_await shade.MoveTo(jellyfish, 0.3f);
        jellyfish->SetMood("asleep");
        Play("snore");
        glow->Hide();
        // The order counts: the heart goes to the front after the night, so the darkness doesn't
        // cover it.
        for (Node* piece : {&night.Get(), &heart.Get()}) piece->ToFront();
        co_await night->FadeIn(0.4f);
        // Not awaited, so both menus leave together while the equal wait of 0.6 runs.
        for (Node& menu : menus) menu.MoveBy({0, -330}, 0.6f, Ease::InQuad);
        co_await Wait(0.6f);
        Say(puffer, "What a lovely voice you have!");
        Play("kiss");
        co_await heart->PopIn();
    }
};
LEVEL(Level707);
