/*
 * Pulls open a horse's mouth to get at the tooth that serves as the piano's missing key.
 * LateStep() turns the jaw's drag into the look of mouth, tooth, chin and scarf, and calls Open()
 * once when it is far enough down. Mumble() opens the mouth for a moment through ajar. Bringing
 * the tooth to the keys wins, while the other two keys play a scene and everything goes home.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// What else is long and white and stands in a row? The horse's wobbly tooth is the missing key.
class Level1044 : public LevelBase {
    PIECE(Node, horse, jaw, chin, mouth, tooth, scarf, piano, keys, gap, carKey, windUp, teddy);
    static constexpr float wide = 110;   // how far the mouth is pulled open
    float ajar = 0;                      // how far he opens it himself, for a moment
    bool isOpen = false;

    void Start() override {
        WhenTapped(horse, [this] { Mumble(); });
        WhenDropped(jaw, [this] { if (!isOpen) Mumble(); });
        WhenBrought(tooth, keys, [this] { Win(PlayOn()); });
        WhenBrought(carKey, keys, [this] { Drive(); });
        WhenBrought(windUp, keys, [this] { Hop(); });
    }

    void LateStep() override {
        // Mumble() sets this to 77 and it shrinks by 110 a second, so the mouth is shut again
        // after 0.7 seconds.
        ajar = std::max(0.f, ajar - wide * FrameSeconds());
        // A jaw 55 below its home gives 55, and the mouth shows at half height. Keep ajar from
        // exceeding wide, or std::clamp is undefined.
        float dip = std::clamp(jaw->Home().y - jaw->position.y, ajar, wide);
        for (Node& part : Pieces{mouth, tooth}) part.scale.y = dip / wide;
        chin->position.y = chin->Home().y - dip;
        // Lengthens the scarf by just the dip: one 200 high with a dip of 110 is scaled to 1.55.
        scarf->scale.y = 1 + dip / scarf->size.y;
        // Equality will do, as std::clamp returns wide itself once the jaw is that far down.
        if (dip == wide && !isOpen) Open();
    }

    void Mumble() {
        ajar = 0.7f * wide;
        Say(horse, "Mmmph!");
    }

    void Open() {
        isOpen = true;
        // Holds the jaw where it is, since LateStep() goes on reading its position; if it slid
        // home, the mouth would shut again.
        jaw->KillTweens();
        jaw->Hide();
        Play("pop");
        Say(horse, "Aaah! Ish it the wobbly one?");
    }

    Routine Drive() {
        SendHome(carKey);
        Lock lock(GetNode());
        Play("engine");
        co_await piano->MoveBy({-900, 0}, 1.2f, Ease::InQuad);
        Say(teddy, "My piano!");
        co_await teddy->MoveBy({-500, 0}, 0.9f, Ease::InQuad);
        piano->GoHome();
        co_await teddy->GoHome();
    }

    Routine Hop() {
        SendHome(windUp);
        Lock lock(GetNode());
        for (int hop : {0, 1}) {
            Play(hop ? "jump" : "spin");
            co_await piano->JumpTo(piano->Home(), 60, 0.4f);
        }
        Say(teddy, "Sit! Good piano.");
    }

    Routine PlayOn() {
        Play("piano");
        tooth->SetParent(piano);
        tooth->StopPlaying();
        co_await tooth->SeatOn(gap);
        Say(teddy, "Plink! It's even in tune.");
        scarf->MoveBy({0, -500}, 0.8f, Ease::InQuad);
        scarf->FadeOut(0.8f);
        co_await Wait(1);
        Play("music");
        horse->SetMood("happy");
        horse->StartPlaying("sway", 8, 0.8f);
        teddy->StartPlaying("bob", 10, 0.4f);
        co_await Wait(1.5f);
    }
};
LEVEL(Level1044);
