/*
 * The iron has to stay on the dragon for two seconds without a break, which sets isHot for good.
 * After that, bringing it to the ghost wins, while a cold iron is refused.
 */
#include "game/levels/framework/Level.h"

// He's a sheet, and the dragon's belly heats the iron.
class Level430 : public LevelBase {
    PIECE(Node, iron, glow, dragon, ghost, creases, steam, smile, frown);
    static constexpr float heatingTime = 2;
    bool isHot = false;

    void Start() override {
        WhenMeet(iron, dragon, [this] {
            if (isHot) return;
            Play("sizzle");
            // The glow takes as long as the heating, so it is full at the moment the iron counts
            // as hot.
            glow->FadeIn(heatingTime);
        });
        // Taken away too early, the iron loses its glow and has to start again; a hot one keeps
        // it.
        WhenApart(iron, dragon, [this] { if (!isHot) glow->FadeOut(0.4f); });
        WhenStays(iron, dragon, heatingTime, [this] {
            isHot = true;
            Say(dragon, "Zzz ... ah, cool ... zzz.");
        });
        WhenTapped(iron, [this] { Say(iron, isHot ? "Ssss! Where are the wrinkles?" : "No plug. Stone cold."); });
        WhenBrought(iron, ghost, [this] {
            if (isHot) Win(Iron());
            else Refuse(iron, ghost, "Brrr, that's cold!");
        });
    }

    Routine Iron() {
        Play("hiss");
        steam->Appear(1);
        creases->FadeOut(0.8f);
        frown->ReplaceWith(smile);
        // Each stroke is awaited, so the iron goes to 90 above the ghost's middle first and then
        // to 90 below it.
        for (float y : {90.f, -90.f}) co_await iron->MoveTo(ghost->position + Vec2{0, y}, 0.4f);
        Play("ghost");
        Say(ghost, "Not a day over a hundred!");
    }
};
LEVEL(Level430);
