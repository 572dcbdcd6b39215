/*
 * The weather changes between sun and rain: leaks are visible in the rain, and straw stays on the
 * roof only if it is laid in the sun. The level is won when it rains and each leak has straw over
 * it, which ChangeWeather checks. Sun and cloud can be tapped or dragged to change it. Laying the
 * last straw needed brings the rain by itself, provided the weather has changed before.
 */
#include "game/levels/framework/Level.h"

// The leaks only show in the rain, and straw only holds in the sun.
class Level199 : public LevelBase {
    PIECE(Node, sun, cloud, rain, roof, duck, umbrella, shutUmbrella);
    PIECE(Person, farmer, grandfather);
    PIECES(Node, leaks, 4);
    PIECES(Node, straws, 4);
    bool raining = false, hasRained = false;

    void Start() override {
        WhenDropped(straws, [this](Node& straw) { Lay(straw); });
        WhenTapped(cloud, [this] { ChangeWeather(); });
        WhenTapped(sun, [this] { raining ? void(ChangeWeather()) : Answer(); });
        WhenBrought(sun, cloud, [this] { ChangeWeather(); });
        WhenBrought(cloud, Pieces{roof, sun}, [this] { if (!raining) ChangeWeather(); });
        // Dragging the cloud away ends the rain, but not if it is dropped on the roof or the sun.
        WhenDropped(cloud, [this] { if (raining && !cloud->Meets(roof) && !cloud->Meets(sun)) ChangeWeather(); });
        WhenBrought(sun, roof, [this] { if (raining) ChangeWeather(); });
        WhenTapped(Pieces{farmer, roof}, [this] { Answer(); });
    }

    void Answer() { Say(farmer, raining ? "In this rain?\nI'd get soaked!" : "What leak?"); }

    void Lay(Node& straw) {
        bool onRoof = IsOnRoof(straw);
        // The casts give both branches the type void, which the conditional operator needs here.
        if (onRoof) raining ? Answer() : void(Play("plop"));
        // In the rain any straw goes back, and in the sun just the one that missed the roof.
        if (raining || !onRoof) SendHome(straw);
        else if (hasRained && IsMended()) ChangeWeather();
    }

    bool IsOnRoof(const Node& straw) { return roof->Holds(straw.Place()); }

    // In the sun, too, when the leaks are hidden.
    bool IsCovered(const Node& leak) {
        constexpr float margin = 8;
        return std::ranges::any_of(straws, [&](const Node& straw) { return straw.Holds(leak.Place(), margin); });
    }
    bool IsMended() { return std::ranges::all_of(leaks, [this](const Node& leak) { return IsCovered(leak); }); }

    Routine ChangeWeather() {
        Lock lock(sun, cloud);
        // Changed before the first wait, so that all that follows goes by the new weather.
        raining = !raining;
        hasRained = true;
        StopSounds();
        if (raining) Loop("rain");
        raining ? rain->FadeIn(1) : rain->FadeOut(1);
        // A leak under straw isn't shown even in the rain, so what drips is what is still to be
        // mended.
        for (Node& leak : leaks) raining && !IsCovered(leak) ? leak.FadeIn(1) : leak.FadeOut(1);
        // In the rain, straw on the roof is fixed, while the rest can still be picked up, though
        // Lay sends it home.
        for (Node& straw : straws) SetDraggable(straw, !raining || !IsOnRoof(straw));         // nobody goes up there now
        co_await Wait(0.5f);
        if (raining && IsMended()) WakeUp();
        co_await Wait(0.5f);
        // The duck enjoys the rain only if WakeUp hasn't just won the level.
        if (raining && !IsOver()) Say(duck, "Ah!");
    }

    void WakeUp() {
        Win(2);
        Play("snap");
        umbrella->ReplaceWith(shutUmbrella);
        Say(grandfather, "Zzz ... who's turned off the shower? ... zzz.");
    }
};
LEVEL(Level199);
