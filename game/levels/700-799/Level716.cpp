#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// When the jumper can't get any longer, the dachshund has to get shorter.
class Level716 : public LevelBase {
    PIECE(Node, head, jumper, dog, jumperWay, dogWay);
    PIECE(Person, granny);
    float jumperSize = 1, dogSize = 1;   // between two fingers
    bool isStretched = false;            // before that he won't be pushed together

    void Start() override {
        constexpr float nearly = 0.9f;
        When([this] { return jumper->position.x - jumper->Home().x > nearly * jumperWay->size.x; }, [this] {
            isStretched = true;
            Say(granny, "That's as far as it'll go!");
        });
        WhenDropped(dog, [this] { Complain(); });
        WhenSwiped(head, "right", [this] { Push(); });
    }

    Routine Push() {
        co_await dog->MoveBy({-180, 0}, 0.15f);
        Complain();
    }

    void Complain() {
        if (dog->position != dog->Home()) Say(head, "Oof! That's warmer already.");
        else LetAnswer(dog, "tap");
    }

    // Two fingers pull at a part's end, too.
    static void Stretch(Node& part, float& size, float least, float most) {
        float now = std::exchange(part.scale, {1, 1}).x, home = part.Home().x;
        if (now != 1) part.position.x += (now - size) * part.size.x;
        part.position.x = std::clamp(part.position.x, home + least, home + most);
        size = now;
    }

    void LateStep() override {
        constexpr float warm = 3;            // what the hem covers
        Stretch(jumper, jumperSize, isStretched ? jumperWay->size.x : 0, jumperWay->size.x);
        Stretch(dog, dogSize, isStretched ? -dogWay->size.x : 0, 0);
        if (!IsOver() && jumper->Bounds().high.x >= dog->Bounds().high.x - warm) Win(Fit());
    }

    Routine Fit() {
        Play("dog");
        co_await Wait(0.4f);
        granny->SetFace("star-struck");
        Say(granny, "It fits! Was he always a pug?");
    }
};
LEVEL(Level716);
