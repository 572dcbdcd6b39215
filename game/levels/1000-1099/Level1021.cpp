/*
 * Turns a weathercock by moving the hen he looks at. LateStep keeps her on a circle round the roof
 * and points the vane at her. A tap on the vane runs Crow, which checks her direction against the
 * day's wind: if it's right, the sheet gets its tick and Blow moves the wind, or Marry ends the
 * level after the third; if it's wrong, Res follows.
 */
#include "game/levels/framework/Level.h"

// The weathercock looks at the hen. Put her in front of the wind, and he tells it right.
class Level1021 : public LevelBase {
    PIECE(Node, roof, vane, hen, wind, heart);
    PIECES(Node, ticks, 3);
    static constexpr float edge = 165, sky = 310;                 // from the middle of the roof
    static constexpr float turned = 5;
    // Entries belong together by day: on the second, 187 degrees will do and 189 won't; on the
    // third, 181 to 269 will.
    static constexpr float winds[] = {0, 180, 225}, near[] = {8, 8, 44};          // degrees
    static constexpr const char* calls[] = {"East wind!", "West wind! And what lovely eyes!", "South-west wind! And will you marry me?"};
    int day = 0;                         // how many sheets have their tick

    void Start() override {
        WhenDropped(hen, [this] {
            Play("chicken");
            if (FacesWind()) Say(wind, "He's looking at me! What does he say?");
        });
        WhenTapped(vane, [this] { Crow(); });
        // Speaks only if the vane was turned more than 5 degrees off the hen by hand. Once it's
        // free, LateStep swings it back to her.
        WhenReleased(vane, [this] { if (std::abs(Signed(vane->angle - Look())) > turned) Say(vane, "Isn't she gorgeous?"); });
        WhenTapped(wind, [this] { BlowHeart(); });
    }

    float Look() const { return AngleOf(hen->position - roof->position); }
    // A hen at -135 degrees and a wind at 225 are in the same direction though 360 apart, so the
    // difference goes through Signed first.
    bool FacesWind() const { return std::abs(Signed(Look() - winds[day])) <= near[day]; }

    void LateStep() override {
        if (IsOver()) return;
        // Of a drag only the direction is kept; her distance is put back to 165.
        hen->position = roof->position + Turned({edge, 0}, Look());
        if (!vane->IsHeld()) vane->angle = Look();
        vane->scale.y = std::abs(Signed(vane->angle)) > 90 ? -1.f : 1.f;         // never on his head
    }

    void Crow() {
        Play("rooster");
        vane->Punch(0.15f);
        if (!FacesWind()) {
            Say(vane, "Wind from the hen!");
            return Res();
        }
        Say(vane, calls[day]);
        ticks[day].PopIn();
        // Counts first, so that Blow gets the next day's wind. After the third tick there is none,
        // and Win takes over.
        if (++day == ticks.size()) Win(Marry());
        else Blow(winds[day]);
    }

    void Blow(float from) {
        Play("wind");
        wind->SetHome(roof->position + Turned({sky, 0}, from));
        wind->scale.x = -1;
        // Faces the roof from its new place: from 180 it turns to 0, from 225 to 45.
        wind->TurnTo(from - 180, 0.6f);
        wind->GoHome();
    }

    Routine BlowHeart() {
        Lock lock(wind);
        Play("wind");
        co_await heart->MoveBy({240, 0}, 0.6f);
        heart->position = heart->Home();
        heart->PopIn();
        Say(vane, "Plenty more where that came from.");
    }

    Routine Marry() {
        co_await Wait(1.6f);
        Play("wind");
        co_await hen->JumpTo(roof->position + Vec2{-40, 50}, 120, 0.9f);
        hen->SetMood("in love");
        Play("chicken");
        co_await Wait(0.8f);
    }
};
LEVEL(Level1021);
