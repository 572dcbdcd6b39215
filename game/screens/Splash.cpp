#include "game/GameManager.h"
#include "game/screens/Screen.h"

// The first seconds. The start screen follows with logo and bulb where they are.
class Splash : public Screen {
    PIECE(Node, foreground, bar, progress);

    void Start() override { Run(); }

    Routine Run() {
        co_await Wait(0.3f);
        co_await foreground->FadeOut(0.5f);
        co_await progress->MoveTo(Vec2{}, 1.5f, Ease::InOutQuad);
        co_await Wait(0.1f);
        co_await bar->FadeOut(1);
        GetApp().game.OpenLevel(0);
    }
};
SCRIPT(Splash);
