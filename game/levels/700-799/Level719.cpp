/*
 * The pouch gives up a rubber, and Step watches for it to touch the ghost. Each touch starts one
 * Rub, which fades one part, and after the last part Haunt wins. The sponge only makes the ghost
 * brighter and doesn't help.
 */
#include "game/levels/framework/Level.h"

// The girl who draws has a rubber. What it did to the knight's legs it does to the whole ghost.
class Level719 : public LevelBase {
    PIECE(Node, ghost, pouch, bulge, sponge, rubber);
    PIECES(Node, parts, 3);
    PIECE(Person, girl);
    PIECES(Person, children, 2);
    bool rubbing = false, clean = false;
    int gone = 0;

    void Start() override {
        WhenTapped(pouch, [this] { DropRubber(); });
        WhenSwiped(pouch, [this] { DropRubber(); });
        WhenBrought(sponge, ghost, [this] { Wash(); });
    }

    void Step() override {
        // It doesn't matter which of the two is carried to the other.
        bool held = rubber->IsHeld() || ghost->IsHeld();
        // rubbing allows one Rub at a time, and the check on gone keeps parts from being read past
        // its end.
        if (held && !rubbing && gone < parts.size() && rubber->Meets(ghost)) Rub();
    }

    Routine DropRubber() {
        // The bulge shows that the rubber is still inside, so it drops out only once.
        if (!bulge->IsShown()) co_return Say(girl, "Now how do I rub things out?");
        bulge->Hide();
        Play("pop");
        // Where it's meant to land, noted before SetPlace moves it to the pouch.
        Vec2 floor = rubber->position;
        rubber->SetPlace(pouch->Place());
        rubber->Show();
        Lock lock(rubber);
        co_await rubber->JumpTo(floor, 100, 1);
    }

    void Wash() {
        Play("sparkle");
        SendHome(sponge);
        for (Person& child : children) {
            child.SetPose("cheer");
            if (clean) child.SetFace("smiling-face-with-sunglasses");
        }
        Say(ghost, clean ? "Now I'm dazzling them!" : "I'm not a blackboard! Now I'm even brighter.");
        // Set last, so the sunglasses come out only from the second wash on.
        clean = true;
    }

    Routine Rub() {
        rubbing = true;
        Play("brush");
        // gone isn't raised until the next line: the sizes are 0.8, 0.6 and 0.4.
        rubber->ScaleTo(1 - 0.2f * (gone + 1), 0.8f);
        co_await parts[gone++].FadeOut(0.8f);
        rubbing = false;
        if (gone == parts.size()) Win(Haunt());
    }

    Routine Haunt() {
        rubber->Vanish();
        children[0].scale.x = -1;
        for (Person& child : children) child.SetFace("thinking-face");
        co_await Wait(1.2f);
        Play("ghost");
        Say(ghost, "BOO!");
        for (Person& child : children) {
            child.SetPose("jump");
            child.SetFace("face-screaming-in-fear");
        }
    }
};
LEVEL(Level719);
