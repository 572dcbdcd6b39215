/*
 * Bringing the flowers to the stage wins through Throw, while tapping the audience only brings
 * applause and a complaint. The aria repeats from the start and breaks off when the flowers have
 * landed.
 */
#include "game/levels/framework/Level.h"

// No star stays dead when there are flowers.
class Level301 : public LevelBase {
    PIECE(Node, flowers, stage, sofa, light);
    PIECE(Person, singer);
    PIECES(Person, audience, 3);
    Sound aria;

    void Start() override {
        aria = Repeat("sing", 4);
        WhenBrought(flowers, stage, [this] { Win(Throw()); });
        WhenTapped(audience, [this] { Clap(); });
    }

    void Clap() {
        Play("clap");
        Say(singer, "Is that all?");
    }

    Routine Throw() {
        Play("swish");
        // One full turn in the same half second as the flight, so the flowers land the right way
        // up.
        flowers->TurnBy(360, 0.5f);
        co_await flowers->MoveTo(singer->position + Vec2{120, 60}, 0.5f);
        aria.Stop();
        Play("clap");
        light->Show();
        singer->SetPose("cheer");
        singer->SetFace("face-blowing-a-kiss");
        singer->MoveTo(sofa->position + Vec2{0, 90}, 0.2f);
        co_await Wait(1);
        Play("steps");
        audience[0].MoveBy({-500, 0}, 1.5f, Ease::InQuad);
    }
};
LEVEL(Level301);
