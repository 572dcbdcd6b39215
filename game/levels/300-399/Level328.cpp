#include "game/levels/framework/Level.h"

// The dog has slept in the coal, on both sides: that makes him a cow for somebody with such glasses.
class Level328 : public LevelBase {
    PIECES(Node, sides, 2);
    PIECES(Node, dogs, 2);
    PIECES(Node, patches, 2);
    PIECES(Node, stools, 2);
    PIECES(Person, farmers, 2);
    PIECE(Node, cloth, hat);
    static constexpr float stroke = 0.15f;       // seconds: a finger wipes it off in one

    void Start() override {
        WhenBrought(cloth, patches[0], [this] { HideBehind(); });
        WhenBrought(cloth, patches[1], [this] { Win(Recognise()); });
        WhenRubbed(patches[0], stroke, [this] { HideBehind(); });
        WhenRubbed(patches[1], stroke, [this] { Win(Recognise()); });
        WhenSwiped(dogs[0], [this] { hat->IsShown() ? TurnRound() : Say(farmers[0], "Stand still, Daisy!"); });
        WhenTapped(Pieces{dogs[0], hat}, [this] { if (hat->IsShown()) TurnRound(); });
    }

    // He sits down on the other side.
    void HideBehind() {
        Play("brush");
        patches[0].Vanish();
        farmers[0].Hide();
        stools[0].Hide();
        hat->PopIn();
        Say(hat, "Stand still, Daisy!");
    }

    void TurnRound() {
        Play("swish");
        hat->Hide();
        sides[0].ReplaceWith(sides[1]);
    }

    Routine Recognise() {
        Play("brush");
        patches[1].Vanish();
        farmers[1].SetFace("astonished-face");
        Say(farmers[1], "You're no cow!");
        co_await Wait(1);
        farmers[1].SetPose("cheer");
        Play("dog");
        dogs[1].JumpTo(dogs[1].position, 80, 0.6f);
    }
};
LEVEL(Level328);
