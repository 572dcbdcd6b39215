#include "game/levels/framework/Level.h"

// The sun only wants to watch. While it rubs its eye it can't hold up a blind.
class Level120 : public LevelBase {
    static constexpr float rubbing = 0.5f;
    PIECES(Node, windows, 3);
    PIECES(Node, suns, 3);               // the sun in each of the windows
    PIECES(Node, cords, 3);
    PIECES(Node, blinds, 3);
    PIECES(Node, pushed, 3);             // the same ones, on the sun's nose
    PIECE(Node, film);

    void Start() override {
        for (int i : {0, 1, 2}) {
            WhenTapped(Pieces{cords[i], windows[i]}, [this, i] { Pull(i); });
            WhenTapped(suns[i], [this, i] { Poke(i); });
        }
    }

    void Pull(int window) {
        if (suns[window].IsShown()) {
            Play("bounce");
            pushed[window].Appear(0.2f);
            Say(windows[window], "Hey! I was watching that!");
            return;
        }
        Play("zip");
        blinds[window].SetShown(!blinds[window].IsShown());
        int down = 0;
        for (Node& blind : blinds) down += blind.IsShown();
        film->FadeTo(0.25f + 0.25f * float(down), 0.4f);
        if (down < blinds.size()) return;
        Win(1);
        Play("tada");
    }

    Routine Poke(int window) {
        Play("ouch");
        Say(windows[window], "My eye!");
        suns[window].Hide();
        if (cords[window].IsHeld()) Pull(window);
        co_await Wait(rubbing);
        for (int next : {(window + 1) % 3, (window + 2) % 3, window})
            if (!blinds[next].IsShown()) {
                Play("pop");
                suns[next].PopIn();
                co_return;
            }
    }
};
LEVEL(Level120);
