/*
 * Turning the pharaoh to the left reveals the key and wins, whether by swiping him that way or by
 * pressing the key itself. Both lead to Unlock. Other swipes and taps on him end in Look, and vase
 * and chest are false trails.
 */
#include "game/levels/framework/Level.h"

// The key is in the hand behind his back, and he can only look to the right.
class Level790 : public LevelBase {
    PIECE(Node, pharaoh, key, hole, door, vase, shards, chest, open);

    void Start() override {
        WhenPressed(key, [this] { Win(Unlock()); });
        WhenSwiped(pharaoh, "left", [this] { Win(Unlock()); });
        for (const char* way : {"right", "up", "down"}) WhenSwiped(pharaoh, way, [this] { Look(); });
        WhenTapped(pharaoh, [this] { Look(); });
        WhenTapped(vase, [this] {
            Play("glass");
            vase->ReplaceWith(shards);
            Say(pharaoh, "More sand! Just what we needed.");
        });
        WhenTapped(chest, [this] {
            Play("door");
            chest->ReplaceWith(open);
            Say(pharaoh, "200 spoons. And no key.");
        });
    }

    void Look() {
        // Even a swipe up or down moves him to the right, which hints at the side he leaves out.
        pharaoh->Nudge({24, 0});
        Say(pharaoh, "I've looked everywhere! On the right.");
    }

    Routine Unlock() {
        Play("wow");
        Say(pharaoh, "Oh! There's a left, too?");
        co_await pharaoh->ScaleTo({-1, 1}, 0.4f);
        co_await Wait(1);
        // The key leaves its old parent, so turning and shrinking him later doesn't drag it along.
        key->SetParent(GetNode());
        co_await key->MoveTo(hole, 0.6f);
        Play("snap");
        key->TurnBy(90, 0.3f);
        co_await Wait(0.5f);
        Play("door");
        key->Hide();
        hole->Hide();
        door->ColourTo("#3a2a30", 0.3f);
        co_await pharaoh->ScaleTo({1, 1}, 0.3f);
        // Shrinking takes as long as the walk, which makes him seem to go off into the distance.
        pharaoh->ScaleTo(0.3f, 1.2f);
        co_await pharaoh->MoveTo(door, 1.2f);
        pharaoh->Hide();
    }
};
LEVEL(Level790);
