/*
 * Drive moves the sledge towards the village while Step keeps comparing the load with the nose. If
 * he can smell when the load is near, Gulp ends the ride; if the load gets past, Miss wins. A held
 * snout or a blanket over the nose stops the smell, and Hurry drives off by itself once either has
 * been kept up for 0.7 seconds.
 */
#include "game/levels/framework/Level.h"

// He does it all asleep, by the smell. Whoever holds his nose makes him breathe through his mouth.
class Level51 : public LevelBase {
    PIECE(Node, sledge, load, blanket, bear, snout, nose, mouth, tear, village);
    PIECE(Person, girl);
    static constexpr Speed speed{170};
    static constexpr float reach = 110;
    Sound driving;

    void Start() override {
        WhenTapped(sledge, [this] { Drive(); });
        WhenHeld(snout, 0.7f, [this] { Hurry(); });
        WhenStays(blanket, snout, 0.7f, [this] { if (blanket->IsHeld()) Hurry(); });
        WhenDropped(blanket, [this] {
            // The snout is asked first, so a blanket that touches both is snored off and doesn't
            // cover the load.
            if (blanket->Meets(snout)) SnoreOff();
            else if (blanket->Meets(sledge)) Cover();
        });
    }

    void Step() override {
        if (IsOver()) return;
        bool smells = !snout->IsHeld() && !blanket->Meets(nose);
        mouth->SetShown(!smells);
        float past = load->Place().x - nose->Place().x;
        // The danger zone reaches from 110 before the nose to 110 behind it, and smelling at any
        // moment inside it is enough for Gulp.
        if (past > reach) Win(Miss());
        else if (past > -reach && smells) Res(Gulp());
    }

    void Hurry() {
        Say(girl, "Got his nose? Off we go! Keep hold of it!");
        Drive();
    }

    void Drive() {
        // The old loop is stopped first, because the next line overwrites the handle that could
        // stop it.
        driving.Stop();
        driving = Loop("slide");
        sledge->MoveTo({village->position.x, sledge->position.y}, speed).Then([this] { driving.Stop(); });
    }

    void Cover() {
        Play("swish");
        Say(girl, "Now he can't see them!");
        blanket->SetParent(load);
        blanket->SeatOn(load);
    }

    void SnoreOff() {
        Play("snore");
        SendHome(blanket);
    }

    Routine Gulp() {
        driving.Stop();
        sledge->KillTweens();
        nose->Punch(0.3f);
        Say(bear, "Sniff!");
        co_await Wait(0.8f);
        mouth->Show();
        load->ScaleTo(0.3f, 0.4f);
        co_await load->MoveTo(mouth, 0.4f);
        Play("swallow");
        load->Hide();
        mouth->Hide();
        girl->SetFace("crying-face");
    }

    Routine Miss() {
        Drive();
        girl->SetFace("grinning-face-with-smiling-eyes");
        co_await Wait(1.2f);
        mouth->Hide();
        Say(bear, "Sniff ...?");
        co_await Wait(0.8f);
        tear->Show();
        co_await tear->MoveBy({0, -110}, 1.2f, Ease::InQuad);
    }
};
LEVEL(Level51);
