/*
 * Balloons popped on the cactus or the iron shock the boss out of his suit, and ironing that suit
 * wins. Burst swaps the boss for the loose suit, and three gestures on suit, board and iron all
 * end in the same Iron routine.
 */
#include "game/levels/framework/Level.h"

// The snake wears his skin as a suit, and a bang makes him jump out of it.
class Level239 : public LevelBase {
    PIECES(Node, balloons, 3);
    PIECE(Node, cactus, bang, boss, shocked, suit, ironed, board, iron);
    PIECE(Person, woman);

    void Start() override {
        WhenMeet(balloons, Pieces{cactus, iron}, [&, this](Node& balloon) { Burst(balloon); });
        WhenBrought(suit, board, [this] { Win(Iron()); });
        WhenBrought(iron, suit, [this] { Win(Iron()); });
        WhenTapped(suit, [this] { Win(Iron()); });
    }

    Routine Burst(Node& balloon) {
        Play("bomb");
        bang->SetPlace(balloon.Place());
        bang->Appear(0.4f);
        balloon.Hide();
        Teach(cactus, "elsewhere", "Never mind the balloons. The suit, quick!");
        co_await Wait(0.5f);
        // Each balloon runs its own Burst, so only the first to get here finds the boss still
        // shown. Later ones end after the bang.
        if (!boss->IsShown()) co_return;
        Play("scream");
        boss->Hide();
        suit->Show();
        shocked->PopIn();
    }

    Routine Iron() {
        co_await suit->SeatOn(ironed, 0.3f);
        Play("hiss");
        suit->Hide();
        ironed->Show();
        iron->ToFront();
        woman->SetFace("smiling-face-with-smiling-eyes");
        for (float x : {90.f, -90.f, 90.f}) co_await iron->MoveTo(board->position + Vec2{x, 50}, 0.4f);
    }
};
LEVEL(Level239);
