/*
 * It's night until something wakes the cook, and one flag for the day decides what the soup does.
 * A tap on the cook, a shake, the lantern or dragging the moon away all call Wake. By night, soup
 * and guests only give answers; by day, bringing the soup to the owl or tapping soup, waiter or
 * owl serves it and wins.
 */
#include "game/levels/framework/Level.h"

// The soup of the day is served by day, and the cook is a rooster.
class Level118 : public LevelBase {
    PIECE(Node, cook, lantern, soup, plate, owl, waiter, moon, sun, day, closedEyes);
    static constexpr float moonset = 250;        // so far from its place
    bool isDay = false;

    void Start() override {
        WhenTapped(cook, [this] { Wake(); });
        WhenShaken([this] { Wake(); });
        WhenDropped(moon, [this] { if (moon->FromHome() > moonset) Wake(); });
        WhenBrought(lantern, cook, [this] { Wake(); });
        WhenBrought(soup, owl, [this] { isDay ? Serve() : Refuse(soup, waiter, "Not yet, madam. It's night."); });
        WhenTapped(soup, [this] { Order(waiter, "That's tomorrow's soup, madam."); });
        WhenTapped(waiter, [this] { Order(waiter, "It isn't daytime yet, madam."); });
        WhenTapped(owl, [this] { Order(owl, "Twit-twoo! I'm hungry."); });
    }

    void Wake() {
        // exchange sets the flag and returns the old value. The first call gets false and goes on;
        // later ones get true and leave, so the rooster crows once and the sky fades once.
        if (std::exchange(isDay, true)) return;
        Play("rooster");
        closedEyes->Hide();
        cook->Punch(0.2f);
        moon->FadeOut(0.5f);
        day->FadeIn(0.8f);
        sun->FadeIn(0.8f);
        After(1, [this] { Play("bird"); });
    }

    // The text is used only at night. By day it makes no difference who was tapped.
    void Order(Node& who, const std::string& byNight) {
        if (isDay) return Serve();
        Play("pop");
        Say(who, byNight);
    }

    void Serve() { Win(Dine()); }

    Routine Dine() {
        co_await soup->SeatOn(plate);
        Say(owl, "Bon appé ... yaaawn!");
        co_await Wait(1.4f);
        Play("plop");
        owl->SetMood("asleep");
        // Awaited, so that the snoring starts only when the owl has tipped over.
        co_await owl->TurnTo(-75, 0.4f, Ease::InQuad);
        Play("snore");
        co_await Wait(1);
    }
};
LEVEL(Level118);
