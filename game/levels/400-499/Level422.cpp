/*
 * Start watches the picture's angle and wins as soon as it rises above -5, while taps and swipes
 * just shake the picture and give a hint. Twitch runs beside this and winks the man's face at
 * random intervals.
 */
#include "game/levels/framework/Level.h"

// It's nothing in his eye, it's something in front of it: the picture hangs crooked.
class Level422 : public LevelBase {
    PIECE(Node, picture);
    PIECE(Person, man, doctor);
    static constexpr float nearlyStraight = -5;

    void Start() override {
        WhenTapped(picture, [this] { Swing(); });
        WhenSwiped(picture, [this] { Swing(); });
        When([this] { return picture->angle > nearlyStraight; }, [this] { Win(Relax()); });
        Twitch();
    }

    void Swing() {
        Play("slide");
        picture->Shake(8);
        Say(man, "Oh! It nearly stopped just then!");
    }

    Routine Twitch() {
        // The loop ends with the level, so that no new wink disturbs the faces Relax puts on.
        while (!IsOver()) {
            man->SetFace("winking-face", 0.15f);
            co_await Wait(Random(0.35f, 0.8f));
        }
    }

    Routine Relax() {
        picture->TurnTo(0, 0.2f);
        Play("snap");
        man->SetFace("relieved-face");
        Say(man, "Aaaah ...");
        co_await Wait(1.3f);
        Play("snore");
        man->SetFace("sleeping-face");
        doctor->SetFace("smirking-face");
    }
};
LEVEL(Level422);
