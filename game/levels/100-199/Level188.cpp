/*
 * Tapping the groom, or bringing the bride roses or handkerchief, just leads to another prickly
 * kiss. The moustache itself has to be dragged off his face: it wakes up on the way and wins
 * beyond the edge. Free then lets it walk away and gives the groom a kiss without an "Ouch!".
 */
#include "game/levels/framework/Level.h"

// It isn't his kiss that hurts. His moustache is a hedgehog.
class Level188 : public LevelBase {
    PIECE(Node, moustache, roses, handkerchief, dots);
    PIECE(Person, groom, bride);
    PICTURE(awake);
    static constexpr float wakes = 50;           // that far from his face
    static constexpr Vec2 edge = {325, 640};     // of the picture, where the hedgehog touches it

    void Start() override {
        WhenTapped(groom, [this] { Kiss(); });
        WhenBrought(roses, bride, [this] { Kiss(); });
        WhenBrought(handkerchief, bride, [this] { Kiss(); });
        When([this] { return moustache->FromHome() >= wakes; }, [this] {
            Play("yawn");
            moustache->SetPicture(awake);
        });
        // One axis is enough: x = -330 counts at any height, and so does y = 650 at any x.
        When([this] { return std::abs(moustache->position.x) > edge.x || std::abs(moustache->position.y) > edge.y; },
            [this] { Win(Free()); });
    }

    void Kiss() {
        Play("kiss");
        groom->Nudge({90, 0}, 0.6f);
        Say(bride, "Ouch!");
    }

    Routine Free() {
        // Either 1 or -1, even for x = 0. Dragged out at x = -330, it jumps to -270 and then walks
        // off to -600, so it stays on its own side.
        const float side = std::copysign(1.f, moustache->position.x);
        co_await moustache->JumpTo({270 * side, -360}, 60, 0.5f);
        Say(moustache, "What? Spring already?");
        co_await Wait(1.8f);
        // Not awaited, so the kiss comes while it is still walking.
        moustache->MoveXTo(600 * side, 2.5f, Ease::InQuad);
        Play("kiss");
        groom->Nudge({90, 0}, 0.6f);
        dots->Hide();
        bride->SetFace("smiling-face-with-hearts");
        co_await Wait(0.8f);
        Say(bride, "And the other cheek?");
    }
};
LEVEL(Level188);
