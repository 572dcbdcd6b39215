#include "game/levels/framework/Level.h"

// The leaks only show in the rain, and straw only holds in the sun.
class Level199 : public LevelBase {
    PIECE(Node, sun, cloud, rain, roof, duck, umbrella, shutUmbrella);
    PIECE(Person, farmer);
    PIECES(Node, leaks, 4);
    PIECES(Node, straws, 4);
    bool raining = false;
    std::vector<Node*> open;

    void Start() override {
        for (Node& leak : leaks) open.push_back(&leak);
        for (Node& straw : straws) WhenDropped(straw, [this, &straw] { Lay(straw); });
        WhenTapped(cloud, [this] { ChangeWeather(); });
        WhenTapped(sun, [this] { ChangeWeather(); });
        WhenTapped(farmer, [this] { Say(farmer, raining ? "In this rain?\nI'd get wet!" : "What leak?"); });
    }

    void Lay(Node& straw) {
        bool onRoof = straw.Meets(roof);
        if (onRoof) Play(raining ? "slide" : "plop");
        if (raining || !onRoof) SendHome(straw);
    }

    Routine ChangeWeather() {
        Lock lock(sun, cloud);
        raining = !raining;
        StopSounds();
        if (raining) Loop("rain");
        raining ? rain->FadeIn(1) : rain->FadeOut(1);
        for (Node* leak : open) raining ? leak->FadeIn(1) : leak->FadeOut(1);
        co_await Wait(0.5f);
        if (raining) Mend();
        co_await Wait(0.5f);
        if (raining && open.size() == 4) Say(duck, "Ah!");
    }

    void Mend() {
        for (Node& straw : straws)
            std::erase_if(open, [&](Node* leak) {
                if (!straw.Meets(*leak)) return false;
                Play("snap");
                straw.SetTouchable(false);
                leak->Vanish();
                return true;
            });
        if (!open.empty()) return;
        Win(2);
        umbrella->ReplaceWith(shutUmbrella);
    }
};
LEVEL(Level199);
