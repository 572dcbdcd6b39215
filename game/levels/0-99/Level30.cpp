/*
 * The box takes the map only when it has been made small enough, and otherwise coughs it back
 * home. Tapping unfolds the map, which is the wrong way.
 */
#include "game/levels/framework/Level.h"

// Nobody can fold a map. But two fingers make it smaller.
class Level30 : public LevelBase {
    PIECE(Node, map, box, inside, lid, duck);
    PIECES(Node, hands, 4);
    PIECES(Person, travellers, 2);
    static constexpr float fits = 0.6f;

    void Start() override {
        WhenTaken(map, [this] { for (Node& hand : hands) hand.Hide(); });
        WhenTapped(map, [this] { Unfold(); });
        // Judged on arrival: a scale of 0.6 still fits, 0.7 chokes.
        WhenBrought(map, box, [this] { if (map->scale.x <= fits) Win(Close()); else Choke(); });
    }

    void Unfold() {
        // A map that has been made smaller ignores taps, so they can't undo the work.
        if (map->scale.x < 1) return;
        Play("paper");
        map->ScaleTo(1.12f, 0.3f);
        Say(travellers[0], "Not that way!");
    }

    void Choke() {
        Play("cough");
        box->Shake(12);
        map->Punch(0.1f);
        Say(box, "Mmmph! Too big!");
        SendHome(map);
    }

    Routine Close() {
        Play("paper");
        map->SeatOn(inside);
        // Awaited, so that the lid doesn't shut before the map is gone.
        co_await map->Vanish(0.4f);
        Play("snap");
        box->ReplaceWith(lid);
        for (Person& traveller : travellers) traveller.SetFace("astonished-face");
        co_await Wait(0.4f);
        Play("duck");
        duck->PopIn();
    }
};
LEVEL(Level30);
