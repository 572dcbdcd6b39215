/*
 * Tapping the two pockets brings out candle and lighter, the lighter lights the candle, and the
 * lit candle brought to the eyes wins with Reveal. Whether the flame is shown is the only record
 * of the candle being lit: Light shows it, and the handlers in Start read it to choose between
 * progress and a hint.
 */
#include "game/levels/framework/Level.h"

// One has a candle in his pocket, the other a lighter. That's what the cake in the dark was short of.
class Level1055 : public LevelBase {
    PIECE(Node, candlePocket, lighterPocket, candle, lighter);
    PIECE(Node, wick, flame, lighterFlame);
    PIECE(Node, eyes, party, candlestick);
    PIECES(Person, men, 3);
    PIECES(Person, guests, 3);           // the last one has the cake
    PIECES(Node, fears, 3);

    void Start() override {
        WhenTapped(candlePocket, [this] { Empty(candlePocket, candle); });
        WhenTapped(lighterPocket, [this] { Empty(lighterPocket, lighter); });
        WhenBrought(lighter, candle, [this] { if (!flame->IsShown()) Light(); });
        WhenBrought(candle, eyes, [this] { flame->IsShown() ? Win(Reveal()) : Say(eyes, "That's the one! But it's got to be lit."); });
        WhenTapped(candle, [this] { Say(men[0], flame->IsShown() ? "Now what? Who's going in there?" : "Has anybody got a light?"); });
    }

    Routine Empty(Node& pocket, Node& thing) {
        // A thing that is shown is already out. A second tap would otherwise take its present
        // position for its home.
        if (thing.IsShown()) co_return;
        Lock lock(thing);
        Play("swish");
        pocket.Punch(0.25f, 0.3f);
        // The thing starts out at the spot where it is to land. That has to be saved as its home
        // before the pocket's position overwrites it, or the jump would have no target.
        thing.SetHome(thing.position);
        thing.position = pocket.position;
        thing.PopIn();
        co_await thing.JumpTo(thing.Home(), 150, 0.8f);
    }

    Routine Light() {
        // The lighter is heading for the wick, so the candle mustn't be dragged away meanwhile.
        Lock lock(candle);
        Play("scratch");
        co_await lighter->SeatOn(wick, 0.3f);
        Play("snap");
        lighterFlame->PopIn(0.15f);
        co_await Wait(0.25f);
        flame->PopIn(0.25f);
        co_await Wait(0.25f);
        lighterFlame->Vanish(0.12f);
        lighter->TurnTo(0, 0.3f);
        co_await lighter->GoHome();
        candle->ToFront();               // the lighter, of no more use, mustn't cover it
    }

    Routine Reveal() {
        Play("tada");
        candle->ScaleTo(0.45f, 0.35f);
        candle->SeatOn(candlestick, 0.35f);
        eyes->Hide();
        party->FadeIn(0.6f);
        // As long as the candle's way to the candlestick, so the fears go just when it has
        // arrived.
        co_await Wait(0.35f);
        for (Node& fear : fears) fear.Hide();
        for (Node& used : Pieces{candlePocket, lighterPocket, lighter}) used.FadeOut(0.3f);
        for (Person& man : men) {
            man.SetFace("face-with-open-mouth");
            man.Punch(0.06f);
        }
        co_await Wait(0.6f);
        Say(guests[2], "At last! We'd forgotten the candle.");
        co_await Wait(1);
        for (Person& man : men) man.SetFace("grinning-face-with-smiling-eyes");
    }
};
LEVEL(Level1055);
