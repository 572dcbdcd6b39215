#include "game/levels/framework/Level.h"

// It isn't the tune, it's the snoring in it: three glow-worms sleep in the flute.
class Level943 : public LevelBase {
    PIECES(Node, holes, 5);
    PIECES(Node, rooms, 3);
    PIECES(Node, snores, 3);
    PIECES(Node, worms, 3);
    PIECES(Node, beds, 3);
    PIECE(Node, hammock, snake, dancer, clock);
    PIECE(Person, player);
    int asleep = 0;

    void Start() override {
        WhenPressed(holes, [this] { Whistle(); });
        // Room, snore and worm share an index, and each handler keeps its own copy of it.
        for (int i = 0; i < rooms.size(); i++)
            WhenPressed(Pieces{rooms[i], snores[i]}, [this, i] { snores[i].IsShown() ? Wake(i) : Whistle(); });
        WhenBrought(worms, hammock, [&, this](Node& worm) { PutToBed(worm); });
        WhenBrought(clock, snake, [this] { Ring(); });
    }

    void Whistle() {
        Play("whistle");
        snake->Nudge({0, 14});
    }

    void Wake(int worm) {
        Play("pop");
        snores[worm].Hide();
        worms[worm].PopIn();
        Say(worms[worm], worm == 1 ? "Is it dark yet?" : "Who's knocking?");
    }

    Routine Ring() {
        Lock lock(snake, clock);
        Play("alarm");
        snake->ReplaceWith(dancer);
        co_await Wait(1);
        Say(player, "Diddle-dee-zzz ...");
        co_await Wait(1.2f);
        // If the level has been won meanwhile, the dancer belongs to Dance and must stay.
        if (!IsOver()) dancer->ReplaceWith(snake);
    }

    void PutToBed(Node& worm) {
        Play("snore");
        worm.SetParent(hammock);
        // Beds fill in order of arrival: if worm 2 comes first, it gets bed 0.
        worm.SeatOn(beds[asleep++]);
        // 16 for each sleeper, 48 in the end, and those already in bed sink with it.
        hammock->MoveBy({0, -16}, 0.4f);
        if (asleep == worms.size()) Win(Dance());
        else Say(worm, "Zzz ...");
    }

    Routine Dance() {
        co_await Wait(0.8f);
        player->SetFace("kissing-face");
        Say(player, "Diddle-dee-DUM!");
        Play("music");
        snake->ReplaceWith(dancer);
        dancer->StartPlaying("sway", 16, 0.5f);
        co_await Wait(2);
    }
};
LEVEL(Level943);
