/*
 * Parting the bone from the dog wins and starts Bark, in which the windows light up one by one and
 * the thief flees to the lamp.
 */
#include "game/levels/framework/Level.h"

// The dog doesn't mind who takes the car. It minds who takes its bone.
class Level692 : public LevelBase {
    PIECE(Node, dog, bone, lamp, wheel, woman);
    PIECE(Person, thief);
    PIECES(Node, lit, 2);

    void Start() override {
        // Dragging the dog away parts them as well, so it doesn't count while the dog is held.
        WhenApart(bone, dog, [this] { if (!dog->IsHeld()) Win(Bark()); });
    }

    Routine Bark() {
        Play("dog");
        dog->SetMood("angry");
        dog->Shake(16, 2);
        Say(dog, "WOOF! WOOF! WOOF!");
        for (Node& window : lit) {
            co_await Wait(0.3f);
            Play("switch");
            window.Show();
        }
        thief->SetFace("face-screaming-in-fear");
        thief->SetPose("hang");
        wheel->MoveBy({60, -80}, 0.4f);
        Play("jump");
        // Y grows upwards, so he ends up hanging 190 below the lamp's own position.
        co_await thief->MoveTo(lamp->position - Vec2{0, 190}, 0.8f);
        Play("dog");
    }
};
LEVEL(Level692);
