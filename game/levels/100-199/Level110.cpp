/*
 * Rubbing a headlamp brings out the genie and wins. Meanwhile Step shows on every frame, as smoke,
 * how far each lamp has got, and letting go too early calls Cool. The camel is a false trail: it
 * tows away the bumper and nothing else.
 */
#include "game/levels/framework/Hold.h"
#include "game/levels/framework/Level.h"

// In a desert you rub a lamp, and a car has two of them.
class Level110 : public LevelBase {
    PIECE(Node, car, bumper, camel, horizon, genie);
    PIECE(Person, man);
    PIECES(Node, lamps, 2);
    PIECES(Node, smoke, 2);
    Sound crying;

    void Start() override {
        // The handle is kept because Appear has to stop the crying, which would otherwise repeat
        // into the happy ending.
        crying = Repeat("cry", 3);
        LookAhead(camel);
        WhenRubbed(lamps, 2, [this] { Win(Appear()); });
        WhenReleased(lamps, [this](Node& lamp) { Cool(lamp); });
        WhenTapped(lamps, [this](Node& lamp) {
            Play("yawn");
            Say(lamp, "You don't knock on a lamp!");
        });
        WhenBrought(camel, car, [this] { Tow(); });
    }

    void Step() override {
        for (int i : {0, 1}) smoke[i].opacity = HeldShare(lamps[i]);
    }

    void Cool(Node& lamp) {
        // A share under 0.05 is hardly more than a touch, so it gets no hiss: 0.03 is passed over,
        // 0.4 is answered.
        if (HeldShare(lamp) < 0.05f) return;
        lamp.Get<Hold>()->Forget();
        Play("hiss");
        Say(man, "It's smoking! Keep going!");
    }

    Routine Appear() {
        crying.Stop();
        Play("magic");
        co_await genie->PopIn(0.5f);
        man->SetFace("star-struck");
        man->SetPose("cheer");
    }

    // It does pull, but the car stays.
    Routine Tow() {
        camel->SetTouchable(false);
        Play("crack");
        // Has to come before the walk: as a child of the camel, the bumper goes along to the
        // horizon and is hidden with it.
        bumper->SetParent(camel);
        man->SetFace("face-with-open-mouth", 2);
        co_await camel->MoveTo(horizon, 2);
        camel->Hide();
    }
};
LEVEL(Level110);
