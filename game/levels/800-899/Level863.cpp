/*
 * Unveils a statue, with an ending that depends on whether a tree has been planted first. Plant
 * sets the planted flag that the swipe on cloth or rope reads to choose between Unveil and Ruin,
 * and both of these begin with DropCloth. Peep is a foretaste of Ruin that puts everything back
 * and leaves the flag alone.
 */
#include "game/levels/framework/Level.h"

// On the moon there's no tree for a dog, and a statue will do. Unless a gardener has brought one.
class Level863 : public LevelBase {
    PIECE(Node, cloth, rope, dog, tree, spot, foot);
    PIECE(Person, captain, gardener);
    bool planted = false;

    void Start() override {
        WhenTapped(gardener, [this] { Plant(); });
        WhenDropped(tree, [this] { Plant(); });
        WhenBrought(dog, Pieces{tree, gardener}, [this] { Plant(); });
        WhenBrought(dog, cloth, [this] { Peep(); });
        WhenSwiped(Pieces{cloth, rope}, [this] { planted ? Win(Unveil()) : Res(Ruin()); });
    }

    Routine Plant() {
        // Three events in Start lead here, so the flag is set before the first wait: a second one
        // finds it true and leaves. It also means that a swipe during the planting already wins.
        if (planted) co_return;
        planted = true;
        Play("plop");
        SetDraggable(dog, false);
        SetDraggable(tree, false);
        gardener->SetPose("wave");
        tree->ScaleTo(2.6f, 0.5f);
        co_await tree->MoveTo(spot, 0.5f);
        Play("dog");
        co_await dog->MoveTo(spot->position + Vec2{-60, 10}, 0.5f);
        tree->ToFront();
    }

    Routine Peep() {
        Lock lock(GetNode());
        Play("swish");
        // Not awaited, so the cloth moves while the dog is on his way.
        cloth->MoveBy({0, 70}, 0.3f);
        co_await dog->MoveTo(foot, 0.5f);
        dog->TurnTo(-18, 0.2f);
        captain->SetFace("astonished-face", 3);
        Say(captain, "Stop! Why is he lifting his leg?");
        co_await Wait(2);
        dog->TurnTo(0, 0.2f);
        dog->GoHome();
        co_await cloth->GoHome();
    }

    Routine DropCloth() {
        Play("swish");
        // Slides and fades over the same 0.55 seconds; only the fade is awaited, and callers go on
        // when both are due to end.
        cloth->MoveBy({420, -160}, 0.55f);
        co_await cloth->FadeOut(0.55f);
    }

    Routine Ruin() {
        co_await DropCloth();
        co_await dog->MoveTo(foot, 0.5f);
        dog->TurnTo(-18, 0.2f);
        Play("squirt");
        captain->SetFace("pouting-face");
        Say(captain, "My boots! My beautiful stone boots!");
    }

    Routine Unveil() {
        co_await DropCloth();
        Play("tada");
        captain->SetPose("cheer");
        captain->SetFace("grinning-face");
        co_await Wait(0.8f);
        Say(tree, "Aaaaaaaaah ...");
    }
};
LEVEL(Level863);
