/*
 * Both trees have to be back on the lawn before the puppy can dig at the spot and win. They are
 * planted one at a time, or all at once by DropAll when the photo is brought to the lawn or the
 * device is shaken. Both ways go through Plant, which counts `missing` down; Search reads it to
 * choose between Dig and sending the puppy home. Until then Shed keeps dropping a leaf as a hint.
 */
#include "game/levels/framework/Level.h"

// What has gone from the garden still stands in the old photo, and a leaf that drops out of it shows the way.
class Level1058 : public LevelBase {
    PIECES(Node, trees, 2);
    PIECES(Node, stumps, 2);
    PIECES(Node, clods, 3);
    PIECE(Node, stone, dent, photo, lawn, spot, cross, puppy, oldDog, bone, leaf, ground);
    static constexpr float larger = 1.7f;
    int missing = 2;                     // trees: the stone only helps to find the way

    void Start() override {
        WhenBrought(trees, stumps, [&, this](Node& tree, Node& stump) { if (stump.IsShown()) Plant(tree, stump); });
        WhenBrought(stone, dent, [this] { Plant(stone, dent); });
        WhenBrought(photo, lawn, [this] { DropAll(); });
        WhenShaken([this] { DropAll(); });
        WhenBrought(puppy, spot, [this] { Search(); });
        WhenTapped(spot, [this] { Beg(); });
        Shed();
    }

    // Whoever finds the place himself still needs paws.
    void Beg() {
        Play("scratch");
        Say(oldDog, "That's the spot! But fingers are too soft.");
        puppy->Nudge({0, 40});
        Say(puppy, "Yip! Me! Let me!");
    }

    Routine Shed() {
        // The wait stands in the loop's last part, so it comes after each leaf. `missing` is
        // tested only between leaves: one that is already falling finishes.
        for (; missing > 0; co_await Wait(4)) {
            leaf->GoHome();
            co_await leaf->FadeIn(0.5f);
            co_await leaf->MoveTo(ground, 2.5f, Ease::InOutSine);
            co_await leaf->FadeOut(1);
        }
    }

    void Plant(Node& piece, Node& place) {
        Play("snap");
        place.Hide();
        // The lawn as parent also marks a tree as planted, which DropAll relies on.
        piece.SetParent(lawn);
        piece.SeatOn(place);
        piece.ScaleTo(larger, 0.3f);
        // The stone returns before the decrement and so doesn't count. The first tree takes
        // missing from 2 to 1 and returns too, and the second takes it to 0 and uncovers the
        // cross.
        if (&piece == &stone.Get() || --missing > 0) return;
        cross->PopIn();
        Say(oldDog, "That's how it was! But my old paws ...");
    }

    void DropAll() {
        SendHome(photo);
        // Plant changes the tree's parent and hides the stump, so the test fails for both from
        // then on. If trees[0] already stands on stumps[1], trees[1] gets stumps[0].
        for (Node& tree : trees)
            for (Node& stump : stumps)
                if (tree.Parent() != &lawn.Get() && stump.IsShown()) Plant(tree, stump);
        if (dent->IsShown()) Plant(stone, dent);
    }

    void Search() {
        if (missing == 0) return Win(Dig());
        Play("dog");
        Say(puppy, "Yip? Where are my trees?");
        SendHome(puppy);
    }

    Routine Dig() {
        puppy->SetParent(lawn);
        puppy->ScaleTo(larger, 0.3f);
        co_await puppy->MoveTo(spot, 0.3f);
        for (Node& clod : clods) {
            Play("scratch");
            clod.PopIn(0.1f);
            // Scaling the position throws each clod outwards from its parent's origin: from (50,
            // 20) to (80, 32).
            co_await clod.JumpTo(clod.position * 1.6f, 90, 0.4f);
        }
        Play("tada");
        cross->Hide();
        bone->PopIn();
        puppy->MoveBy({-170, 20}, 0.5f);
        oldDog->MoveTo(bone->Place() + Vec2{190, 40}, 0.5f);
        co_await Wait(0.5f);
        Play("dog");
        oldDog->SetMood("in love");
    }
};
LEVEL(Level1058);
