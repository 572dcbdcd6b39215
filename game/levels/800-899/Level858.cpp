/*
 * Five things have to leave the top of the television, either dragged off singly or all thrown
 * down together by turning or shaking the phone. Both ways go through Fall, which counts them and
 * starts Watch at the fifth. Tapping the television just blanks the film for a moment.
 */
#include "game/levels/framework/Level.h"

// Nothing ON television: he means the five things that stand on it.
class Level858 : public LevelBase {
    PIECES(Node, things, 5);
    PIECE(Node, television, film, lap, newspaper);
    PIECE(Person, man);
    static constexpr float top = 140;            // what is let go below hangs in front of the screen, and falls
    int gone = 0;

    void Start() override {
        WhenDropped(things, [&, this](Node& thing) {
            // A thing stays up if it touches the television and is at 140 or higher; at 100 it
            // falls even while touching.
            if (!thing.Meets(television) || thing.position.y < top) Fall(thing);
        });
        for (auto side : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight}) WhenTurned(side, [this] { Slide(); });
        WhenShaken([this] { Slide(); });
        WhenTapped(television, [this] { Flicker(); });
    }

    void Fall(Node& thing) {
        thing.SetTouchable(false);
        Play(&thing == &things[4] ? "cat" : "plop");
        // The landing height varies between -460 and -400, so they don't end up in a straight row.
        thing.MoveYTo(-430 + Random(-30.0f, 30.0f), 0.4f, Ease::InQuad);
        if (++gone == things.size()) Win(Watch());
    }

    void Slide() {
        for (Node& thing : things)
            if (thing.Meets(television)) Fall(thing);
    }

    Routine Flicker() {
        Lock hands(television);
        Play("switch");
        film->Hide();
        Say(man, "No, there's still something on.");
        co_await Wait(1.5f);
        film->Show();
    }

    Routine Watch() {
        Say(man, "Nothing on! What did I tell you?");
        man->SetFace("beaming-face-with-smiling-eyes");
        newspaper->Vanish();
        co_await Wait(1.5f);
        Play("purr");
        co_await things[4].MoveTo(lap, 0.6f);
    }
};
LEVEL(Level858);
