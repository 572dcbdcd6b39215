/*
 * The glass goes either by one shake or by five knocks, and a knock is a tap on the hammer or a
 * turn of the device to either landscape side. Both ways meet in Break, and the button then wins
 * with Brew.
 */
#include "game/levels/framework/Level.h"

// The hammer hangs behind the glass, so it has to strike from there.
class Level43 : public LevelBase {
    PIECE(Node, glass, crack, splinters, hammer, button, lamp, coffee);
    PIECE(Person, astronaut);
    static constexpr int hardKnocks = 5;
    int knocks = 0;

    void Start() override {
        WhenShaken([this] { Break(); });
        WhenTapped(hammer, [this] { Knock(); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { Knock(); });
        WhenTurned(Device::Pose::LandscapeRight, [this] { Knock(); });
        WhenTapped(button, [this] { Brew(); });
    }

    Routine Knock() {
        Lock lock(hammer);
        co_await hammer->TurnTo(-28, 0.15f);
        Play("knock");
        // Knocking goes on working after the glass is gone, but must not bring the crack back.
        crack->SetShown(glass->IsShown());
        if (++knocks == hardKnocks) Break();
        co_await hammer->TurnTo(0, 0.2f);
    }

    void Break() {
        // A shake may have broken the glass before the fifth knock, or come again later.
        if (!glass->IsShown()) return;
        Play("glass");
        glass->Hide();
        crack->Hide();
        splinters->FadeIn(0.2f);
        hammer->Shake(20);
        button->StopPlaying();
    }

    void Brew() {
        Win(2);
        Play("pour");
        lamp->Hide();
        coffee->FadeIn(0.3f);
        astronaut->SetFace("star-struck");
    }
};
LEVEL(Level43);
