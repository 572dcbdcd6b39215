/*
 * Takes the key through three states: with its old teeth, toothless, and with the beaver as its
 * bit. The first try in the lock runs LoseTeeth, which sets toothless; only then does Mount let
 * the beaver on, hide it and show bit. From there on Try finds bit shown and wins with Turn, while
 * a toothless key without the bit is refused.
 */
#include "game/levels/framework/Level.h"

// A key without teeth needs new ones, and the beaver has got the best.
class Level756 : public LevelBase {
    PIECE(Node, key, lock, beaver, bit, door);
    PIECES(Node, teeth, 3);
    PIECES(Node, floor, 3);
    PIECE(Person, sheriff);
    bool toothless = false;

    void Start() override {
        WhenBrought(key, lock, [this] { Try(); });
        WhenBrought(beaver, key, [this] { Mount(); });
        WhenBrought(beaver, lock, [this] { Refuse(beaver, beaver, "Hee hee! I need a handle!"); });
    }

    void Try() {
        if (bit->IsShown()) Win(Turn());
        else if (!toothless) LoseTeeth();
        else Refuse(key, sheriff, "It turns, but it doesn't bite.");
    }

    Routine LoseTeeth() {
        // Set before the first co_await, so another Try during the animation gets the refusal and
        // can't drop the teeth twice.
        toothless = true;
        Lock hands(key, beaver);
        key->LetGo();
        Play("crack");
        co_await key->TurnTo(12, 0.2f);
        for (int i = 0; i < teeth.size(); i++) {
            teeth[i].SetParent(GetNode());
            teeth[i].MoveTo(floor[i], 0.5f, Ease::InQuad);
            teeth[i].TurnBy(130, 0.5f);
            WhenTapped(teeth[i], [this] { Say(sheriff, "Leave it for the tooth fairy. I need stronger ones!"); });
        }
        key->TurnTo(0, 0.2f);
        co_await key->GoHome();
        Say(sheriff, "Just like mine!");
    }

    void Mount() {
        if (!toothless) {
            for (Node& tooth : teeth) tooth.Shake(6, 1);
            return Refuse(beaver, beaver, "I'd love to! But its old teeth are still in. Just about.");
        }
        Play("snap");
        beaver->Hide();
        bit->PopIn();
        key->GoHome();
        Say(sheriff, "What a bite!");
    }

    Routine Turn() {
        key->MoveTo(lock->PlaceIn(GetNode()) - Vec2{150, 0}, 0.2f);
        co_await Wait(0.4f);
        Play("zip");
        // Scaling the height to -1 mirrors the key top to bottom, which looks like half a turn in
        // the lock.
        co_await key->ScaleTo({1, -1}, 0.5f);
        Play("switch");
        co_await Wait(0.3f);
        key->GoHome();
        Play("door");
        door->MoveBy({260, 0}, 0.8f);
        sheriff->SetPose("cheer");
        sheriff->SetFace("beaming-face-with-smiling-eyes");
        Say(sheriff, "Click! Free at last!");
    }
};
LEVEL(Level756);
