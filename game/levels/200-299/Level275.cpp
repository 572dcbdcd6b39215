/*
 * Moves three nets with three cords, each of which pulls a different set. The way through is the
 * middle one twice and then the right one: the first pull lets the mosquito in to the uncle, the
 * second shuts her in, and the third frees the boy. isUp and isFeeding hold the state, and a wrong
 * pull ends in Bite().
 */
#include "game/levels/framework/Level.h"

// The mosquito is lured on to the uncle and shut in with him, then the boy can go.
class Level275 : public LevelBase {
    PIECES(Node, nets, 3);                                   // of the boy, of nobody, of his uncle
    PIECE(Node, left, middle, right, mosquito, belly, fridge);
    PIECE(Person, boy);
    VALUE(std::string, pudding, shutIn);
    static constexpr float lift = 200;
    bool isUp[3] = {}, isFeeding = false;

    void Start() override {
        WhenTapped(left, [this] {
            Pull({0, 1, 2});
            Res(Bite());
        });
        WhenTapped(middle, [this] {
            Pull({2});
            Lure();
        });
        WhenTapped(right, [this] {
            Pull({0, 1});
            // This cord doesn't move net 2, so its flag is still as the other cords left it. After
            // middle, middle, right the flags are up, up, down, and he can go.
            isFeeding && !isUp[2] ? Win(Sneak()) : Res(Bite());
        });
    }

    // A net falls slower than a mosquito flies.
    void Pull(const std::vector<int>& moved) {
        Play("slide");
        for (int net : moved) {
            // The flag changes at once while the net takes half a second, so decisions go by the
            // flag and not by the picture.
            isUp[net] = !isUp[net];
            // Measured from its home, so that repeated pulls don't add up.
            float y = nets[net].Home().y;
            isUp[net] ? nets[net].MoveYTo(y + lift, 0.5f) : nets[net].MoveYTo(y, 0.5f, Ease::InQuad);
        }
    }

    Routine Lure() {
        // Holds for the whole flight. isFeeding is set at the end of it, and a cord pulled earlier
        // would be judged by the old value.
        Lock lock(GetNode());
        // She flies there once. Later pulls just open or close the net over her.
        if (!isFeeding) {
            Play("bee");
            co_await mosquito->MoveTo(belly, 2, Ease::Linear);
            isFeeding = true;
            mosquito->ScaleTo(1.5f, 2);
        }
        Say(boy, isUp[2] ? pudding : shutIn);
        co_await Wait(0.5f);
    }

    Routine Bite() {
        Play("bee");
        co_await mosquito->MoveTo(boy, 1, Ease::Linear);
        boy->SetFace("loudly-crying-face");
        Say(boy, isFeeding ? "Ouch! She likes me better than him!" : "Ouch! She was still hungry!");
    }

    Routine Sneak() {
        Play("steps");
        boy->SetPose("walk");
        boy->SetFace("face-savoring-food");
        boy->ToFront();
        co_await boy->MoveTo(fridge, 2, Ease::Linear);
        Play("eat");
    }
};
LEVEL(Level275);
