#include "game/levels/framework/Level.h"

// The leaks only show in the rain, and straw only holds in the sun.
class Level199 : public LevelBase {
    PIECE(Node, sun, cloud, rain, roof, duck, umbrella, shutUmbrella);
    PIECE(Person, farmer, grandfather);
    PIECES(Node, leaks, 4);
    PIECES(Node, straws, 4);
    bool raining = false, hasRained = false;
    std::vector<Node*> open;

    void Start() override {
        for (Node& leak : leaks) open.push_back(&leak);
        WhenDropped(straws, [this](Node& straw) { Lay(straw); });
        WhenTapped(cloud, [this] { ChangeWeather(); });
        WhenTapped(sun, [this] { raining ? void(ChangeWeather()) : Answer(); });
        WhenBrought(sun, cloud, [this] { ChangeWeather(); });
        WhenBrought(cloud, Pieces{roof, sun}, [this] { if (!raining) ChangeWeather(); });
        WhenDropped(cloud, [this] { if (raining && !cloud->Meets(roof) && !cloud->Meets(sun)) ChangeWeather(); });
        WhenBrought(sun, roof, [this] { if (raining) ChangeWeather(); });
        WhenTapped(Pieces{farmer, roof}, [this] { Answer(); });
    }

    void Answer() { Say(farmer, raining ? "In this rain?\nI'd get wet!" : "What leak?"); }

    void Lay(Node& straw) {
        bool onRoof = straw.Meets(roof);
        if (onRoof) raining ? Answer() : void(Play("plop"));
        if (raining || !onRoof) SendHome(straw);
        else if (hasRained && std::ranges::all_of(open, [this](Node* leak) { return IsCovered(*leak); })) ChangeWeather();
    }

    // In the sun, too, when the leaks are hidden.
    static bool Covers(const Node& straw, const Node& leak) { return straw.Holds(leak.Place(), 8); }

    bool IsCovered(const Node& leak) {
        return std::ranges::any_of(straws, [&](Node& straw) { return Covers(straw, leak); });
    }

    Routine ChangeWeather() {
        Lock lock(sun, cloud);
        raining = !raining;
        hasRained = true;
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
                if (!Covers(straw, *leak)) return false;
                Play("snap");
                straw.SetTouchable(false);
                leak->Vanish();
                return true;
            });
        if (!open.empty()) return;
        Win(2);
        umbrella->ReplaceWith(shutUmbrella);
        Say(grandfather, "Chrrr ... who's turned off the shower? ... chrrr.");
    }
};
LEVEL(Level199);
