/*
 * The boy is dragged past his mother: touching the floor or the room ends in Catch, meeting the
 * door wins with Leave, and the steam washes him on the way. Rest settles him after a drop, and
 * LateStep switches the order of drawing by his height.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// She only sees what is behind her, so he has to take the worktop.
class Level835 : public LevelBase {
    PIECE(Person, boy, mother);
    PIECE(Node, dirt, floor, room, door, behind, garden, steam, sponge, towel, eyes, narrow, third);
    static constexpr float worktop = 65;         // whoever is higher stands on it, and is beyond her
    int beyond = 0;
    bool isNear = false;

    void Start() override {
        beyond = behind->Index();
        WhenPasses(boy, Pieces{floor, room}, [this] { Res(Catch()); });
        WhenMeet(boy, door, [this] { Win(Leave()); });
        WhenPasses(boy, steam, [this] { Wash(); });
        // Rest may still be moving him, and that tween would pull against the finger.
        WhenTaken(boy, [this] { boy->KillTweens(); });
        WhenDropped(boy, [this] { Rest(); });
        WhenPressed(eyes, [this] { third->Show(); });
        WhenReleased(eyes, [this] { third->Hide(); });
    }

    void LateStep() override {
        // The order is touched only when he crosses the height of 65, not at each step. Going back
        // up restores the index that Start stored.
        bool wasNear = std::exchange(isNear, boy->position.y < worktop);
        if (isNear == wasNear) return;
        isNear ? behind->ToFront() : behind->SetIndex(beyond);
    }

    void Rest() {
        constexpr float standing = 108, step = 50;
        if (boy->position.y < boy->Home().y + step) {
            boy->GoHome();
            return Say(boy, "Shhh!");
        }
        Say(boy, "She hasn't noticed!");
        // Behind her head nobody could take him again.
        float way = boy->position.x - mother->position.x;
        // Dropped at 40 to her right he moves 90 further, and at 100 to her left he moves 230, so
        // both end at 130 on her right. His height is raised to 108 if he is lower, but never
        // reduced.
        boy->MoveBy({std::abs(way) < 130 ? 130 - way : 0, std::max(standing - boy->position.y, 0.f)}, 0.6f);
    }

    // She takes him for a plate.
    Routine Wash() {
        if (!dirt->IsShown()) co_return;
        Play("brush");
        // Hidden before the first wait, so that a second pass through the steam stops at the check
        // above.
        dirt->Hide();
        sponge->Show();
        for (float way : {70, -70, 70, -70}) co_await sponge->MoveBy({way, 0}, 0.15f);
        sponge->Hide();
    }

    Routine Catch() {
        boy->LetGo();
        eyes->ReplaceWith(narrow);
        Play("swish");
        towel->ToFront();
        towel->Show();
        co_await towel->MoveTo(boy->Place() + Vec2{0, 80}, 0.4f);
        Say(mother, "Nobody sneaks off behind my back!\nAnd who's doing the drying-up?");
    }

    Routine Leave() {
        Play("jump");
        boy->SetFace("grinning-face");
        boy->SetPose("cheer");
        co_await boy->JumpTo(garden->position, 60, 0.6f);
        Say(boy, "And clean behind the ears!");
    }
};
LEVEL(Level835);
