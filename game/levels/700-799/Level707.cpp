#include "game/levels/framework/Level.h"

// A blind date needs the dark, and any cover will do for the lamp.
class Level707 : public LevelBase {
    PIECE(Node, jellyfish, glow, waiter, cover, cloth, ink, night, heart, puffer);
    PIECE(Node, angler);
    PIECES(Node, menus, 2);
    int calls = 0;

    void Start() override {
        for (Node* shade : {&cover.Get(), &cloth.Get(), &waiter.Get(), &menus[0], &menus[1]})
            WhenBrought(*shade, jellyfish, [=, this] { Win(Cover(*shade)); });
        WhenBrought(jellyfish, Pieces{menus[0], menus[1], cloth}, [this] { Refuse(jellyfish, angler, "Now I see every spine!"); });
        WhenTapped(jellyfish, [this] { glow->Punch(0.6f, 1); });
        WhenTapped(waiter, [this] { Call(); });
        WhenShaken([this] { Call(); });
    }

    // It makes him nervous.
    void Call() {
        if (++calls == 3) return Win(Frighten());
        Say(waiter, calls == 1 ? "Have you chosen?" : "Now? Oh dear. Sorry, a little ink.");
        if (calls == 1) Say(puffer, "We haven't looked yet!");
        else ink->Appear(2);
    }

    Routine Cover(Node& shade) {
        Play("snap");
        jellyfish->ScaleTo(0.7f, 0.3f);
        co_await shade.MoveTo(jellyfish, 0.3f);
        jellyfish->SetMood("asleep");
        Play("snore");
        co_await Meet();
    }

    Routine Frighten() {
        Play("squirt");
        ink->Show();
        ink->MoveTo({0, 0}, 0.6f);
        Say(waiter, "Oh, I'm so sorry!");
        co_await ink->ScaleTo(9, 0.8f);
        co_await Meet();
    }

    Routine Meet() {
        glow->Hide();
        for (Node* piece : {&night.Get(), &heart.Get()}) piece->ToFront();
        co_await night->FadeIn(0.4f);
        for (Node& menu : menus) menu.MoveBy({0, -330}, 0.6f, Ease::InQuad);
        co_await Wait(0.6f);
        Say(puffer, "What a lovely voice you have!");
        Play("kiss");
        co_await heart->PopIn();
    }
};
LEVEL(Level707);
