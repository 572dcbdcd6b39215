/*
 * The countdown, the button and the baby run side by side and meet in three flags: ready at GO!,
 * started once the racer roars, quiet once the baby is on the lap. Press chooses between Stumble,
 * Creep and Roar by them, and Hush can still win while Roar is running.
 */
#include "game/levels/framework/Level.h"

// Nobody roars off with a sleeping baby on his knees.
class Level694 : public LevelBase {
    PIECE(Node, baby, pram, lap, racer, lane, pedals, button, line, sign);
    PIECE(Person, mother, driver, girl);
    PIECE(Label, count);
    static constexpr float race = 3, roar = 2;           // seconds to the finish
    bool ready = false, started = false, quiet = false;

    void Start() override {
        Count();
        WhenBrought(Pieces{baby, pram, mother}, Pieces{racer, lane}, [this] { Hush(); });
        WhenTapped(button, [this] { Press(); });
    }

    Routine Count() {
        for (std::string number : {"3", "2", "1", "GO!"}) {
            if (IsOver()) co_return;
            count->SetText(number);
            count->Punch(0.2f);
            Play("tick");
            ready = number == "GO!";
            co_await Wait(1);
        }
    }

    void Hush() {
        // Baby, pram and mother each lead here, but only the first arrival counts.
        if (std::exchange(quiet, true)) return;
        baby->SetParent(racer);
        baby->SeatOn(lap);
        // Stops a racer that is already under way, so the baby can still be brought during the 2
        // seconds of Roar.
        racer->KillTweens();
        driver->SetFace("fearful-face");
        // Before the start the baby only prepares the win: the button has to be pressed as well,
        // and not before GO!
        if (started) Win(Creep());
        else Say(driver, "Shhh! He's asleep!");
    }

    void Press() {
        Play("buttonClick");
        button->Punch(-0.1f);
        if (!ready) Res(Stumble());
        else if (quiet) Win(Creep());
        else Roar();
    }

    // A false start: the number for which she should have waited turns red.
    Routine Stumble() {
        sign->SetColour("#e0475b");
        sign->Punch(0.2f);
        Play("fall");
        girl->SetFace("face-with-spiral-eyes");
        Say(driver, "Ha! Not before GO!");
        co_await pedals->MoveBy({90, 0}, 0.4f);
        co_await pedals->TurnTo(-20, 0.3f);
    }

    Routine Roar() {
        started = true;
        // The lock lives as long as this routine, so that the button can't start a second race
        // meanwhile.
        Lock lock(button);
        Play("engine");
        Say(driver, "VROOOM!");
        pedals->MoveBy({120, 0}, roar, Ease::Linear);
        co_await racer->MoveXTo(line->position.x, roar, Ease::InQuad);
        // If Hush came during the drive, it has called Win itself and nobody wakes.
        if (!quiet) Res(Wake());
    }

    Routine Wake() {
        Play("babyCry");
        baby->SetMood("angry", 3);
        driver->SetFace("flushed-face", 3);
        mother->SetFace("loudly-crying-face", 3);
        Say(mother, "He'd only just dropped off!");
        co_await Wait(1);
    }

    Routine Creep() {
        Say(driver, "I daren't even breathe!");
        Repeat("mouse", 0.7f);
        co_await pedals->MoveXTo(line->position.x, race, Ease::Linear);
        StopSounds();
        Play("tada");
        girl->SetPose("cheer");
        girl->SetFace("star-struck");
    }
};
LEVEL(Level694);
