/*
 * The cloth can go over the steps or over the car, and IsCovered accepts either. Bringing the car
 * to the steps then leads to Cover, or without a cloth to Climb, which ends with the car back
 * home. Cover swaps everything for the veil, and pulling that away wins with Unveil.
 */
#include "game/levels/framework/Level.h"

// What stands on steps and is unveiled is no car, it's art.
class Level685 : public LevelBase {
    PIECE(Node, steps, car, smoke, cloth, hood, draped, veil, ticket);
    PIECE(Person, driver, warden, mayor);
    PIECES(Person, bandsmen, 2);
    PIECES(Node, crowd, 3);
    static constexpr float wobble = 1, minWinDistance = 100, slope = 1.7f;
    const Vec2 top{20, 190};
    bool covered = false;

    void Start() override {
        WhenBrought(cloth, steps, [this] { Drape(); });
        WhenBrought(cloth, car, [this] { Wrap(); });
        WhenBrought(car, steps, [this] { IsCovered() ? Cover() : Climb(); });
        WhenBrought(car, draped, [this] { Cover(); });
        // A shorter pull than 100 units doesn't count as unveiling.
        WhenDropped(veil, [this] { if (veil->FromHome() >= minWinDistance) Win(Unveil()); });
    }

    // It can't get into the steps, but it can get up.
    void LateStep() override {
        // Draped steps don't hold the car up, so it can be moved right onto the cloth.
        if (!car->IsHeld() || draped->IsShown()) return;
        float side = std::abs(car->position.x - steps->position.x);
        // The steps are treated as a slope with its peak at 190. In the middle the car can't get
        // below 190, 50 units to the side not below 190 - 85 = 105, and at 100 not below 20.
        car->position.y = std::max(car->position.y, top.y - slope * side);
    }

    bool IsCovered() const { return hood->IsShown() || draped->IsShown(); }

    void Drape() {
        Play("swish");
        cloth->ReplaceWith(draped);
        Say(mayor, "An unveiling! But of what?");
    }

    void Wrap() {
        Play("swish");
        cloth->ReplaceWith(hood);
        hood->Nudge({0, 20});
        Say(warden, "Peekaboo! I can still see you.");
    }

    // On the bare steps it doesn't stay for long.
    Routine Climb() {
        // The cloth is locked as well, so nothing can be covered while the car stands up there.
        Lock lock(car, cloth);
        Play("engine");
        co_await car->MoveTo(top, 0.4f);
        car->StartPlaying("sway", 10, 0.5f);
        for (Node& player : bandsmen) player.Nudge({0, 30});
        co_await Wait(wobble);
        car->StopPlaying();
        Play("whistle");
        Say(warden, "No parking!");
        co_await car->GoHome();
    }

    Routine Cover() {
        // The steps and the draped cloth each have their own rule, so one drop can call this
        // twice. Only the first call gets through.
        if (std::exchange(covered, true)) co_return;
        Lock lock(car, cloth, draped);
        Play("swish");
        // With the top as its home, the ordinary way home carries the car up, and the wait below
        // lasts just as long.
        car->SetHome(top);
        SendHome(car);
        co_await Wait(car->homeSeconds);
        // Which of these shows depends on the way the player took, so all three are hidden.
        for (Node& old : Pieces{cloth, hood, draped}) old.Hide();
        veil->Show();
        Say(mayor, "And now, the big moment!");
        Teach(mayor, "tap", "Don't peep! Pull!");
    }

    Routine Unveil() {
        Play("swish");
        smoke->Hide();
        veil->MoveBy({-60, -200}, 0.5f);
        // Sliding and fading both take half a second, so waiting for the one covers the other.
        co_await veil->FadeOut(0.5f);
        Play("wow");
        Say(crowd[1], "Ooooooh!");
        mayor->SetFace("loudly-crying-face");
        driver->SetFace("star-struck");
        co_await Wait(1.4f);
        Play("music");
        for (Node& player : bandsmen) player.StartPlaying("bob", 14, 0.4f);
        co_await warden->MoveTo({-40, -260}, 0.6f);
        ticket->PopIn();
        Say(warden, "It's still 40 coins.");
        for (Node& guest : crowd) guest.MoveBy({-40, 30}, 0.6f);
    }
};
LEVEL(Level685);
