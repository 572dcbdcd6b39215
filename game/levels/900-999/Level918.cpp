/*
 * Lets the player zoom into the room until the violin shows, then drag it off the screen. Discover
 * swaps the notes for the violin, and ThrowAway wins as soon as its middle leaves the screen in
 * the player's hand.
 */
#include "game/levels/framework/Level.h"

// The musician is an ant. Look closer, and throw its violin out of the picture.
class Level918 : public LevelBase {
    PIECE(Node, screen, room, ant, notes, violin);
    PIECES(Node, audience, 2);
    PIECE(Person, girl);
    Sound scratching;
    static constexpr float closeEnough = 2;

    void Start() override {
        // The handle is kept so that ThrowAway can stop the noise.
        scratching = Repeat("scratch", 2);
        WhenPinched(room, closeEnough, [this] { Discover(); });
        When([this] { return violin->IsHeld() && !screen->Holds(violin->Middle()); }, [this] { Win(ThrowAway()); });
        WhenDropped(violin, [this] { Say(girl, "Further away!"); });
    }

    void Discover() {
        room->SetTouchable(false);
        notes->Hide();
        violin->Show();
        Teach(ant, "tap", "Any requests?");
        Teach(ant, "elsewhere", "I'm not going anywhere without my violin!");
    }

    Routine ThrowAway() {
        scratching.Stop();
        Play("swish");
        violin->FadeTo(0, 0.35f);
        // Flies on outwards: 300 right of the middle, it moves another 600 right.
        co_await violin->MoveBy((violin->Middle() - screen->Middle()) * 2, 0.35f, Ease::InQuad);
        girl->SetFace("relieved-face");
        Play("clap");
        Say(audience[0], "Bravo! That was the best bit!");
        co_await Wait(1.5f);
        room->ScaleTo(1, 0.5f);
    }
};
LEVEL(Level918);
