/*
 * Calls a pair of trousers by phone, in two rings. The phone shows one page at a time, time, call
 * and heart, and the taps turn from each to the next. The first tap on the heart runs Slide, which
 * notes hasRung, and the second runs Drop and wins.
 */
#include "game/levels/framework/Level.h"

// His mobile is in their pocket: when it rings, they do come.
class Level873 : public LevelBase {
    PIECE(Node, trousers, phone, receiver, time, call, heart);
    PIECE(Person, man, tailor);
    bool hasRung = false;

    void Start() override {
        WhenTapped(trousers, [this] {
            Play("swish");
            trousers->Shake(12);
            Say(man, "Too high! They just waved a leg at me.");
        });
        for (auto* part : {&phone, &receiver}) WhenTapped(*part, [this] { SwitchOn(); });
        WhenBrought(receiver, Pieces{man, trousers}, [this] {
            SwitchOn();
            Say(man, "Now, who do I want to come?");
        });
        WhenTapped(call, [this] { Turn(call, heart); });
        WhenTapped(heart, [this] {
            // The phone is back at the time before either ring starts, and Slide counts on this
            // when it turns from time to call.
            heart->ReplaceWith(time);
            if (hasRung) Win(Drop());
            else Slide();
        });
    }

    // Only the time page gives way, so touching the phone again doesn't disturb a call page or a
    // heart that's already up.
    void SwitchOn() { if (time->IsShown()) Turn(time, call); }

    void Turn(Node& page, Node& next) {
        Play("buttonClick");
        page.ReplaceWith(next);
    }

    Routine Ring(float x) {
        Play("phone");
        Say(trousers, "Bzzzzz!");
        trousers->Shake(14, 1);
        co_await trousers->MoveXTo(x, 1, Ease::InOutSine);
    }

    Routine Slide() {
        hasRung = true;
        // Keeps the phone from being switched on during the ring, as the turn below needs the time
        // page still there.
        Lock lock(phone, receiver);
        co_await Ring(-90);
        Say(man, "They're coming! Ring again!");
        // Goes straight to the call page, which spares the player the tap that wakes the phone.
        Turn(time, call);
    }

    Routine Drop() {
        co_await Ring(70);
        Play("fall");
        trousers->TurnTo(-12, 0.4f);
        co_await trousers->MoveTo({125, 20}, 0.4f, Ease::InQuad);
        Play("plop");
        tailor->SetFace("angry-face");
        man->SetFace("grinning-face");
        Say(tailor, "Who's calling? And who's going to iron these?");
    }
};
LEVEL(Level873);
