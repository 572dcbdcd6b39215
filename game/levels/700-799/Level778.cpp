#include "game/levels/framework/Level.h"

// No pigeon sits still for a two-year-old, and from the middle it's the same way to all four letter boxes.
class Level778 : public LevelBase {
    PIECE(Node, postman, around, middle);
    PIECE(Person, man, girl);
    PIECES(Node, pigeons, 4);
    PIECES(Node, boxes, 4);
    static constexpr float nearMiddle = 90;

    void Start() override {
        WhenBrought(girl, around, [this] {
            if (Distance(postman->Place(), middle->Place()) < nearMiddle) Win(Deliver());
            else Res(Stray());
        });
    }

    void Frighten() {
        Play("bird");
        Say(girl, "BIRDIIIE!");
        girl->SetFace("grinning-face-with-big-eyes");
        man->SetFace("astonished-face");
        for (Node& pigeon : pigeons) pigeon.SetParent(GetNode());
    }

    Routine Deliver() {
        co_await postman->MoveTo(middle, 0.2f);
        Frighten();
        for (int i = 0; i < pigeons.size(); i++) pigeons[i].MoveTo(boxes[i], 1);
        co_await Wait(1);
        for (int i = 0; i < pigeons.size(); i++) {
            Play("clap");
            pigeons[i].Vanish();
            boxes[i].Punch(0.25f);
            co_await Wait(0.25f);
        }
        Say(girl, "All gone!");
    }

    // As far as from the middle, and in the same four directions. Only one finds the box beside him.
    Routine Stray() {
        Frighten();
        int nearest = 0;
        auto away = [this](int box) { return Distance(boxes[box].Place(), postman->Place()); };
        for (int i = 1; i < boxes.size(); i++)
            if (away(i) < away(nearest)) nearest = i;
        for (int i = 0; i < pigeons.size(); i++) {
            if (i == nearest) pigeons[i].MoveTo(boxes[i], 1);
            else pigeons[i].MoveBy((boxes[i].Place() - middle->Place()) * 1.6f, 1.6f);
        }
        co_await Wait(1);
        Play("clap");
        boxes[nearest].Punch(0.25f);
        co_await Wait(0.8f);
        man->SetFace("weary-face");
        Say(man, "From HERE only one finds its box. The rest find the duck pond!");
    }
};
LEVEL(Level778);
