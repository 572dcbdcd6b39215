#include "game/levels/framework/Level.h"

// Half an 8 is a 3. Her bow goes through everything, and then the other half can be taken off the board.
class Level680 : public LevelBase {
    PIECE(Node, bow, left, right, eight, board, drum);
    PIECE(Person, man, woman);

    void Start() override {
        for (Node& half : Pieces{left, right}) SetDraggable(half, false);
        WhenBrought(bow, eight, [this] { Saw(); });
        WhenApart(left, board, [this] { Win(Pack()); });
    }

    // From top to bottom, however she holds it: from side to side it would be a 0.
    Routine Saw() {
        Lock lock(left, right);
        bow->LetGo();
        SetDraggable(bow, false);
        bow->TurnTo(90, 0.2f);
        co_await bow->MoveTo(eight, 0.2f);
        Play("saw");
        for (float way : {70, -140, 140, -70}) co_await bow->MoveBy({0, way}, 0.25f);
        Play("crack");
        left->MoveBy({-10, 0}, 0.3f);
        right->MoveBy({10, 0}, 0.3f);
        for (Node& half : Pieces{left, right}) SetDraggable(half, true);
        bow->TurnTo(0, 0.3f);
        co_await bow->GoHome();
    }

    Routine Pack() {
        left->TurnBy(40, 0.6f);
        co_await left->MoveYTo(-400, 0.6f, Ease::InQuad);
        man->SetFace("astonished-face");
        Say(man, "Until ... 3?");
        co_await Wait(1.8f);
        Play("zip");
        drum->Vanish();
        woman->SetFace("relieved-face");
        woman->SetPose("cheer");
        Say(woman, "Not a sound. Bliss!");
    }
};
LEVEL(Level680);
