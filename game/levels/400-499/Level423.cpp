#include "game/levels/framework/Level.h"

// The hat is right and the sabre is right. Only his eyebrow and his smile are far too friendly.
class Level423 : public LevelBase {
    PIECE(Node, eyebrow, mouth, boat);
    PIECE(Person, head, man);
    static constexpr float grim = -5, sad = 5;

    void Start() override {
        When([this] { return eyebrow->angle < grim; }, [this] { Win(Frighten()); });
        WhenSwiped(mouth, "down", [this] { Win(Frighten()); });
        WhenPressed(eyebrow, [this] { Play("slide"); });
        WhenReleased(eyebrow, [this] { if (eyebrow->angle > sad) Say(man, "You poor thing! Have half my sandwich.");
            else Say(head, "My friendliest eyebrow! It's a bit loose."); });
    }

    Routine Frighten() {
        Play("thunder");
        eyebrow->TurnTo(-20, 0.1f);
        head->SetFace("slightly-frowning-face");
        man->SetFace("face-screaming-in-fear");
        co_await Wait(0.5f);
        Play("splash");
        boat->MoveBy({1500, 0}, 1, Ease::InSine);
    }
};
LEVEL(Level423);
