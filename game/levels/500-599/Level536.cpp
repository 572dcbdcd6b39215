#include "game/levels/framework/Level.h"

// Antlers fall off every year. A shake helps them along, and without them there is nothing to fight with.
class Level536 : public LevelBase {
    PIECE(Node, grass);
    PIECES(Node, deer, 2);
    PIECES(Node, antlers, 10);
    int fallen = 0;
    bool resting = false;

    void Start() override {
        WhenShaken([this] { if (!resting) ShakeOff(); });
    }

    Routine ShakeOff() {
        Play("crack");
        resting = true;
        for (int i = 0; i < 5; i++) Drop(antlers[fallen++]);
        if (fallen == antlers.size()) MakePeace();
        co_await Wait(2.5f);
        resting = false;
    }

    void Drop(Node& antler) {
        antler.SetParent(grass);
        antler.MoveTo({antler.position.x + Random(-50.f, 50.f), Random(-50.f, 50.f)}, 0.5f, Ease::InQuad);
        antler.TurnBy(Random(-150.f, 150.f), 0.5f);
    }

    void MakePeace() {
        Win(1.5f);
        for (Node& one : deer) {
            one.StopPlaying();
            one.TurnTo(0, 0.4f);
            one.MoveBy({one.position.x < 0 ? -30.f : 30.f, 0}, 0.4f);
        }
    }
};
LEVEL(Level536);
